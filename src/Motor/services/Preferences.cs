using System.Globalization;
using System.Text.Json;

namespace Motor;

/// <summary>Small values that outlive the program, in one file of the user's folder.</summary>
public static class Preferences
{
    static Dictionary<string, object>? values;      // text, int and float
    static bool isChanged, hasFailed;

    static Dictionary<string, object> Values => values ??= Load();
    static string FilePath => Engine.Options.Data == "" ? "" : Path.Combine(Engine.Options.Data, "preferences.json");

    public static string GetText(string key) => Get(key, "");
    public static int GetInt(string key) => Get(key, 0);
    public static float GetFloat(string key) => Get(key, 0f);

    public static void Set(string key, string value) => Put(key, value);
    public static void Set(string key, int value) => Put(key, value);
    public static void Set(string key, float value) => Put(key, value);

    public static bool Has(string key) => Values.ContainsKey(key);
    public static void Remove(string key) => isChanged |= Values.Remove(key);

    /// <summary>
    /// Writes everything beside the old file and then takes its place, so that whatever happens meanwhile one whole file is there.
    /// </summary>
    public static void Save()
    {
        if (!isChanged || FilePath == "")
            return;

        try
        {
            Directory.CreateDirectory(Engine.Options.Data);
            var beside = FilePath + ".new";
            using (var stream = new FileStream(beside, FileMode.Create))
            {
                Write(stream);
                stream.Flush(flushToDisk: true);
            }

            File.Move(beside, FilePath, overwrite: true);
            (isChanged, hasFailed) = (false, false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed)
                Log.Error($"{FilePath} cannot be written, settings last until the game ends: {e.Message}");
            hasFailed = true;
        }
    }

    internal static void Reset()
    {
        values = null;
        (isChanged, hasFailed) = (false, false);
    }

    static T Get<T>(string key, T other) => Values.TryGetValue(key, out var value) && value is T known ? known : other;

    static void Put(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        Values[key] = value;
        isChanged = true;
    }

    static Dictionary<string, object> Load()
    {
        var read = new Dictionary<string, object>();
        if (!File.Exists(FilePath))
            return read;

        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(FilePath));
            foreach (var value in json.RootElement.GetProperty("texts").EnumerateObject())
                read[value.Name] = value.Value.GetString()!;
            foreach (var value in json.RootElement.GetProperty("ints").EnumerateObject())
                read[value.Name] = value.Value.GetInt32();
            foreach (var value in json.RootElement.GetProperty("floats").EnumerateObject())
                read[value.Name] = float.Parse(value.Value.GetString()!, CultureInfo.InvariantCulture);
        }
        catch (Exception e)     // a file that others touched can be wrong in any way
        {
            Log.Error($"{FilePath} is damaged and kept as {FilePath}.damaged, settings begin anew where it breaks off: {e.Message}");
            KeepDamaged();
        }

        return read;
    }

    static void KeepDamaged()
    {
        try
        {
            File.Copy(FilePath, FilePath + ".damaged", overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{FilePath} cannot be copied: {e.Message}");
        }
    }

    static void Write(Stream stream)
    {
        using var json = new Utf8JsonWriter(stream, new JsonWriterOptions { Indented = true });
        json.WriteStartObject();
        json.WriteStartObject("texts");
        foreach (var (key, value) in Values)
        {
            if (value is string text)
                json.WriteString(key, text);
        }

        json.WriteEndObject();
        json.WriteStartObject("ints");
        foreach (var (key, value) in Values)
        {
            if (value is int number)
                json.WriteNumber(key, number);
        }

        json.WriteEndObject();
        json.WriteStartObject("floats");
        foreach (var (key, value) in Values)
        {
            if (value is float number)
                json.WriteString(key, number.ToString("R", CultureInfo.InvariantCulture));  // as text, because JSON knows no infinity
        }

        json.WriteEndObject();
        json.WriteEndObject();
    }
}
