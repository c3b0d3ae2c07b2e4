/*
 * Checks the built tables under Config in two passes and tells what it finds to the shared Output.
 * All first walks the .txt files: those in the game's table folder have their field names and
 * value kinds compared, by reflection, with the matching ConfigItem class, and the others are
 * parsed, two of them with checks of their own. It then follows the references between rows, from
 * the fixed list in Fields and from two CfgSkill fields whose meaning depends on the row. Each
 * reference goes through Look, which picks out the values that name something, and Exists, which
 * finds a row or a file. Rows come from the shared Tables, which keeps what it has read, so a
 * table that cannot be read is told once and then yields no rows.
 */
using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>Looks whether the game knows the fields of its tables, and whether the rows and files exist that these name by number.</summary>
sealed class TableCheck(string output, Tables tables, Output into)
{
    /// <summary>
    /// Paths are relative to the output folder. Settings and Buttons are compared with the names
    /// that Files.NameIn gives, so they must be spelled just as it spells them. Icon is a file
    /// pattern and also a mark: Look and Exists compare with it to give icons their special
    /// treatment.
    /// </summary>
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

    public void All()
    {
        foreach (var file in Files.Below(new DirectoryInfo(Path.Combine(output, "Config"))).Where(file => file.Extension == ".txt"))
        {
            // The folder decides the check: a game table is compared with its class, whereas any
            // other list has no class here and is only parsed and looked through.
            var name = Files.NameIn(output, file.FullName);
            if (name.StartsWith(GameTable.Folder))
                CheckFields(Path.GetFileNameWithoutExtension(name));
            else
                CheckForm(name);
        }

        foreach (var (table, field, means) in Fields)
        {
            foreach (var (id, row) in tables.Rows(table))
                Look(table, id, row, field, means);
        }

        // These two fields cannot stand in Fields, because the table that they point to changes
        // from row to row.
        foreach (var (id, row) in tables.Rows("CfgSkill"))
        {
            // With AddBuffOnDamage the number is a row of CfgBuff, with CastAnotherSkill one of
            // CfgSkill. Where the row gives it no meaning the result is null, and the number is
            // not looked up.
            if (MeaningOfCounted(row) is { } means)
                Look("CfgSkill", id, row, "atkCountSkill", means);
            if (SkillKinds.Calls((int)Tables.Number(row, "type")) is { } called)
                Look("CfgSkill", id, row, "summonId", called);
        }
    }

    // What atkCountSkill names, which comes after so many attacks.
    static string? MeaningOfCounted(JsonElement row) => (eAttackCountTrigger)(int)Tables.Number(row, "atkCountType") switch
    {
        eAttackCountTrigger.CastAnotherSkill or eAttackCountTrigger.CastAnotherSkillWithCount or eAttackCountTrigger.CastAnotherSkillForEveryType or
            eAttackCountTrigger.CastAnotherSkillByProbability or eAttackCountTrigger.CastAnotherSkillByDefHP => "CfgSkill",
        eAttackCountTrigger.KeepBuffByLockonTarget or eAttackCountTrigger.AddBuffOnDamage => "CfgBuff",
        _ => Tables.Number(row, "type") == (int)eSkill.SkillIncludeSkill ? "CfgSkill" : null,
    };

