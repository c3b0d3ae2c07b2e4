namespace Brenk;

/// <summary>A condition of skills and buffs in the contest.</summary>
public sealed class ConfigItemCfgPVPCondition : IConfigItem
{
    public int type { get; init; }
    [Enum(typeof(eOPType))] public int opType { get; init; }
    public List<float>? valueList { get; init; }
}
