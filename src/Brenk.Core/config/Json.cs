namespace Brenk;

/// <summary>Reads and writes the JSON of tables and messages.</summary>
public static class Json
{
    /// <summary>Dictionaries, lists, texts, numbers and booleans; null for what cannot be read.</summary>
    public static object? Deserialize(string? json) => throw new NotImplementedException();

    public static string Serialize(object? obj) => throw new NotImplementedException();
}
