using System.Text.Json;

namespace Builder;

/// <summary>Looks at the form of the files in Numbers before anything is made of them.</summary>
static class RowFile
{
    /// <summary>All rows of a file that a class describes. What is wrong with them is told, each with its place.</summary>
    public static List<T> Check<T>(string content, string name, Output into, Func<T, IEnumerable<string>>? faults = null) where T : class
    {
        var file = $"Numbers/{name}.json";
        var rows = new List<T>();
        if (!File.Exists(Path.Combine(content, file)))
            return rows;

        foreach (var json in JsonFile.Read<JsonElement[]>(Path.Combine(content, file)))
        {
            var entry = json.ValueKind == JsonValueKind.Object && json.TryGetProperty("id", out var id) ? id.ToString() : "a row without id";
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
