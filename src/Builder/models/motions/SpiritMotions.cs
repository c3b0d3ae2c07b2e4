/*
 * Builds the clips of units whose names begin with neither 1 nor 2, which is when Motions.Of asks
 * here. Of picks a blow and a trick by name, and Fight wraps them into four clips; those that
 * share a name with a common clip replace it, and the other common clips stay. "ready" is meant to
 * run into "attack": Gather ends in the pose in which Strike begins. Poses here count in seconds,
 * not in shares of the clip.
 */
using System.Numerics;
using static Builder.Ways;

namespace Builder;

/// <summary>How the spirits of the tea contest fight, each in his own way.</summary>
static class SpiritMotions
{
    const float ReadySeconds = 0.17f;
    const float BlowSeconds = 0.5f;
    /// <summary>
    /// Also the last key of the squash in Leap and Volley, so it has to stay later than their keys
    /// at 0.80 and 0.75.
    /// </summary>
    const float TrickSeconds = 0.9f;
    const float JumpSeconds = 0.6f;

    /// <summary>Where a blow begins, or where it hits: the hands from their places at rest, and how far the body is turned.</summary>
    sealed record Stance(Vector3 Right, Vector3 Left, float Turn = 0)
    {
        /// <summary>
        /// Mirrors the right hand across the body: Even(0.1, 0.35, -0.5) puts the left one at
        /// (-0.1, 0.35, -0.5), and the body does not turn.
        /// </summary>
        public static Stance Even(float x, float y, float z) => new(new(x, y, z), new(-x, y, z));
    }

    /// <summary>A blow goes forward by "ahead".</summary>
    sealed record Blow(Stance Gathered, Stance Struck, float Ahead);

    /// <summary>
    /// Each holds the gathered stance, the struck one and the reach. Opposite signs of Turn make
    /// the body swing through: Slash goes from 38 to -48 degrees.
    /// </summary>
    static readonly Blow
        Fists = new(Stance.Even(0.1f, 0.35f, -0.5f), Stance.Even(-0.55f, 0.05f, 0.75f), 0.80f),
        Slash = new(new(new(0.35f, 0.3f, -0.5f), new(0, 0, 0.2f), 38), new(new(-0.9f, 0.1f, 0.95f), new(-0.2f, 0.1f, -0.3f), -48), 0.70f),
        Toss = new(new(new(0.1f, 0.65f, -0.55f), new(0, 0.1f, 0.35f), 22), new(new(-0.3f, 0.1f, 1.1f), new(0, 0, -0.4f), -20), 0.25f),
        Thrust = new(new(new(0, 0.05f, -0.8f), new(0, 0.1f, 0.3f), 14), new(new(-0.3f, 0.05f, 1.1f), new(0, 0.1f, -0.4f), -12), 0.30f),
        Blessing = new(Stance.Even(-0.35f, 0.35f, 0.2f), Stance.Even(0.15f, 0.5f, 0.65f), 0.10f),
        Hammer = new(new(new(-0.2f, 1, -0.3f), new(0.2f, 0.5f, 0)), new(new(-0.45f, -0.25f, 1.15f), new(0.2f, 0.1f, 0.3f)), 0.70f);

    /// <summary>
    /// A name that is not listed still gets a full set, with Fists and Leap.
    /// </summary>
    public static Motion[] Of(string spirit) => spirit switch
    {
        "3002" => Fight(Slash, Leap),
        "3003" => Fight(Toss, Leap),
        "3004" => Fight(Thrust, Volley),
        "3005" => Fight(Blessing, LowLeap),     // a higher one hides her head behind the clock
        "3006" => Fight(Hammer, Leap),
        _ => Fight(Fists, Leap),
    };

    static Motion[] Fight(Blow blow, Action<Puppet, float> trick) =>
    [
        new(["ready"], ReadySeconds, false, (unit, t) => Gather(unit, t, blow.Gathered)),
        new(["attack_01", "attack"], BlowSeconds, false, (unit, t) => Strike(unit, t, blow)),
        new(["skill_01", "skill"], TrickSeconds, false, trick),
        new(["cheer"], 2 * JumpSeconds, true, Cheer),
    ];

    /// <summary>
    /// The values at share 1 (squash 0.82, lean -12, 0.28 back, eyes 0.6) are repeated in Strike as
    /// its start. Change them in both places, or the unit jerks between the two clips.
    /// </summary>
    static void Gather(Puppet unit, float t, Stance gathered)
    {
        var share = Way(t, (0, 0), (ReadySeconds, 1));
        unit.Body.Squash(1 - 0.18f * share);
        unit.Body.Turn = new Vector3(-12, gathered.Turn, 0) * share;
        unit.Body.At.Z = -0.28f * share;
        unit.OpenEyes(1 - 0.4f * share);
        unit["handR"].At = gathered.Right * share;
        unit["handL"].At = gathered.Left * share;
    }

