using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Motor;

/// <summary>Small values that outlive the program, in one file of the user's folder.</summary>
public static class Preferences
{
    const int MostWaits = 100, Wait = 10;       // milliseconds
    const int MostLetters = 160_000_000;        // JSON has no longer texts
    const float PauseAfterFailure = 10;         // seconds

    static readonly Dictionary<string, object?> changes = [];       // since the last save; null: removed
    static Dictionary<string, object>? values;      // text, int and float
    static bool hasFailed;
    static float nextTry;

    static Dictionary<string, object> Values => values ??= Load();
    static string FilePath => Engine.Options.Data == "" ? "" : Path.Combine(Engine.Options.Data, "preferences.json");

    public static string GetText(string key) => Get(key, "");
    public static int GetInt(string key) => Get(key, 0);
    public static float GetFloat(string key) => Get(key, 0f);

    /// <summary>Refuses a text that can never be saved: with it nothing else could be either.</summary>
    public static void Set(string key, string value)
    {
        if (value.Length > MostLetters)
            throw new ArgumentException($"The text for \"{key}\" has {value.Length} letters. The most are {MostLetters}.");
        Put(key, value);
    }

    public static void Set(string key, int value) => Put(key, value);
    public static void Set(string key, float value) => Put(key, value);

    public static bool Has(string key) => Values.ContainsKey(key);

    public static void Remove(string key)
    {
        if (Values.Remove(key))
            changes[key] = null;
    }

    /// <summary>
    /// Writes everything beside the old file and then takes its place, so that whatever happens meanwhile one whole file is there.
    /// What another running game has saved stays, unless both have changed the same value.
    /// </summary>
    public static void Save()
    {
        if (changes.Count == 0 || FilePath == "")
            return;

        try
        {
            Directory.CreateDirectory(Engine.Options.Data);
            using var turn = TakeTurn();
            Merge();
            var beside = FilePath + ".new";
            using (var stream = new FileStream(beside, FileMode.Create))
            {
                Write(stream);
                stream.Flush(flushToDisk: true);
            }

            File.Move(beside, FilePath, overwrite: true);
            changes.Clear();
            hasFailed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            if (!hasFailed)
                Log.Error($"{FilePath} cannot be written yet, the game goes on trying: {e.Message}");
            hasFailed = true;
            nextTry = Clock.Real + PauseAfterFailure;
        }
    }

    /// <summary>Called in every frame: saves again what could not be written. There may be room on the disk by now.</summary>
    internal static void Step()
    {
        if (hasFailed && Clock.Real >= nextTry)
            Save();
    }

    internal static void Reset()
    {
        if (hasFailed)
            Save();
        values = null;
        changes.Clear();
        hasFailed = false;
    }

    // One game after the other: the file is locked as long as it is open.
    static FileStream TakeTurn()
    {
        for (var waits = 0; ; waits++)
        {
            try
            {
                return new FileStream(FilePath + ".lock", FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (waits < MostWaits && !hasFailed)
            {
                Thread.Sleep(Wait);
            }
        }
    }

    /// <summary>Takes over what another running game has saved. Whoever turns from one to the other goes on with what he has reached there.</summary>
    internal static void Merge()
    {
        var saved = new Dictionary<string, object>();
        if (!File.Exists(FilePath) || !TryRead(saved, out _))
            return;

        foreach (var (key, value) in changes)
        {
            if (value != null)
                saved[key] = value;
            else
                saved.Remove(key);
        }

        values = saved;
    }

    static T Get<T>(string key, T other) => Values.TryGetValue(key, out var value) && value is T known ? known : other;

    static void Put(string key, object value)
    {
        if (Values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        Values[key] = changes[key] = value;
    }

    static Dictionary<string, object> Load()
    {
        var read = new Dictionary<string, object>();
        if (File.Exists(FilePath) && !TryRead(read, out var problem))
        {
            Log.Error($"{FilePath} is damaged and kept as {FilePath}.damaged, settings begin anew where it breaks off: {problem}");
            KeepDamaged();
        }

        return read;
    }

    // Value by value: in a file that breaks off, those before the break still hold.
    static bool TryRead(Dictionary<string, object> read, out string problem)
    {
        problem = "";
        try
        {
            var json = new Utf8JsonReader(WithoutMark(File.ReadAllBytes(FilePath)));
            for (var section = ""; json.Read();)
            {
                if (json.TokenType != JsonTokenType.PropertyName)
                    continue;

                var name = json.GetString()!;
                json.Read();
                if (json.CurrentDepth == 1)
                    section = name;
                if (json.CurrentDepth > 1 && ReadValue(json, section) is { } value)
                    read[name] = value;
                else if (json.CurrentDepth > 1 || section is not ("texts" or "ints" or "floats"))
                    json.Skip();        // others may have written more
                else if (json.TokenType != JsonTokenType.StartObject)
                    throw new JsonException($"\"{name}\" should hold values.");
            }
        }
        catch (Exception e)     // a file that others touched can be wrong in any way
        {
            problem = e.Message;
        }

        return problem == "";
    }

    // Some editors put one in front.
    static ReadOnlySpan<byte> WithoutMark(ReadOnlySpan<byte> text) => text.StartsWith(Encoding.UTF8.Preamble) ? text[Encoding.UTF8.Preamble.Length..] : text;

    static object? ReadValue(Utf8JsonReader json, string section) => section switch
    {
        "texts" when json.TokenType == JsonTokenType.String => json.GetString(),
        "ints" => json.GetInt32(),
        "floats" => float.Parse(json.GetString()!, CultureInfo.InvariantCulture),
        _ => null,
    };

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
