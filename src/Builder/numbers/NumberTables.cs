using System.Text;
using System.Text.Json;

namespace Builder;

/// <summary>Gives the scripts our numbers: each file of Numbers becomes a Lua table of its name, its rows found by their id.</summary>
static class NumberTables
{
    // Only the painter of grounds needs these.
    static readonly HashSet<string> ForPictures = ["scenery", "paved"];

    public static void Make(string content, Output into)
    {
        var text = new StringBuilder();
        foreach (var file in Directory.EnumerateFiles(Path.Combine(content, "Numbers"), "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            text.Append($"{char.ToUpperInvariant(name[0])}{name[1..]} = {{\n");
            foreach (var row in JsonFile.Read<JsonElement[]>(file))
                text.Append($"  [{row.GetProperty("id")}] = {Row(row)},\n");
            text.Append("}\n");
        }

        into.Write("Lua/Lua/Data/Numbers.lua", text.ToString());
    }

    static string Row(JsonElement row)
    {
        var fields = row.EnumerateObject().Where(field => !ForPictures.Contains(field.Name)).Select(Field);
        if (row.TryGetProperty("lines", out var lines))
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
