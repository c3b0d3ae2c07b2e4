namespace Brenk;

/// <summary>Guests that a skill calls.</summary>
[Lua]
public sealed class ConfigItemCfgSummon : IConfigItem
{
    public string? name { get; init; }
    public int count { get; init; }
    public int monster { get; init; }
    public int distance { get; init; }
    public int range { get; init; }
    public List<int>? posDistance { get; init; }     // in a ring: how far each
    public int hpCalType { get; init; }
    public int hpPercent { get; init; }
    public int type { get; init; }                   // 2 thrown in a ring, 3 at birth points, 4 where the caster is
    public int angle { get; init; }                  // in a ring: from guest to guest
    public List<object>? motionCurve { get; init; }  // of the throw: [time, value, in, out]
    public float totalTime { get; init; }
    public int effect { get; init; }                 // row of CfgEffect
    public List<int>? mapPoint { get; init; }        // birth points
    public List<int>? mapPath { get; init; }         // lines
    public List<float>? summonTime { get; init; }    // when each comes
    public int monsterType { get; init; }
    public float pieceBackTime { get; init; }
    public int pieceSkill { get; init; }
    public List<int>? initAni { get; init; }         // seconds of the birth, seconds until the first step
    public int deadBody { get; init; }
}
