namespace Brenk;

/// <summary>Something that buffs do when they begin or end.</summary>
public sealed class ConfigItemCfgBuffAction : IConfigItem
{
    public int actionType { get; init; }
    public float data { get; init; }
    public List<int>? listRemove { get; init; }
    public int buffTransferTargetID { get; init; }
    public int singleUnitTransferBuffCount { get; init; }
}
