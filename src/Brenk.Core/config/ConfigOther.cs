namespace Brenk;

/// <summary>Settings of the content, by key.</summary>
public sealed class ConfigOther : IGameConfig
{
    Dictionary<string, object?> mValues = [];

    public ConfigOther() => ConfigName = "ConfigOther";

    public int GetInt(string key, int defaultValue) => mValues.TryGetValue(key, out var value) ? UtilObject.ToInt(value) : defaultValue;

    protected override void LoadObject(string json)
    {
        mValues = Json.Deserialize(json) as Dictionary<string, object?> ?? [];
        IsLoaded = true;
    }
}
