namespace Brenk;

/// <summary>
/// Guests that a skill calls. With a type of 0 they go on from whoever calls them. Where one bursts into several, they are
/// thrown in a ring: "type": 2 with angle, posDistance and totalTime.
/// </summary>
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
    public int type { get; init; }                   // 2 in a ring, 3 from birth points, 4 from the caster to a line
    public int angle { get; init; }                  // in a ring: from guest to guest
    public List<object>? motionCurve { get; init; }  // of the throw: [time, value, in, out]
    public float totalTime { get; init; }            // seconds of the throw
    public int effect { get; init; }                 // row of CfgEffect
    public List<int>? mapPoint { get; init; }        // for type 3: a birth point for each
    public List<int>? mapPath { get; init; }         // for types 3 and 4: a line for each
    public List<float>? summonTime { get; init; }    // for types 3 and 4: when each comes
    public int monsterType { get; init; }
    public float pieceBackTime { get; init; }
    public int pieceSkill { get; init; }
    public List<int>? initAni { get; init; }         // seconds of the birth, seconds until the first step
    public int deadBody { get; init; }
}
