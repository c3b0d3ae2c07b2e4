using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>Looks whether the rows and files exist that the game's tables name by number.</summary>
sealed class TableCheck(string output, Output into)
{
    const string Settings = "Config/ConfigOther.txt", Buttons = "Config/Json/ButtonAudio.txt", Atlases = "Config/Json/Atlas.txt", Icon = "atlas/icon/{0}.png";

    /// <summary>What a field's numbers mean: rows of a table, or with "{0}" a file.</summary>
    static readonly (string Table, string Field, string Means)[] Fields =
    [
        ("CfgSkill", "buttleId", "CfgBullet"),
        ("CfgSkill", "target", "CfgTarget"),
        ("CfgSkill", "buffArr", "CfgBuff"),
        ("CfgSkill", "buffBefore", "CfgBuff"),
        ("CfgSkill", "killbuffArr", "CfgBuff"),
        ("CfgSkill", "allyBuff", "CfgBuff"),
        ("CfgSkill", "hitAffect", "CfgAffect"),
        ("CfgSkill", "triggetEffectIDList", "CfgTriggerEffect"),
        ("CfgSkill", "bulletList", "CfgBullet"),
        ("CfgSkill", "damageId", "CfgDamage"),
        ("CfgSkill", "ObstacleId", "CfgObstacle"),
        ("CfgSkill", "gateID", "CfgGate"),
        ("CfgSkill", "cameraShakeID", "CfgCameraShake"),
        ("CfgSkill", "hitEffect", "CfgEffect"),
        ("CfgSkill", "castAudio", "CfgAudio"),
        ("CfgSkill", "castVoice", "CfgAudio"),
        ("CfgSkill", "icon", Icon),
        ("CfgBullet", "res", "Battle/Bullet/{0}.tmpl"),
        ("CfgBullet", "effect", "CfgEffect"),
        ("CfgBullet", "explode", "CfgAudio"),
        ("CfgBullet", "explodeTarget", "CfgTarget"),
        ("CfgBullet", "bounceTaget", "CfgTarget"),
        ("CfgBullet", "cameraShakeID", "CfgCameraShake"),
        ("CfgBullet", "knock", "CfgKnock"),
        ("CfgBullet", "affect", "CfgAffect"),
        ("CfgBullet", "bulletMark", "CfgHitMark"),
        ("CfgBuff", "Icon", Icon),
        ("CfgBuff", "effect", "CfgEffect"),
        ("CfgBuff", "effectColor", "CfgBuffColor"),
        ("CfgBuff", "enterFx", "CfgEffect"),
        ("CfgBuff", "exitFx", "CfgEffect"),
        ("CfgBuff", "listCondID", "CfgPVPCondition"),
        ("CfgBuff", "listActionID", "CfgBuffAction"),
        ("CfgBuff", "listActionIDExit", "CfgBuffAction"),
        ("CfgBuff", "ListTriggerEffect", "CfgTriggerEffect"),
        ("CfgBuffAction", "buffTransferTargetID", "CfgTarget"),
        ("CfgTriggerEffect", "targetID", "CfgTarget"),
        ("CfgTriggerEffect", "buffIDList", "CfgBuff"),
        ("CfgTriggerEffect", "listCond", "CfgPVPCondition"),
        ("CfgTriggerEffect", "buffTransferTargetID", "CfgTarget"),
        ("CfgTriggerEffect", "buffDotTransferTargetID", "CfgTarget"),
        ("CfgEffect", "res", "Battle/Effect/{0}.tmpl"),

        // What else a cast brings, and those who come with it.
        ("CfgSkill", "effect", "CfgEffect"),
        ("CfgSkill", "effectStorage", "CfgEffect"),
        ("CfgSkill", "returnStartEffect", "CfgEffect"),
        ("CfgSkill", "returnEndEffect", "CfgEffect"),
        ("CfgSkill", "CamShakeIdForHit", "CfgCameraShake"),
        ("CfgSkill", "cellAffec", "CfgAffect"),
        ("CfgSkill", "targetChange", "CfgTarget"),
        ("CfgSkill", "passiveSkillGroup", "CfgSkill"),
        ("CfgBullet", "deadKnock", "CfgKnock"),
        ("CfgAffect", "effectId", "CfgEffect"),
        ("CfgAffect", "skillId", "CfgSkill"),
        ("CfgAffect", "deadSkillID", "CfgSkill"),
        ("CfgObstacle", "attackSkill", "CfgSkill"),
        ("CfgSummonAlly", "attackSkill", "CfgSkill"),
        ("CfgSummonAffect", "affectId", "CfgAffect"),
        ("CfgSummon", "effect", "CfgEffect"),
        ("CfgBossSummonMonster", "effect", "CfgEffect"),
        ("CfgBossSummonMonster", "stateEffect", "CfgEffect"),
        ("CfgSpriteAudio", "audioID", "CfgAudio"),
    ];

    readonly Dictionary<string, Dictionary<string, JsonElement>?> mTables = [];

