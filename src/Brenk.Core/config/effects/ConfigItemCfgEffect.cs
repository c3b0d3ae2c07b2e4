namespace Brenk;

/// <summary>Where and how an effect shows.</summary>
public sealed class ConfigItemCfgEffect : IConfigItem
{
    public int point { get; init; }
    public int res { get; init; }
    public int type { get; init; }
    public int topClass { get; init; }
    public float delayTime { get; init; }
    public int dirSide { get; init; }
}
