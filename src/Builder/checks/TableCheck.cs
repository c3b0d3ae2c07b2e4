using System.Text.Json;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>Looks whether the rows and files exist that the game's tables name by number.</summary>
sealed partial class TableCheck(string content, string output, Output into)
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
        foreach (var (table, field, means) in Fields)
        {
            foreach (var (id, row) in Table(table) ?? [])
                Look($"Config/Json/Gen/{table}.txt", id, row, field, means);
        }

        Towers();
        Maps();
    }

    // A tower that has none of its skills is still to come.
    void Towers()
    {
        var skills = Table("CfgSkill");
        foreach (var tower in Numbers("towers").Where(tower => skills?.ContainsKey(tower.GetProperty("trick").ToString()) == true))
        {
            Look("Numbers/towers.json", tower.GetProperty("id").ToString(), tower, "normal", "CfgSkill");
            Look("Numbers/towers.json", tower.GetProperty("id").ToString(), tower, "id", "Battle/Constellation/{0}.tmpl");
        }
    }

    void Maps()
    {
        var (towers, enemies) = (Ids("towers"), Ids("enemies"));
        foreach (var map in Numbers("maps"))
        {
            void Ask(bool isFine, string what)
            {
                if (!isFine)
                    into.Problem("Numbers/maps.json", map.GetProperty("name").ToString(), what);
            }

            foreach (var tower in map.GetProperty("towers").EnumerateArray().Append(map.GetProperty("first").GetProperty("tower")))
                Ask(towers.Contains(tower.ToString()), $"there is no tower {tower}");
            Ask(map.GetProperty("first").GetProperty("stand").GetInt32() <= map.GetProperty("stands").GetArrayLength(), "the first tower has no stand");

            foreach (var group in map.GetProperty("waves").EnumerateArray().SelectMany(wave => wave.GetProperty("groups").EnumerateArray()))
            {
                Ask(enemies.Contains(group.GetProperty("enemy").ToString()), $"there is no guest {group.GetProperty("enemy")}");
                Ask(group.GetProperty("line").GetInt32() <= map.GetProperty("lines").GetArrayLength(), $"there is no line {group.GetProperty("line")}");
            }
        }
    }

    void Look(string file, string id, JsonElement row, string field, string means)
    {
        if (!row.TryGetProperty(field, out var value))
            return;

        foreach (var number in value.ValueKind == JsonValueKind.Array ? value.EnumerateArray().ToArray() : [value])
        {
            // Zero and below mean none.
            if (number.GetDouble() > 0 && !Exists(number.ToString(), means))
                into.Problem(file, $"{id}: {field} {number}", $"there is no {(means.Contains('/') ? string.Format(means, number) : $"row {number} in {means}")}");
        }
    }

    bool Exists(string number, string means) =>
        means.Contains('/') ? File.Exists(Path.Combine(output, string.Format(means, number))) : Table(means)?.ContainsKey(number) == true;

    HashSet<string> Ids(string file) => [.. Numbers(file).Select(row => row.GetProperty("id").ToString())];

    JsonElement[] Numbers(string file) => JsonFile.Read<JsonElement[]>(Path.Combine(content, "Numbers", file + ".json"));

    Dictionary<string, JsonElement>? Table(string name)
    {
        if (mTables.TryGetValue(name, out var rows))
            return rows;

        var file = Path.Combine(output, "Config/Json/Gen", name + ".txt");
        return mTables[name] = File.Exists(file) ? JsonFile.Parse<Dictionary<string, JsonElement>>(file, BareKey().Replace(File.ReadAllText(file), "\"$0\"")) : null;
    }

    // Tables name their rows by bare numbers.
    [GeneratedRegex(@"(?<=[{,]\s*)\d+(?=\s*:)")]
    private static partial Regex BareKey();
}