    public void All()
    {
        foreach (var file in Files.Below(new DirectoryInfo(Path.Combine(output, "Config"))).Where(file => file.Extension == ".txt"))
        {
            var name = Files.NameIn(output, file.FullName);
            if (name.StartsWith(GameTable.Folder))
                CheckFields(Path.GetFileNameWithoutExtension(name));
            else
                CheckForm(name);
        }

        foreach (var (table, field, means) in Fields)
        {
            foreach (var (id, row) in Table(table) ?? [])
                Look(table, id, row, field, means);
        }

        foreach (var (id, row) in Table("CfgSkill") ?? [])
            Skill(id, row);
        foreach (var (id, row) in Table("CfgPVPCondition") ?? [])
        {
            if (!PVPCondMgr.IsKind((int)Number(row, "type")))
                into.Problem(GameTable.FileOf("CfgPVPCondition"), id, $"type: there is no kind of condition {Number(row, "type")}");
        }
    }

    void Skill(string id, JsonElement row)
    {
        var file = GameTable.FileOf("CfgSkill");
        var (type, probability) = ((int)Number(row, "type"), Number(row, "probability"));
        if (type > 0 && type != PVPSkillKinds.Usual && !Enum.IsDefined((eSkill)type))
            into.Problem(file, id, $"type: there is no kind of skill {type}, see eSkill");
        if (!Enum.IsDefined((eCastType)(int)Number(row, "castType")))
            into.Problem(file, id, $"castType: there is no way of aiming {Number(row, "castType")}, see eCastType");
        if (MeaningOfCounted(row) is { } means)
            Look("CfgSkill", id, row, "atkCountSkill", means);
        if (probability > 100)
            into.Problem(file, id, $"probability: {probability} of a hundred is more than always");
        if (Number(row, "count") > SkillBase.MostAtOnce && type != (int)eSkill.PassiveGetAttack)      // there it says how often it works
            into.Problem(file, id, $"count: nobody shoots {Number(row, "count")} times, {SkillBase.MostAtOnce} is the most");
        if (Number(row, "skillTriggerType") == (int)eSkillTriggerType.ProbabilitySkill && probability is > 50 and < 100)
            into.Remark($"{file}: {id}: above 50, a higher probability makes the skill come less often: the usual attack takes its turns back");
    }

    // What comes with every so manieth attack.
    static string? MeaningOfCounted(JsonElement row) => (eAttackCountTrigger)(int)Number(row, "atkCountType") switch
    {
        eAttackCountTrigger.CastAnotherSkill or eAttackCountTrigger.CastAnotherSkillWithCount or eAttackCountTrigger.CastAnotherSkillForEveryType or
            eAttackCountTrigger.CastAnotherSkillByProbability or eAttackCountTrigger.CastAnotherSkillByDefHP => "CfgSkill",
        eAttackCountTrigger.KeepBuffByLockonTarget or eAttackCountTrigger.AddBuffOnDamage => "CfgBuff",
        _ => Number(row, "type") == (int)eSkill.SkillIncludeSkill ? "CfgSkill" : null,
    };

    public static double Number(JsonElement row, string field) =>
        row.TryGetProperty(field, out var value) && value.ValueKind == JsonValueKind.Number ? value.GetDouble() : 0;

    /// <summary>Whether a row says anything there.</summary>
    public static bool Has(JsonElement row, string field) => row.TryGetProperty(field, out var value) && value.ValueKind switch
    {
        JsonValueKind.Number => value.GetDouble() != 0,
        JsonValueKind.Array => value.GetArrayLength() > 0,
        _ => $"{value}" != "",
    };

    /// <summary>What the rows of a table have in a field, one number or several; 0 means none.</summary>
    public IEnumerable<(string Row, int Number)> Numbers(string table, string field) =>
        (Table(table) ?? []).SelectMany(row => Numbers(row.Value, field).Select(number => (row.Key, number)));

    public static IEnumerable<int> Numbers(JsonElement row, string field) =>
        row.TryGetProperty(field, out var value)
            ? Each(value).Where(number => number.ValueKind == JsonValueKind.Number && number.TryGetInt32(out _)).Select(number => number.GetInt32()).Where(number => number > 0)
            : [];

    /// <summary>Looks at what players read of the tables. It is shown as it stands there unless a text has it for its key.</summary>
    public void Words(HashSet<string>? texts)
    {
        Words("CfgSkill", "name", IsTrick, texts);
        Words("CfgBuff", "tip", _ => true, texts);
    }

    void Words(string table, string field, Func<JsonElement, bool> isShown, HashSet<string>? texts)
    {
        var lacking = (Table(table) ?? []).Values.Where(isShown)
            .Select(row => row.TryGetProperty(field, out var word) && word.ValueKind == JsonValueKind.String ? word.GetString()! : "")
            .Where(word => word != "" && texts?.Contains(word) == false).Distinct().Order(StringComparer.Ordinal).ToList();
        into.Remark($"{GameTable.FileOf(table)}: no language has a text for the {field} of {lacking.Count} rows, so all see", lacking);
    }

