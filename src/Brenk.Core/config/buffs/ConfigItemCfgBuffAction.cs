namespace Brenk;

/// <summary>Something that buffs do when they begin or end.</summary>
public sealed class ConfigItemCfgBuffAction : IConfigItem
{
    public int actionType { get; init; }         // 0 more value, 1 longer, 2 and 3 away with buffs of a kind or id, 4 away with any
    public float data { get; init; }             // how much
    public List<int>? listRemove { get; init; }  // kinds or ids
    public int buffTransferTargetID { get; init; }
    public int singleUnitTransferBuffCount { get; init; }
}