    // Lists of screens, sounds and settings.
    void CheckForm(string file)
    {
        // A FormatException ends the check of this one file, and the walk goes on with the next.
        // It may also come from the list of atlases, which Exists can read on the way.
        try
        {
            // Reading is itself the check for files that are neither Settings nor Buttons: both
            // loops below then run over nothing.
            var rows = GameTable.Read(output, file);
            foreach (var key in file == Settings ? ConfigOther.Needed.Where(key => !rows.TryGetProperty(key, out _)) : [])
                into.Problem(file, key, "it is missing");
            foreach (var button in file == Buttons ? rows.EnumerateObject().ToArray() : [])
            {
                Look(file, button.Name, button.Value, "CfgAudio");
                // Here the property's name is the picture, not its value, so Exists is asked
                // directly. Look would pass over "0" or an empty name.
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
        // The class is found by name alone: CfgSkill needs a type ConfigItemCfgSkill in the
        // namespace and assembly of IConfigItem. Renaming such a class makes its table unknown
        // here.
        if (typeof(IConfigItem).Assembly.GetType($"{typeof(IConfigItem).Namespace}.ConfigItem{table}") is not { } type)
        {
            into.Problem(GameTable.FileOf(table), "", "the game knows no table of this name");
            return;
        }

        // Names are matched with their case, so "Icon" and "icon" are different fields.
        var known = type.GetProperties().ToDictionary(property => property.Name, property => property.PropertyType);
        foreach (var (id, row) in tables.Rows(table))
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

    /// <summary>
    /// Goes down into lists and maps until it meets plain values: for a list of lists of int, [[1,
    /// 2], [3]] fits and [[1, "2"]] does not. A generic type with two arguments is taken for a map,
    /// of which only the values are looked at, and another for a list. An int field also accepts
    /// 1.5, and a type that is neither generic nor int, float or string accepts any value.
    /// </summary>
    static bool Fits(JsonElement value, Type kind) =>
        kind == typeof(int) || kind == typeof(float) ? value.ValueKind == JsonValueKind.Number && IsPlain(value.GetRawText()) :
        kind == typeof(string) ? value.ValueKind == JsonValueKind.String :
        !kind.IsGenericType || (kind.GenericTypeArguments is [_, var named]
            ? value.ValueKind == JsonValueKind.Object && value.EnumerateObject().All(item => Fits(item.Value, named))
            : value.ValueKind == JsonValueKind.Array && value.EnumerateArray().All(item => Fits(item, kind.GenericTypeArguments[0])));

    // The game takes "7e0" for 0; "7.0e0" is right.
    static bool IsPlain(string number) => number.Contains('.') || !number.Contains('e', StringComparison.OrdinalIgnoreCase);

    void Look(string table, string id, JsonElement row, string field, string means)
    {
        // A row without the field is passed over, since leaving it out means that nothing is
        // named.
        if (row.TryGetProperty(field, out var value))
            Look(GameTable.FileOf(table), $"{id}: {field}", value, means);
    }

    /// <summary>
    /// Takes one value or a list: of [0, 45, -1] only 45 is looked up. Text counts only for icons;
    /// in a field that names table rows it is passed over here, and CheckFields judges its kind.
    /// </summary>
    void Look(string file, string place, JsonElement value, string means)
    {
        foreach (var number in Tables.Each(value))
        {
            // Zero and below mean none. Icons have names, of which "0" is none, too.
            var isSome = number.ValueKind == JsonValueKind.Number ? number.GetDouble() > 0 : means == Icon && $"{number}" is not ("" or "0");
            // The message names the place where the author has to work, not the built one: a
            // missing icon 5 is sought as atlas/icon/5.png and told as Art/ui/5.png.
            if (isSome && !Exists($"{number}", means))
                into.Problem(file, $"{place} {number}", $"there is no {Written.Of(means, $"{number}")}");
        }
    }

    /// <summary>
    /// A slash tells a file pattern from a table name: "Battle/Bullet/{0}.tmpl" with 12 becomes
    /// Battle/Bullet/12.tmpl, while "CfgBullet" is asked for row 12. HasRow also says yes when the
    /// table cannot be read, so one broken table does not bring a problem for each reference to it.
    /// </summary>
    bool Exists(string number, string means) =>
        means.Contains('/')
            ? File.Exists(Path.Combine(output, string.Format(means, number))) || (means == Icon && IsInAtlas(number))
            : tables.HasRow(means, number);

    /// <summary>
    /// Asked only after the single picture was not found. Without a list of atlases no icon is in
    /// one, so its presence is tested before it is read.
    /// </summary>
    bool IsInAtlas(string icon) => File.Exists(Path.Combine(output, Atlases)) && GameTable.Read(output, Atlases).TryGetProperty(icon, out _);
}
