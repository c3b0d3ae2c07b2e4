using System.Text.Json;

namespace Builder;

/// <summary>The built tables, each read once. One that cannot be read is told then, and none of its rows is missed.</summary>
sealed class Tables(string output, Output into)
{
    readonly Dictionary<string, Dictionary<string, JsonElement>?> mTables = [];

    /// <summary>All rows of a table that can be read.</summary>
    public IEnumerable<KeyValuePair<string, JsonElement>> Rows(string table) => Table(table) ?? [];

    /// <summary>Null when there is no such row; a value of no kind when the table cannot be read.</summary>
    public JsonElement? Row(string table, int id) =>
        Table(table) is { } rows ? rows.TryGetValue($"{id}", out var row) ? row : null : default(JsonElement);

    public bool HasRow(string table, string id) => Table(table)?.ContainsKey(id) != false;

    /// <summary>What the rows of a table have in a field, one number or several; 0 means none.</summary>
    public IEnumerable<(string Row, int Number)> Numbers(string table, string field) =>
        Rows(table).SelectMany(row => Numbers(row.Value, field).Select(number => (row.Key, number)));

    public static IEnumerable<int> Numbers(JsonElement row, string field) =>
        row.TryGetProperty(field, out var value)
            ? Each(value).Where(number => number.ValueKind == JsonValueKind.Number && number.TryGetInt32(out _)).Select(number => number.GetInt32()).Where(number => number > 0)
            : [];

    /// <summary>All numbers of a list, where 0 means something, too.</summary>
    public static IEnumerable<int> Listed(JsonElement row, string field) =>
        row.TryGetProperty(field, out var all) && all.ValueKind == JsonValueKind.Array
            ? all.EnumerateArray().Where(number => number.ValueKind == JsonValueKind.Number).Select(number => (int)number.GetDouble())
            : [];

    public static double Number(JsonElement row, string field) =>
        row.TryGetProperty(field, out var value) && value.ValueKind == JsonValueKind.Number ? value.GetDouble() : 0;

    /// <summary>Whether a row says anything there.</summary>
    public static bool Has(JsonElement row, string field) => row.TryGetProperty(field, out var value) && value.ValueKind switch
    {
        JsonValueKind.Number => value.GetDouble() != 0,
        JsonValueKind.Array => value.GetArrayLength() > 0,
        _ => $"{value}" != "",
    };

    /// <summary>The values of a list, or the only one.</summary>
    public static JsonElement[] Each(JsonElement value) => value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : [value];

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
