using System.Text.Json;
using System.Text.RegularExpressions;

namespace Builder;

/// <summary>The tables of Config, which say how a battle works. They name their rows by bare numbers.</summary>
static partial class GameTable
{
    public const string Folder = "Config/Json/Gen/";

    public static string FileOf(string table) => $"{Folder}{table}.txt";

    /// <summary>All rows as they are written; none when there is no such table.</summary>
    /// <exception cref="FormatException">It cannot be read; the message names the place.</exception>
    public static IEnumerable<JsonProperty> Rows(string folder, string table)
    {
        if (!File.Exists(Path.Combine(folder, FileOf(table))))
            return [];

        var rows = Read(folder, FileOf(table)).EnumerateObject();
        foreach (var row in rows.Where(row => row.Value.ValueKind != JsonValueKind.Object))
            throw new FormatException($"{FileOf(table)}: {row.Name}: the fields of a row stand between {{ and }}");
        return rows;
    }

    /// <summary>The same for any file of this form.</summary>
    public static JsonElement Read(string folder, string file)
    {
        var text = TextOrKey().Replace(TextFile.Read(Path.Combine(folder, file)), found => found.ValueSpan[0] == '"' ? found.Value : $"\"{found}\"");
        var rows = JsonFile.Parse<JsonElement>(file, text);
        return rows.ValueKind == JsonValueKind.Object ? rows : throw new FormatException($"{file}: its rows stand between {{ and }}");
    }

    // A text may hold what looks like a key.
    [GeneratedRegex(@"""(?:[^""\\]|\\.)*""|(?<=[{,]\s*)\d+(?=\s*:)")]
    private static partial Regex TextOrKey();
}
