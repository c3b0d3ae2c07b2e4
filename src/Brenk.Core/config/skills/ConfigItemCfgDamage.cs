namespace Brenk;

/// <summary>How a skill's damage is reckoned.</summary>
public sealed class ConfigItemCfgDamage : IConfigItem
{
    public string? name { get; init; }
    public float defenseRatio { get; init; }      // how much of the defence counts
    public float danageCountRatio { get; init; }  // more damage with each hit on the same
    public float DevourPer { get; init; }         // the share of its health that the eater gains, 0.5 is half
}
