using System.Text.Json;
using Brenk;

namespace Builder;

/// <summary>Looks whether the rows and files exist that the game's tables name by number.</summary>
sealed class TableCheck(string output, Output into)
{
    /// <summary>What a field's numbers mean: rows of a table, or with "{0}" a file.</summary>
    static readonly (string Table, string Field, string Means)[] Fields =
    [
        ("CfgSkill", "buttleId", "CfgBullet"),
        ("CfgSkill", "target", "CfgTarget"),
        ("CfgSkill", "buffArr", "CfgBuff"),
        ("CfgSkill", "hitEffect", "CfgEffect"),
        ("CfgSkill", "castAudio", "CfgAudio"),
        ("CfgSkill", "icon", "atlas/icon/{0}.png"),
        ("CfgBullet", "res", "Battle/Bullet/{0}.tmpl"),
        ("CfgBullet", "effect", "CfgEffect"),
        ("CfgBullet", "explode", "CfgAudio"),
        ("CfgBullet", "explodeTarget", "CfgTarget"),
        ("CfgBullet", "bounceTaget", "CfgTarget"),
        ("CfgBullet", "cameraShakeID", "CfgCameraShake"),
        ("CfgBuff", "effect", "CfgEffect"),
        ("CfgBuff", "effectColor", "CfgBuffColor"),
        ("CfgEffect", "res", "Battle/Effect/{0}.tmpl"),
        ("CfgAudio", "audio", "Audio/{0}.ogg"),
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
    }

    /// <summary>A row that is there. A table that cannot be read has been told already, so its rows count as none that is missed.</summary>
    public JsonElement? Row(string table, int id) =>
        Table(table) is { } rows ? rows.TryGetValue($"{id}", out var row) ? row : null : default(JsonElement);

    // Lists of screens, sounds and settings.
    void CheckForm(string file)
    {
        try
        {
            GameTable.Read(output, file);
        }
        catch (FormatException e)
        {
            into.Problem(e.Message);
        }
    }

    // What the game has no name for it skips, so a slip of the pen would change nothing and say nothing.
    void CheckFields(string table)
    {
        if (typeof(IConfigItem).Assembly.GetType($"{typeof(IConfigItem).Namespace}.ConfigItem{table}") is not { } type)
            return;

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
        kind == typeof(int) || kind == typeof(float) ? value.ValueKind == JsonValueKind.Number :
        kind == typeof(string) ? value.ValueKind == JsonValueKind.String :
        !kind.IsGenericType || value.ValueKind == JsonValueKind.Array && value.EnumerateArray().All(item => Fits(item, kind.GenericTypeArguments[0]));

    void Look(string table, string id, JsonElement row, string field, string means)
    {
        if (!row.TryGetProperty(field, out var value))
            return;

        foreach (var number in value.ValueKind == JsonValueKind.Array ? value.EnumerateArray().ToArray() : [value])
        {
            // Zero and below mean none.
            if (number.ValueKind == JsonValueKind.Number && number.GetDouble() > 0 && !Exists(number.ToString(), means))
                into.Problem(GameTable.FileOf(table), $"{id}: {field} {number}", $"there is no {(means.Contains('/') ? Written.Of(string.Format(means, number)) : $"row {number} in {means}")}");
        }
    }

    bool Exists(string number, string means) =>
        means.Contains('/') ? File.Exists(Path.Combine(output, string.Format(means, number))) : Table(means)?.ContainsKey(number) != false;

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
            var rows = new Dictionary<string, JsonElement>();
            foreach (var row in GameTable.Rows(output, name))
            {
                if (!rows.TryAdd(row.Name, row.Value))
                    into.Problem(GameTable.FileOf(name), row.Name, "is there twice");
            }

            return rows;
        }
        catch (FormatException e)
        {
            into.Problem(e.Message);
            return null;
        }
    }
}
