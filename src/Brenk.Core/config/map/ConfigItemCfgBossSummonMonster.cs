namespace Brenk;

/// <summary>Whom a boss calls, and how often.</summary>
public sealed class ConfigItemCfgBossSummonMonster : IConfigItem
{
    public int monster { get; init; }
    public int num { get; init; }
    public int path { get; init; }
    public float animTime { get; init; }
    public float interval { get; init; }
    public int hpAddPercent { get; init; }
    public string? anim { get; init; }
    public List<int>? stateEffect { get; init; }
    public List<int>? effect { get; init; }
    public int brushNum { get; init; }
    public float brushGap { get; init; }
}
