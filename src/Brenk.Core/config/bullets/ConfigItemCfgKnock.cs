namespace Brenk;

/// <summary>How a hit throws its target.</summary>
public sealed class ConfigItemCfgKnock : IConfigItem
{
    public string? name { get; init; }
    [Enum(typeof(eKnockType))] public int type { get; init; }
    public List<object>? motionCurve { get; init; }  // [time, value, in, out]
    public float totalTime { get; init; }
    public float distance { get; init; }
    public int knockCount { get; init; }
    public int weight { get; init; }                 // who is heavier stays
    public int weightOption { get; init; }           // not 0: bosses move half as far
}
