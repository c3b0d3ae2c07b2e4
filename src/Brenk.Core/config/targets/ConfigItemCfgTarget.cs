namespace Brenk;

/// <summary>How targets are chosen: conditions that work one after the other.</summary>
public sealed class ConfigItemCfgTarget : IConfigItem
{
    public string? name { get; init; }
    public int num { get; init; }
    public List<int>? targetTypes { get; init; }
    public List<int>? conTypes { get; init; }
    public List<int>? monsterTypes { get; init; }
    public List<int>? targetNeedData { get; init; }
}
