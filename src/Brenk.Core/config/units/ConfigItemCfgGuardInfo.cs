namespace Brenk;

/// <summary>A guard's name and story.</summary>
public sealed class ConfigItemCfgGuardInfo : IConfigItem
{
    public string? name { get; init; }
    public string? desc { get; init; }
}
