namespace Brenk;

/// <summary>One sound or piece of music.</summary>
public sealed class ConfigItemCfgAudio : IConfigItem
{
    public int audioType { get; init; }
    public int audio { get; init; }
    public int type { get; init; }
    public int priority { get; init; }
    public float OribgVolume { get; init; }
    public float bgVolume { get; init; }
}
