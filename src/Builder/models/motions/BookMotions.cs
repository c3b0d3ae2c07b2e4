/*
 * Supplies the clips that Motions.Of appends for a unit whose puppet has a _weaponRight pose, the
 * node that UnitModel hangs on handR. A pose function takes the time in seconds, works out the
 * whole pose for that moment and keeps nothing between calls. Four clips last PoseSeconds; the
 * fifth borrows the common leap.
 */
using System.Numerics;
using static Builder.Ways;

namespace Builder;

/// <summary>What whoever has hands does in the tea book when it is tapped.</summary>
static class BookMotions
{
    const float PoseSeconds = 1.6f;

    /// <summary>
    /// Leap divides its time by Motions.LeapSeconds itself, so its entry must have that length and
    /// not PoseSeconds.
    /// </summary>
    public static readonly Motion[] All =
    [
        new(["1000101"], PoseSeconds, false, Bow),
        new(["1000102"], PoseSeconds, false, Cheer),
        new(["1000103"], PoseSeconds, false, LookRound),
        new(["1000104"], PoseSeconds, false, Dance),
        new(["1000105"], Motions.LeapSeconds, false, Motions.Leap),
    ];

    static void Bow(Puppet unit, float t)
    {
        var bent = Way(t / PoseSeconds, (0, 0), (0.3f, 1), (0.6f, 1), (1, 0));
        unit.Body.Turn.X = 26 * bent;
        unit["head"].Turn.X = 12 * bent;
        unit["handR"].At = new Vector3(-0.3f, -0.1f, 0.3f) * bent;
        unit["handL"].At = new Vector3(0.3f, -0.1f, 0.3f) * bent;
        unit.OpenEyes(1 - 0.8f * bent);
    }

    /// <summary>Jumps twice, with its hands in the air.</summary>
    static void Cheer(Puppet unit, float t)
    {
        var (jump, up) = (Arc(t * 2 / PoseSeconds % 1), Way(t / PoseSeconds, (0, 0), (0.15f, 1), (0.85f, 1), (1, 0)));
        unit.Body.At.Y = 0.45f * jump;
        // With jump at 0 the factor is 0.92, with jump at 1 it is 1.08; up fades both to 1 at
        // either end of the clip.
        unit.Body.Squash(1 + up * (0.16f * jump - 0.08f));
        unit["handR"].At.Y = unit["handL"].At.Y = 0.7f * up;
    }

    static void LookRound(Puppet unit, float t)
    {
        var way = Way(t / PoseSeconds, (0, 0), (0.2f, 1), (0.4f, 1), (0.6f, -1), (0.8f, -1), (1, 0));
        unit["head"].Turn.Y = 40 * way;
        unit.Body.Turn.Y = 14 * way;
        // The sign of way picks the hand: at -1 the right one stays at 0 and the left one rises by
        // 0.5.
        unit["handR"].At.Y = MathF.Max(0, way) * 0.5f;
        unit["handL"].At.Y = MathF.Max(0, -way) * 0.5f;
    }

    static void Dance(Puppet unit, float t)
    {
        var swing = Wave(t * 2 / PoseSeconds);
        unit.Body.Turn.Z = 12 * swing;
        unit.Body.At = new Vector3(-0.2f * swing, 0.12f * MathF.Abs(swing), 0);
        unit["head"].Turn.Z = -10 * swing;
        unit["handR"].At.Y = 0.35f * (1 - MathF.Cos(4 * MathF.PI * t / PoseSeconds)) * (swing > 0 ? 1 : 0.3f);
        unit["handL"].At.Y = 0.35f * (1 - MathF.Cos(4 * MathF.PI * t / PoseSeconds)) * (swing > 0 ? 0.3f : 1);
    }
}
