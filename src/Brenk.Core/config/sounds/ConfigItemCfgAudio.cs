namespace Brenk;

/// <summary>One sound or piece of music.</summary>
public sealed class ConfigItemCfgAudio : IConfigItem
{
    public int audioType { get; init; }
    public int audio { get; init; }          // its file
    [Enum(typeof(EAudioType))] public int type { get; init; }
    public int priority { get; init; }       // 0: always plays
    public float OribgVolume { get; init; }  // as music
    public float bgVolume { get; init; }
}
