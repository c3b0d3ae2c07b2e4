namespace Brenk;

/// <summary>Buffs that another takes away.</summary>
public sealed class ConfigItemCfgBuffLose : IConfigItem
{
    public List<int>? targetBuff { get; init; }
}
