namespace Brenk;

/// <summary>Buffs that another takes the place of.</summary>
public sealed class ConfigItemCfgBuffReplace : IConfigItem
{
    public List<int>? targetBuff { get; init; }
}
