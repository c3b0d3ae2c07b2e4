namespace Brenk;

/// <summary>The sounds of buttons, by the name of the button's picture.</summary>
public sealed class ConfigButtonAudio : IGameConfig
{
    readonly Dictionary<string, int> mDic = [];

    public ConfigButtonAudio() => ConfigName = "Json/ButtonAudio";

    /// <summary>-1 for one without a sound.</summary>
    public int GetAudio(string key) => mDic.GetValueOrDefault(key, -1);

    protected override void LoadObject(string json) => ReadRows<string>(json, (name, ref reader) => mDic[name] = UtilObject.ToInt(reader.Value()));
}
