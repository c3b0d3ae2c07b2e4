namespace Brenk;

/// <summary>What happens when buffs of one group meet.</summary>
public sealed class ConfigItemCfgBuffRule : IConfigItem
{
    public string? name { get; init; }
    [Enum(typeof(eBuffRuleType))] public int type { get; init; }
}
