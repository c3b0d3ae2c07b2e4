using System.Text.Json;

namespace Builder;

/// <summary>Files that are lists of rows, each row described by a class.</summary>
static class RowFile
{
    /// <summary>All rows that can be read. What is wrong with them is told, each with its place.</summary>
    /// <param name="key">The field that tells rows apart.</param>
    /// <param name="orMore">They have other fields, too, which somebody else looks at.</param>
    public static List<T> Read<T>(string content, string file, string key, Output into, Func<T, IEnumerable<string>>? faults = null, bool orMore = false) where T : class =>
        [.. Each(content, file, key, into, faults, orMore).Select(row => row.Row).OfType<T>()];

    /// <summary>The same by their ids, with null for those that are there but cannot be read.</summary>
    public static Dictionary<string, T?> ById<T>(string content, string file, Output into) where T : class =>
        Each<T>(content, file, "id", into).DistinctBy(row => row.Entry).ToDictionary(row => row.Entry, row => row.Row);

    static IEnumerable<(string Entry, T? Row)> Each<T>(string content, string file, string key, Output into, Func<T, IEnumerable<string>>? faults = null, bool orMore = false) where T : class
    {
        foreach (var (i, json) in JsonFile.Read<JsonElement[]>(Path.Combine(content, file)).Index())
        {
            var entry = json.ValueKind == JsonValueKind.Object && json.TryGetProperty(key, out var id) ? $"{id}" : $"row {i + 1}";
            var row = Take<T>(json, orMore, out var slip);
            foreach (var fault in row == null ? [] : faults?.Invoke(row) ?? [])
                into.Problem(file, entry, fault);
            if (row == null)
                into.Problem(file, entry, slip!);
            else if (slip != null)
                into.Remark(Problems.At(file, entry, slip));
            yield return (entry, row);
        }
    }

    // A field too many keeps nobody from reading the others.
    static T? Take<T>(JsonElement json, bool orMore, out string? slip) where T : class
    {
        slip = null;
        try
        {
            return JsonFile.Take<T>(json, orMore);
        }
        catch (FormatException e)
        {
            slip = e.Message;
            return orMore ? null : Take<T>(json, true, out _);
        }
    }
}