    public static bool IsTrick(JsonElement row) => Number(row, "skillTriggerType") == (int)eSkillTriggerType.Active;

    /// <summary>A row that is there. A table that cannot be read has been told already, so its rows count as none that is missed.</summary>
    public JsonElement? Row(string table, int id) =>
        Table(table) is { } rows ? rows.TryGetValue($"{id}", out var row) ? row : null : default(JsonElement);

    /// <summary>All rows of a table that can be read.</summary>
    public IEnumerable<KeyValuePair<string, JsonElement>> Rows(string table) => Table(table) ?? [];

    // Lists of screens, sounds and settings.
    void CheckForm(string file)
    {
        try
        {
            var rows = GameTable.Read(output, file);
            foreach (var key in file == Settings ? ConfigOther.Needed.Where(key => !rows.TryGetProperty(key, out _)) : [])
                into.Problem(file, key, "it is missing");
            foreach (var button in file == Buttons ? rows.EnumerateObject().ToArray() : [])
            {
                Look(file, button.Name, button.Value, "CfgAudio");
                if (!Exists(button.Name, Icon))
                    into.Problem(file, button.Name, "no button can have this picture: there is none of that name");
            }
        }
        catch (FormatException e)
        {
            into.Unreadable(e.Message);
        }
    }

    // What the game has no name for it skips, so a slip of the pen would change nothing and say nothing.
    void CheckFields(string table)
    {
        if (typeof(IConfigItem).Assembly.GetType($"{typeof(IConfigItem).Namespace}.ConfigItem{table}") is not { } type)
        {
            into.Problem(GameTable.FileOf(table), "", "the game knows no table of this name");
            return;
        }

        var known = type.GetProperties().ToDictionary(property => property.Name, property => property.PropertyType);
        foreach (var (id, row) in Table(table) ?? [])
        {
            foreach (var field in row.EnumerateObject())
            {
                if (!known.TryGetValue(field.Name, out var kind))
                    into.Problem(GameTable.FileOf(table), id, $"there is no field \"{field.Name}\"");
                else if (!Fits(field.Value, kind))
                    into.Problem(GameTable.FileOf(table), id, $"{field.Name}: its value is of another kind than in other rows");
            }
        }
    }

    static bool Fits(JsonElement value, Type kind) =>
        kind == typeof(int) || kind == typeof(float) ? value.ValueKind == JsonValueKind.Number && IsPlain(value.GetRawText()) :
        kind == typeof(string) ? value.ValueKind == JsonValueKind.String :
        !kind.IsGenericType || (kind.GenericTypeArguments is [_, var named]
            ? value.ValueKind == JsonValueKind.Object && value.EnumerateObject().All(item => Fits(item.Value, named))
            : value.ValueKind == JsonValueKind.Array && value.EnumerateArray().All(item => Fits(item, kind.GenericTypeArguments[0])));

    // The game takes "7e0" for 0; "7.0e0" is right.
    static bool IsPlain(string number) => number.Contains('.') || !number.Contains('e', StringComparison.OrdinalIgnoreCase);

    static JsonElement[] Each(JsonElement value) => value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : [value];

    void Look(string table, string id, JsonElement row, string field, string means)
    {
        if (row.TryGetProperty(field, out var value))
            Look(GameTable.FileOf(table), $"{id}: {field}", value, means);
    }

    void Look(string file, string place, JsonElement value, string means)
    {
        foreach (var number in Each(value))
        {
            // Zero and below mean none. Icons have names, of which "0" is none, too.
            var isSome = number.ValueKind == JsonValueKind.Number ? number.GetDouble() > 0 : means == Icon && $"{number}" is not ("" or "0");
            if (isSome && !Exists($"{number}", means))
                into.Problem(file, $"{place} {number}", $"there is no {Written.Of(means, $"{number}")}");
        }
    }

    bool Exists(string number, string means) =>
        means.Contains('/')
            ? File.Exists(Path.Combine(output, string.Format(means, number))) || (means == Icon && IsInAtlas(number))
            : Table(means)?.ContainsKey(number) != false;

    bool IsInAtlas(string icon) => File.Exists(Path.Combine(output, Atlases)) && GameTable.Read(output, Atlases).TryGetProperty(icon, out _);

    /// <summary>Empty when there is none, null when it cannot be read.</summary>
    Dictionary<string, JsonElement>? Table(string name)
    {
        if (mTables.TryGetValue(name, out var rows))
            return rows;

        return mTables[name] = Read(name);
    }

    Dictionary<string, JsonElement>? Read(string name)
    {
        try
        {
            return GameTable.Rows(output, name).ToDictionary(row => row.Name, row => row.Value);
        }
        catch (FormatException e)
        {
            into.Unreadable(e.Message);
            return null;
        }
    }
}
