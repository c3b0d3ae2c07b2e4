namespace Brenk;

/// <summary>Something in the way that holds guests up until its time is over.</summary>
public sealed class ConfigItemCfgObstacle : IConfigItem
{
    public string? effectRes { get; init; }  // template in Battle/Role
    public float rangeType { get; init; }    // eRangeType
    public float rangeWidth { get; init; }
    public float rangeHeight { get; init; }
    public int attackSkill { get; init; }
    public int attackType { get; init; }
    public float livetime { get; init; }
}
