namespace Brenk;

/// <summary>What the update server says about this channel's version, by key. Numbers may be written as texts.</summary>
public static class VersionRecord
{
    /// <summary>Null until it has come.</summary>
    public static Dictionary<string, object?>? Values { get; set; }

    public static int GetValuInt(string key, int defaultV) => TryGet(key, out var value) ? UtilObject.ToInt(value) : defaultV;

    public static bool GetBoolStr(string key) => GetValuInt(key, 0) == 1;

    /// <summary>A missing text reads as its key.</summary>
    public static string GetValueStr(string key) => TryGet(key, out var value) ? $"{value}" : key;

    static bool TryGet(string key, out object? value)
    {
        value = null;
        return Values != null && Values.TryGetValue(key, out value);
    }
}
