namespace Brenk;

/// <summary>A helper on the defending side.</summary>
public sealed class ConfigItemCfgSummonAlly : IConfigItem
{
    public string? name { get; init; }
    public string? effectRes { get; init; }  // template in Battle/Role
    public int attackSkill { get; init; }
    public int attackType { get; init; }
    public float liveTime { get; init; }
}
