using System.Text.Json;

namespace Builder;

/// <summary>Files that are lists of rows, each row described by a class.</summary>
static class RowFile
{
    /// <summary>Looks at a file of Numbers before anything is made of it.</summary>
    public static void Check<T>(string content, string name, Output into, Func<T, IEnumerable<string>> faults) where T : class
    {
        var file = $"Numbers/{name}.json";
        if (File.Exists(Path.Combine(content, file)))
            Read(content, file, "id", into, faults);
    }

    /// <summary>All rows that can be read. What is wrong with them is told, each with its place.</summary>
    /// <param name="key">The field that tells rows apart.</param>
    public static List<T> Read<T>(string content, string file, string key, Output into, Func<T, IEnumerable<string>>? faults = null) where T : class
    {
        var rows = new List<T>();
        foreach (var (i, json) in JsonFile.Read<JsonElement[]>(Path.Combine(content, file)).Index())
        {
            var entry = json.ValueKind == JsonValueKind.Object && json.TryGetProperty(key, out var id) ? $"{id}" : $"row {i + 1}";
            try
            {
                var row = JsonFile.Take<T>(json);
                rows.Add(row);
                foreach (var fault in faults?.Invoke(row) ?? [])
                    into.Problem(file, entry, fault);
            }
            catch (FormatException e)
            {
                into.Problem(file, entry, e.Message);
            }
        }

        return rows;
    }
}
