namespace Brenk;

/// <summary>How a skill's damage is reckoned.</summary>
public sealed class ConfigItemCfgDamage : IConfigItem
{
    public string? name { get; init; }
    public float defenseRatio { get; init; }
    public float danageCountRatio { get; init; }
    public float DevourPer { get; init; }
}
