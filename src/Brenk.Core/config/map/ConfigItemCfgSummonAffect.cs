namespace Brenk;

/// <summary>Things that a skill lays on the field.</summary>
public sealed class ConfigItemCfgSummonAffect : IConfigItem
{
    public string? name { get; init; }
    public int count { get; init; }
    public int affectId { get; init; }             // row of CfgAffect
    public List<int>? mapPath { get; init; }       // lines
    public List<int>? mapPoint { get; init; }      // points on them
    public List<float>? summonTime { get; init; }  // when each comes
}
