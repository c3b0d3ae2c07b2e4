namespace Brenk;

/// <summary>Guests that a skill calls.</summary>
public sealed class ConfigItemCfgSummon : IConfigItem
{
    public string? name { get; init; }
    public int count { get; init; }
    public int monster { get; init; }
    public int distance { get; init; }
    public int range { get; init; }
    public List<int>? posDistance { get; init; }
    public int hpCalType { get; init; }
    public int hpPercent { get; init; }
    public int type { get; init; }
    public int angle { get; init; }
    public List<object>? motionCurve { get; init; }
    public float totalTime { get; init; }
    public int effect { get; init; }
    public List<int>? mapPoint { get; init; }
    public List<int>? mapPath { get; init; }
    public List<float>? summonTime { get; init; }
    public int monsterType { get; init; }
    public float pieceBackTime { get; init; }
    public int pieceSkill { get; init; }
    public List<int>? initAni { get; init; }
    public int deadBody { get; init; }
}
