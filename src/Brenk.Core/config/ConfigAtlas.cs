namespace Brenk;

/// <summary>Where the icons are, by name.</summary>
public sealed class ConfigAtlas : IGameConfig
{
    public ConfigAtlas() => ConfigName = "Json/Atlas";

    public bool ContainsKey(string key) => throw new NotImplementedException();

    /// <summary>An icon that the table has.</summary>
    public ConfitAtlasItem GetConfigAtlasItem(string key) => throw new NotImplementedException();

    /// <summary>The atlas of an icon, "" for an unknown one.</summary>
    public string GetAtlasName(string icon) => ContainsKey(icon) ? GetConfigAtlasItem(icon).name : "";

    protected override void LoadObject(string json) => throw new NotImplementedException();
}
