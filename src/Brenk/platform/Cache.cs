namespace Brenk;

/// <summary>Small values that outlive the game, for scripts too. What guards updates lies among them, and is not theirs to change.</summary>
[Lua]
public sealed class Cache : QSingleton<Cache>
{
    public void SaveStr(string key, string? value) => Save(() => Preferences.Set(Own(key), value ?? ""));
    public void SaveInt(string key, int value) => Save(() => Preferences.Set(Own(key), value));
    public void SaveFloat(string key, float value) => Save(() => Preferences.Set(Own(key), value));

    public string GetStr(string key) => Preferences.GetText(key);
    public int GetInt(string key) => Preferences.GetInt(key);
    public float GetFloat(string key) => Preferences.GetFloat(key);

    public bool ContainsKey(string key) => Preferences.Has(key);

    /// <summary>Reaches the disk with the next value that is saved.</summary>
    public void RemoveKey(string key) => Preferences.Remove(Own(key));

    static string Own(string key) => key != UpdateSignature.NewestKey ? key : throw new ArgumentException($"\"{key}\" belongs to the game's updates.");

    static void Save(Action set)
    {
        set();
        Preferences.Save();
    }
}
