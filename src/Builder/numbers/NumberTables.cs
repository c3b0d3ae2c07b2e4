using System.Text;
using System.Text.Json;

namespace Builder;

/// <summary>Gives the scripts our numbers: each file of Numbers becomes a Lua table of its name, its rows found by their id.</summary>
static class NumberTables
{
    // Only the painter of grounds needs these.
    static readonly HashSet<string> ForPictures = ["scenery", "paved"];

    // What the tea book tells about skills, and about what they give to others.
    static readonly HashSet<string> OfSkills = ["name", "attackRange", "implementTime", "waitTime", "pvpNeedEnergy", "castType", "buffArr"];
    static readonly HashSet<string> OfBuffs = ["type", "value"];

    // Players go from one map and from one rival to the next. What comes behind a gap would never come.
    static readonly Dictionary<string, int> FirstIds = new() { ["maps"] = 1, ["trays"] = Tray.Own };

    public static void Make(string content, Output into)
    {
        RowFile.Check<Tower>(content, "towers", into, tower => tower.Faults());
        RowFile.Check<Guest>(content, "enemies", into, guest => guest.Faults());
        RowFile.Check<Map>(content, "maps", into, map => map.Faults());
        RowFile.Check<Spirit>(content, "spirits", into, spirit => spirit.Faults());
        RowFile.Check<Tray>(content, "trays", into, tray => tray.Faults());

        var text = new StringBuilder();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "Numbers"), "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (!name.All(char.IsAsciiLetter))
            {
                into.Problem($"Numbers/{name}.json", "", "scripts know a file by its name, so that may only have letters");
                continue;
            }

            text.Append($"{char.ToUpperInvariant(name[0])}{name[1..]} = {{\n");
            AddRows(text, file, name, into);
            text.Append("}\n");
        }

        AddTable(text, "Skills", GameTable.Rows(content, "CfgSkill"), OfSkills);
        AddTable(text, "Buffs", GameTable.Rows(content, "CfgBuff"), OfBuffs);
        text.Append($"ContestSign = '{ContestSign.Of(content)}'\n");
        into.Write("Lua/Lua/Data/Numbers.lua", text.ToString());
    }

    static void LookForGap(string name, int first, HashSet<string> ids, Output into)
    {
        for (var id = first; id < first + Math.Max(1, ids.Count); id++)
        {
            if (!ids.Contains($"{id}"))
                into.Problem($"Numbers/{name}.json", $"{id}", $"there is no such row; ids go from {first} on without a gap");
        }
    }

    static void AddRows(StringBuilder text, string file, string name, Output into)
    {
        var ids = new HashSet<string>();
        foreach (var row in JsonFile.Read<JsonElement[]>(file).Where(row => row.ValueKind == JsonValueKind.Object && row.TryGetProperty("id", out _)))
        {
            var id = row.GetProperty("id").ToString();
            if (row.GetProperty("id").ValueKind != JsonValueKind.Number)
                into.Problem($"Numbers/{name}.json", id, "an id is a number");
            else if (!ids.Add(id))
                into.Problem($"Numbers/{name}.json", id, "is there twice");
            text.Append($"  [{id}] = {Row(row)},\n");
        }

        if (FirstIds.TryGetValue(name, out var first))
            LookForGap(name, first, ids, into);
    }

    static void AddTable(StringBuilder text, string name, IEnumerable<JsonProperty> rows, HashSet<string> fields)
    {
        text.Append($"{name} = {{\n");
        foreach (var row in rows)
            text.Append($"  [{row.Name}] = {{ {string.Join(", ", row.Value.EnumerateObject().Where(field => fields.Contains(field.Name)).Select(Field))} }},\n");

        text.Append("}\n");
    }

    static string Row(JsonElement row)
    {
        var fields = row.EnumerateObject().Where(field => !ForPictures.Contains(field.Name)).Select(Field);
        if (row.TryGetProperty("lines", out var lines) && lines.ValueKind == JsonValueKind.Array)
            fields = fields.Append($"lineIds = {{ {string.Join(", ", Enumerable.Range(1, lines.GetArrayLength()))} }}");
        return $"{{ {string.Join(", ", fields)} }}";
    }

    static string Field(JsonProperty field) => $"{field.Name} = {Value(field.Value)}";

    static string Value(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.Array => $"{{ {string.Join(", ", value.EnumerateArray().Select(Value))} }}",
        JsonValueKind.Object => $"{{ {string.Join(", ", value.EnumerateObject().Select(Field))} }}",
        JsonValueKind.Null => "nil",
        _ => value.GetRawText(),     // numbers, truths and plain texts are written alike
    };
}
