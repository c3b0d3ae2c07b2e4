namespace Brenk;

/// <summary>How targets are chosen: conditions that work one after the other.</summary>
public sealed class ConfigItemCfgTarget : IConfigItem
{
    public string? name { get; init; }
    public int num { get; init; }                  // most targets
    public List<int>? targetTypes { get; init; }   // kinds of defence to leave out
    public List<int>? conTypes { get; init; }      // eTargetConType or ePVPTargetCondition, one after the other
    public List<int>? monsterTypes { get; init; }  // kinds of guests to choose from
    public List<int>? targetNeedData { get; init; }
}
