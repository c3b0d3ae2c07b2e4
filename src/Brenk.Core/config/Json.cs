namespace Brenk;

/// <summary>Reads and writes the JSON of tables and messages.</summary>
public static class Json
{
    /// <summary>Dictionaries, lists, texts, numbers and booleans; null for what cannot be read. See <see cref="JsonReader"/>.</summary>
    public static object? Deserialize(string? json) => json == null ? null : new JsonReader(json).Value();

    public static string Serialize(object? obj) => new JsonWriter().Write(obj);
}
