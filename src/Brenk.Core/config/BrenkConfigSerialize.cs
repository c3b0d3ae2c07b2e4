using System.Globalization;

namespace Brenk;

/// <summary>
/// Takes one field after the other from a text such as {1:{"name":"tea","count":2},...}, for rows that know the order of
/// their fields. Each call goes on from the place where the last one ended; the names are there for the reader.
/// </summary>
public static class BrenkConfigSerialize
{
    public static Dictionary<int, T>? ToObject<T>(string json) where T : IConfigItem, new()
    {
        if (json == "{}")
            return null;

        var rows = new Dictionary<int, T>();
        for (var index = 1; index < json.Length; index++)
        {
            var row = rows[GetInt(ref json, ref index)] = new T();
            row.LoadDataByJson(ref json, ref index);
        }

        return rows;
    }

    /// <summary>The id of a row.</summary>
    public static int GetInt(ref string json, ref int index) => UtilObject.ToInt(Take(json, ref index, ":"));

    public static string GetString(ref string json, ref int index, string name)
    {
        Take(json, ref index, ":");
        index++;
        var text = Take(json, ref index, "\"");
        index++;
        return text;
    }

    public static int GetInt(ref string json, ref int index, string name) => int.Parse(Number(json, ref index), CultureInfo.InvariantCulture);

    public static float GetFloat(ref string json, ref int index, string name) => float.Parse(Number(json, ref index), CultureInfo.InvariantCulture);

    public static List<int>? GetIntList(ref string json, ref int index, string name) => Numbers(json, ref index, UtilObject.ToInt);

    public static List<float>? GetFloatList(ref string json, ref int index, string name) => Numbers(json, ref index, UtilObject.ToFloat);

    public static List<object?>? GetObjectList(ref string json, ref int index, string name)
    {
        Take(json, ref index, "[");
        var start = index;
        for (var depth = 1; depth > 0 && index < json.Length; index++)
            depth += json[index] == '[' ? 1 : json[index] == ']' ? -1 : 0;

        var list = Json.Deserialize("[" + json[start..index]) as List<object?>;
        index++;
        return list;
    }

    static string Number(string json, ref int index)
    {
        Take(json, ref index, ":");
        return Take(json, ref index, ",}");
    }

    static List<T>? Numbers<T>(string json, ref int index, Func<object?, T> convert)
    {
        Take(json, ref index, "[");
        var numbers = Take(json, ref index, "]");
        index++;
        return numbers == "" ? null : [.. numbers.Split(',').Select(convert)];
    }

    /// <summary>What stands before the next of the letters, or before the end; goes on behind that letter.</summary>
    static string Take(string json, ref int index, string letters)
    {
        var start = Math.Min(index, json.Length);
        var length = json.AsSpan(start).IndexOfAny(letters);
        var end = length < 0 ? json.Length : start + length;
        index = end + 1;
        return json[start..end];
    }
}