    /// <summary>Begins where he has gathered, for it hits at once.</summary>
    static void Strike(Puppet unit, float t, Blow blow)
    {
        const float Hit = 0.067f;
        var (gathered, struck) = (blow.Gathered, blow.Struck);
        // The weight of the gathered stance goes from 1 to 0 by Hit while that of the struck one
        // goes from 0 to 1. With Fists the body thus moves from -0.28 to 0.80 along Z in 0.067
        // seconds, and after then returns it to rest by 0.40.
        var before = Way(t, (0, 1), (Hit, 0));
        var after = Way(t, (0, 0), (Hit, 1), (0.17f, 0.92f), (0.40f, 0));

        unit.Body.Squash(Way(t, (0, 0.82f), (0.05f, 1.22f), (0.10f, 0.86f), (0.22f, 1.04f), (0.40f, 1)));
        unit.Body.Turn = new Vector3(-12, gathered.Turn, 0) * before + new Vector3(15, struck.Turn, 0) * after;
        unit.Body.At = new Vector3(0, Way(t, (0, 0), (0.05f, 0.16f), (0.12f, 0)), blow.Ahead * after - 0.28f * before);
        unit.OpenEyes(Way(t, (0, 0.6f), (0.05f, 1.2f), (0.17f, 1.2f), (0.40f, 1)));
        unit["handR"].At = gathered.Right * before + struck.Right * after;
        unit["handL"].At = gathered.Left * before + struck.Left * after;
    }

    /// <summary>
    /// Fight needs a pose of two parameters, so these two fix the height; LowLeap peaks at 0.4
    /// instead of 0.8.
    /// </summary>
    static void Leap(Puppet unit, float t) => Leap(unit, t, 1);
    static void LowLeap(Puppet unit, float t) => Leap(unit, t, 0.5f);

    /// <summary>Sinks, leaps, throws from above and lands hard.</summary>
    static void Leap(Puppet unit, float t, float height)
    {
        unit.Body.Squash(Way(t, (0, 1), (0.17f, 0.66f), (0.27f, 1.26f), (0.38f, 1), (0.62f, 1.1f), (0.70f, 0.70f), (0.80f, 1.06f), (TrickSeconds, 1)));
        // Only the rise is scaled by height. The timing is the same for both leaps, so the landing
        // at 0.66 still meets the squash at 0.70.
        unit.Body.At.Y = height * Way(t, (0.18f, 0), (0.32f, 0.8f), (0.52f, 0.72f), (0.66f, 0));
        unit.Body.Turn.X = Way(t, (0, 0), (0.30f, -16), (0.38f, 20), (0.60f, 16), (0.85f, 0));
        // Both hands go up to 1 by 0.28 and are flung forward to 1.1 by 0.38, as the body tips
        // from -16 to 20 degrees.
        unit["handR"].At = unit["handL"].At = new Vector3(
            0, Way(t, (0.05f, 0), (0.28f, 1), (0.38f, 0.1f), (0.85f, 0)), Way(t, (0.05f, 0), (0.28f, -0.1f), (0.38f, 1.1f), (0.85f, 0)));
        OpenEyes(unit, t);
    }

    /// <summary>Hovers and thrusts, once for each needle.</summary>
    static void Volley(Puppet unit, float t)
    {
        const float First = 0.08f, Last = 0.66f, Between = 0.1f;

        unit.Body.Squash(Way(t, (0, 0.9f), (0.07f, 1.25f), (0.2f, 1), (0.66f, 1.08f), (0.75f, 0.72f), (TrickSeconds, 1)));
        unit.Body.At.Y = Way(t, (0, 0), (0.12f, 0.8f), (0.60f, 0.76f), (0.72f, 0));
        // The remainder starts a new thrust every 0.1 seconds from First on: t = 0.23 gives 1.5,
        // so the second thrust is half done. Outside the window the hand is left alone.
        if (t is > First and < Last)
            unit["handR"].At.Z = 0.9f * Arc((t - First) / Between % 1);
        OpenEyes(unit, t);
    }

    /// <summary>
    /// Leap and Volley share these keys, so a change shows in both; the eyes narrow at 0.17 and
    /// 0.70, where Leap is squashed most.
    /// </summary>
    static void OpenEyes(Puppet unit, float t) =>
        unit.OpenEyes(Way(t, (0, 1), (0.17f, 0.3f), (0.27f, 1.25f), (0.62f, 1.25f), (0.70f, 0.3f), (0.85f, 1)));

    /// <summary>Two jumps with both hands up, leaning one way and then the other.</summary>
    static void Cheer(Puppet unit, float t)
    {
        // Splits the clip into two equal jumps, each with its own clock: t = 0.7 gives at = 0.1
        // and side = -1.
        var (at, side) = t < JumpSeconds ? (t, 1) : (t - JumpSeconds, -1);
        // In the air from 0.12 to 0.48, between the crouch at 0.10 and the landing squash at 0.50.
        var jump = Arc((at - 0.12f) / 0.36f);
        unit.Body.Squash(Way(at, (0, 1), (0.10f, 0.74f), (0.20f, 1.2f), (0.42f, 1.08f), (0.50f, 0.78f), (0.60f, 1)));
        unit.Body.At.Y = jump;
        // Scaling by jump keeps the unit upright on the ground, so side can flip between the jumps
        // without a jolt.
        unit.Body.Turn.Z = 10 * side * jump;
        unit["handR"].At.Y = unit["handL"].At.Y = 1.05f * jump;
        unit.OpenEyes(1 - 0.75f * jump);
    }
}
