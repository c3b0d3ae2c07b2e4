namespace Brenk;

/// <summary>Whom a boss calls, and how often.</summary>
public sealed class ConfigItemCfgBossSummonMonster : IConfigItem
{
    public int monster { get; init; }
    public int num { get; init; }           // how often; below 0: for ever
    public int path { get; init; }          // line
    public float animTime { get; init; }
    public float interval { get; init; }
    public int hpAddPercent { get; init; }  // of their health
    public string? anim { get; init; }      // the boss's clip
    public List<int>? stateEffect { get; init; }
    public List<int>? effect { get; init; }
    public int brushNum { get; init; }      // guests each time
    public float brushGap { get; init; }    // from guest to guest
}
