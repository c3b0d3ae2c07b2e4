namespace Brenk;

/// <summary>How many seconds an effect lasts. By the number of its picture.</summary>
public sealed class ConfigItemCfgEffectTime : IConfigItem
{
    public float time { get; init; }
}
