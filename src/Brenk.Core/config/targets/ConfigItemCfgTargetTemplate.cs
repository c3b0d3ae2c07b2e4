namespace Brenk;

/// <summary>A list of conditions to copy.</summary>
public sealed class ConfigItemCfgTargetTemplate : IConfigItem
{
    public string? name { get; init; }
    public List<int>? conTypes { get; init; }
}
