namespace Brenk;

/// <summary>The icons and the atlases that hold them, by the icon's name.</summary>
public sealed class ConfigAtlas : IGameConfig
{
    readonly Dictionary<string, ConfitAtlasItem> mConfigDatas = [];

    public ConfigAtlas() => ConfigName = "Json/Atlas";

    public bool ContainsKey(string key) => mConfigDatas.ContainsKey(key);

    /// <summary>An icon that the table has; throws for any other.</summary>
    public ConfitAtlasItem GetConfigAtlasItem(string key) => mConfigDatas[key];

    /// <summary>The atlas of an icon, "" for an unknown one.</summary>
    public string GetAtlasName(string icon) => mConfigDatas.GetValueOrDefault(icon)?.name ?? "";

    protected override void LoadObject(string json) => ReadRows<string>(json, (icon, ref reader) => mConfigDatas[icon] = Read((List<object?>)reader.Value()!));

    static ConfitAtlasItem Read(List<object?> place)
    {
        var n = place.Skip(1).Select(UtilObject.ToFloat).ToArray();
        return new ConfitAtlasItem(place[0]!.ToString()!, n[0], n[1], n[2], n[3], n[4], n[5], n[6], n[7]);
    }
}
