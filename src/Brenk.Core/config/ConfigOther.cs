namespace Brenk;

/// <summary>Settings of the content, by key.</summary>
public sealed class ConfigOther : IGameConfig
{
    Dictionary<string, object?> mValues = [];

    public ConfigOther() => ConfigName = "ConfigOther";

    public int GetInt(string key, int defaultValue) => mValues.TryGetValue(key, out var value) ? UtilObject.ToInt(value) : defaultValue;

    public int GetInt(string key) => throw new NotImplementedException();
    public float GetFloat(string key) => throw new NotImplementedException();
    public List<object?>? GetArray(string key) => throw new NotImplementedException();
    public Dictionary<string, object?>? GetDict(string key) => throw new NotImplementedException();

    protected override void LoadObject(string json)
    {
        mValues = Json.Deserialize(json) as Dictionary<string, object?> ?? [];
        IsLoaded = true;
    }
}
