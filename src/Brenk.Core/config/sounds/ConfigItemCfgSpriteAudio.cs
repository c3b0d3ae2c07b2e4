namespace Brenk;

/// <summary>The sound that a picture makes when it is clicked.</summary>
public sealed class ConfigItemCfgSpriteAudio : IConfigItem
{
    public int audioID { get; init; }  // row of CfgAudio
}
