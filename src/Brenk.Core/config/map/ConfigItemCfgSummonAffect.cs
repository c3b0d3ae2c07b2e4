namespace Brenk;

/// <summary>Things that a skill lays on the field.</summary>
public sealed class ConfigItemCfgSummonAffect : IConfigItem
{
    public string? name { get; init; }
    public int count { get; init; }
    public int affectId { get; init; }
    public List<int>? mapPath { get; init; }
    public List<int>? mapPoint { get; init; }
    public List<float>? summonTime { get; init; }
}
