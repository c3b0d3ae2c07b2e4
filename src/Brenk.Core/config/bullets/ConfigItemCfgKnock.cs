namespace Brenk;

/// <summary>How a hit throws its target.</summary>
public sealed class ConfigItemCfgKnock : IConfigItem
{
    public string? name { get; init; }
    public int type { get; init; }
    public List<object>? motionCurve { get; init; }
    public float totalTime { get; init; }
    public float distance { get; init; }
    public int knockCount { get; init; }
    public int weight { get; init; }
    public int weightOption { get; init; }
}
