/*
 * Describes the clips of units as formulas over time. Of picks the motions for a puppet, and their
 * Pose is called with a time from 0 to Seconds on a puppet that was reset before, since a pose
 * sets only the parts it moves. Most formulas turn the time into a share of the clip and shape it
 * with Way, Wave or Arc. Run hands over to the gait that the unit names. Loops have to end as they
 * begin, so their waves make whole turns within the clip.
 */
using System.Numerics;

namespace Builder;

/// <summary>A clip every unit has, as a formula: it poses the puppet for a moment in seconds.</summary>
sealed record Motion(string[] Names, float Seconds, bool Loop, Action<Puppet, float> Pose);

/// <summary>How units live, fight and fall.</summary>
static class Motions
{
    const float AttackSeconds = 0.5f;
    const float SkillSeconds = 0.9f;
    /// <summary>
    /// 7.5 frames, which FramesOf rounds to the even number, 8.
    /// </summary>
    const float HurtSeconds = 0.25f;
    const float DieSeconds = 0.8f;
    const float BornSeconds = 0.4f;
    /// <summary>
    /// Gaits get t / StepSeconds, from 0 to 1, so another length changes their pace but not their
    /// movement.
    /// </summary>
    const float StepSeconds = 0.5f;
    const float PoseSeconds = 1.6f;

    // A size of exactly zero leaves no direction for the light.
    const float Nothing = 0.01f;

    /// <summary>
    /// FramesOf searches this list and not Poses, so it throws for a clip of the tea book.
    /// </summary>
    public static IReadOnlyList<Motion> All { get; } =
    [
        new(["stand"], 3.2f, true, Stand),
        new(["run"], StepSeconds, true, Run),
        new(["attack_01", "attack"], AttackSeconds, false, Attack),
        new(["skill_01", "skill", "act"], SkillSeconds, false, Skill),
        new(["hurt", "hurt_02"], HurtSeconds, false, Hurt),
        new(["die"], DieSeconds, false, Die),
        new(["stun"], 1, true, Stun),
        new(["born"], BornSeconds, false, Born),
    ];

    /// <summary>What a spirit does in the tea book when it is tapped.</summary>
    static readonly Motion[] Poses =
    [
        new(["1000101"], PoseSeconds, false, Bow),
        new(["1000102"], PoseSeconds, false, Cheer),
        new(["1000103"], PoseSeconds, false, LookRound),
        new(["1000104"], PoseSeconds, false, Dance),
        new(["1000105"], SkillSeconds, false, Skill),
    ];

    /// <summary>
    /// A unit without a node _weaponRight goes without the tea book's clips.
    /// </summary>
    public static IEnumerable<Motion> Of(Puppet unit) => unit.Poses.ContainsKey("_weaponRight") ? All.Concat(Poses) : All;

    /// <summary>The length of a clip as battles count it, 30 frames a second.</summary>
    public static int FramesOf(string clip) => (int)MathF.Round(All.First(motion => motion.Names.Contains(clip)).Seconds * 30);

    /// <summary>How units run, by the names that recipes use.</summary>
    public static readonly Dictionary<string, Action<Puppet, float>> Gaits = new()
    {
        { "hop", Hop },
        { "inch", Inch },
        { "trot", Trot },
        { "wobble", Wobble },
        { "flutter", Flutter },
        { "sneak", Sneak },
        { "heavy", Heavy },
    };

    /// <summary>Two breaths, a blink, and the lid lets off steam.</summary>
    static void Stand(Puppet unit, float t)
    {
        // Two turns in 3.2 s, while the sway below makes one. Another clip length has to keep both
        // numbers whole, or the loop jumps.
        var breath = Wave(t / 1.6f);
        // 0.15 of a turn is 0.24 s, by which head and hands trail the body.
        var later = Wave(t / 1.6f - 0.15f);
        unit.Body.Squash(1 + 0.04f * breath);
        unit.Body.Turn.Z = 3 * Wave(t / 3.2f);
        unit["head"].At.Y = 0.03f * later;
        unit["handL"].At.Y = unit["handR"].At.Y = 0.07f * later;
        // Arc is zero outside its window, so the two lifts can be added: one from 2.22 to 2.48 s,
        // a smaller one from 2.50 to 2.66 s.
        unit["lid"].At.Y = 0.20f * Arc((t - 2.22f) / 0.26f) + 0.07f * Arc((t - 2.50f) / 0.16f);
        unit.OpenEyes(Way(t, (1.30f, 1), (1.36f, 0.2f), (1.42f, 0.2f), (1.50f, 1)));

        if (unit.Gait == "flutter")
        {
            unit.Body.At.Y = 0.10f * breath;
            // Five beats a second make 16 in the clip, a whole number again.
            Flap(unit, t * 5);
        }
    }

    /// <summary>
    /// A gait that is not in the table throws.
    /// </summary>
    static void Run(Puppet unit, float t) => Gaits[unit.Gait](unit, t / StepSeconds);

    static void Hop(Puppet unit, float step)
    {
        unit.Body.At.Y = 0.30f * Arc(step);
        // 0.88 on the ground and 1.08 at the top of the hop, back at 0.88 when the loop closes.
        unit.Body.Squash(0.88f + 0.20f * Arc(step));
        unit.Body.Turn.Z = 7 * Wave(step);
        unit["head"].At.Y = 0.05f * Arc(step);
    }

    static void Inch(Puppet unit, float step)
    {
        // The quarter turn makes this a negative cosine: -1 at step 0, 1 at step 0.5. There
        // shortened goes from 1 to 0, so head and tail are raised most when the body is shortest
        // along z.
        var stretch = -Wave(step + 0.25f);
        var shortened = (1 - stretch) / 2;
        unit.Body.Scale = new Vector3(1, 1 - 0.14f * stretch, 1 + 0.14f * stretch);
        unit["head"].At.Y = 0.16f * shortened;
        unit["tail"].At = new Vector3(0, 0.06f, 0.12f) * shortened;
    }

    static void Trot(Puppet unit, float step)
    {
        unit.Body.At.Y = 0.16f * Arc(step);
        unit.Body.Turn.Z = 8 * Wave(step);
    }

    static void Wobble(Puppet unit, float step)
    {
        unit.Body.Squash(1 + 0.15f * Wave(step));
        // The tip follows the body a quarter of a step late.
        unit["tip"].Turn.X = 16 * Wave(step - 0.25f);
    }

    static void Flutter(Puppet unit, float step)
    {
        unit.Body.At.Y = 0.14f * Wave(step);
        // Three whole beats a step, so the wings meet their start when the loop closes.
        Flap(unit, step * 3);
    }

    static void Sneak(Puppet unit, float step)
    {
        unit.Body.Turn = new Vector3(9, 0, 6 * Wave(step));
        unit["sack"].Turn.Z = -8 * Wave(step);
    }

    static void Heavy(Puppet unit, float step)
    {
        unit.Body.Squash(1 + 0.05f * Wave(step * 2));
        unit.Body.Turn.Z = 6 * Wave(step);
    }

    static void Flap(Puppet unit, float beat)
    {
        // Opposite signs about the same axis make the wings mirror each other and beat together.
        unit["wingR"].Turn.Z = 42 * Wave(beat);
        unit["wingL"].Turn.Z = -42 * Wave(beat);
    }

    /// <summary>Crouches, throws itself up and forward, and the lid pops.</summary>
    static void Attack(Puppet unit, float t)
    {
        // Key times are shares of the clip, so 0.28 means 0.14 s. Each curve comes back to its
        // rest value by 1, and a new key must not change that, or the unit snaps when the clip
        // ends.
        var at = t / AttackSeconds;
        var pop = Way(at, (0.28f, 0), (0.46f, 1), (0.8f, 0));
        unit.Body.Squash(Way(at, (0, 1), (0.26f, 0.78f), (0.42f, 1.24f), (0.7f, 0.93f), (1, 1)));
        unit.Body.Turn.X = Way(at, (0, 0), (0.28f, -12), (0.44f, 9), (1, 0));
        unit.Body.At.Y = Way(at, (0.28f, 0), (0.44f, 0.22f), (0.62f, 0));
        unit.Body.At.Z = Way(at, (0, 0), (0.28f, -0.14f), (0.44f, 0.20f), (1, 0));
        unit.OpenEyes(Way(at, (0, 1), (0.28f, 0.45f), (0.42f, 1.15f), (1, 1)));
        unit["lid"].At.Y = 0.62f * pop;
        unit["lid"].Turn.X = -34 * pop;
        unit["bits"].At.Y = 0.35f * pop;
        unit["handR"].At.Y = Way(at, (0, 0), (0.28f, 0.3f), (0.44f, 0.1f), (1, 0));
        unit["handR"].At.Z = Way(at, (0, 0), (0.28f, -0.3f), (0.44f, 0.5f), (1, 0));
    }

    /// <summary>Leaps, turns once round itself and lands hard.</summary>
    static void Skill(Puppet unit, float t)
    {
        var at = t / SkillSeconds;
        var leap = Way(at, (0.22f, 0), (0.45f, 1), (0.70f, 0));
        unit.Body.Squash(Way(at, (0, 1), (0.2f, 0.74f), (0.32f, 1.18f), (0.68f, 1.1f), (0.74f, 0.76f), (1, 1)));
        unit.Body.At.Y = leap;
        // Stays at 360 rather than going back to 0, which would unwind the turn. It is complete at
        // 0.68, just before the leap ends at 0.70.
        unit.Body.Turn.Y = Way(at, (0.2f, 0), (0.68f, 360));
        unit.OpenEyes(Way(at, (0, 1), (0.2f, 0.3f), (0.3f, 1.2f), (0.7f, 1.2f), (0.76f, 0.3f), (1, 1)));
        unit["lid"].At.Y = unit["bits"].At.Y = 0.6f * leap;
        unit["handR"].At = new Vector3(0.25f, 0.5f, 0) * leap;
        unit["handL"].At = new Vector3(-0.25f, 0.5f, 0) * leap;
    }

    static void Hurt(Puppet unit, float t)
    {
        var at = t / HurtSeconds;
        // Two swings to and fro that die away: at a share of 0.125 the shift is 0.0875, and the
        // last factor brings it to zero at the end.
        unit.Body.At.X = 0.10f * Wave(at * 2) * (1 - at);
        unit.Body.Squash(Way(at, (0, 1), (0.25f, 0.82f), (0.6f, 1.08f), (1, 1)));
        unit.Body.Turn.X = Way(at, (0, 0), (0.25f, -12), (1, 0));
        // There is no key of 1 at the start, so the eyes are squeezed from the first picture on.
        unit.OpenEyes(Way(at, (0, 0.25f), (0.6f, 0.25f), (1, 1)));
    }

    /// <summary>Jumps up in surprise, lands as a pancake and is gone.</summary>
    static void Die(Puppet unit, float t)
    {
        var at = t / DieSeconds;
        // Full size until 0.64 s. Multiplied into width and height, it ends the clip at a scale of
        // 0.0122, 0.0028, 0.0122 and not at rest.
        var size = Way(at, (0.8f, 1), (1, Nothing));
        var width = Way(at, (0.32f, 1), (0.56f, 1.34f), (0.66f, 1.22f));
        var height = Way(at, (0, 1), (0.12f, 0.72f), (0.24f, 1.18f), (0.56f, 0.24f), (0.66f, 0.34f), (0.76f, 0.28f));
        unit.Body.At.Y = Way(at, (0.12f, 0), (0.32f, 0.75f), (0.52f, 0));
        unit.Body.Turn.Y = Way(at, (0.12f, 0), (0.52f, 360));
        unit.Body.Scale = new Vector3(width, height, width) * size;
        unit.OpenEyes(Way(at, (0, 1), (0.1f, 0.22f)));
    }

    static void Stun(Puppet unit, float t)
    {
        unit.Body.Squash(0.96f);
        // A quarter turn apart, the tilts about x and z add up to a circle, so the body reels
        // round instead of rocking.
        unit.Body.Turn = new Vector3(7 * Wave(t + 0.25f), 0, 7 * Wave(t));
        unit.OpenEyes(0.5f);
    }

    /// <summary>
    /// Grows past its size to 1.18 at 0.24 s, dips to 0.94 at 0.32 s and settles at 1.
    /// </summary>
    static void Born(Puppet unit, float t) =>
        unit.Body.Scale = Vector3.One * Way(t / BornSeconds, (0, Nothing), (0.6f, 1.18f), (0.8f, 0.94f), (1, 1));

    static void Bow(Puppet unit, float t)
    {
        // One value drives body, head, hands and eyes, so they stay in step; it holds 1 from 0.48
        // to 0.96 s.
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
        // The remainder starts the arc again after 0.8 s. As up also scales the squash, that runs
        // between 0.92 and 1.08 in the middle but is 1 at both ends of the clip.
        var (jump, up) = (Arc(t * 2 / PoseSeconds % 1), Way(t / PoseSeconds, (0, 0), (0.15f, 1), (0.85f, 1), (1, 0)));
        unit.Body.At.Y = 0.45f * jump;
        unit.Body.Squash(1 + up * (0.16f * jump - 0.08f));
        unit["handR"].At.Y = unit["handL"].At.Y = 0.7f * up;
    }

    static void LookRound(Puppet unit, float t)
    {
        // The sign chooses the side: above zero the right hand goes up, below zero the left.
        var way = Way(t / PoseSeconds, (0, 0), (0.2f, 1), (0.4f, 1), (0.6f, -1), (0.8f, -1), (1, 0));
        unit["head"].Turn.Y = 40 * way;
        unit.Body.Turn.Y = 14 * way;
        unit["handR"].At.Y = MathF.Max(0, way) * 0.5f;
        unit["handL"].At.Y = MathF.Max(0, -way) * 0.5f;
    }

    static void Dance(Puppet unit, float t)
    {
        // Two swings in the clip. The height takes the swing without its sign, so the body rises
        // on either side, four times in all, while the head tilts against it.
        var swing = Wave(t * 2 / PoseSeconds);
        unit.Body.Turn.Z = 12 * swing;
        unit.Body.At = new Vector3(-0.2f * swing, 0.12f * MathF.Abs(swing), 0);
        unit["head"].Turn.Z = -10 * swing;
        unit["handR"].At.Y = 0.35f * (1 - MathF.Cos(4 * MathF.PI * t / PoseSeconds)) * (swing > 0 ? 1 : 0.3f);
        unit["handL"].At.Y = 0.35f * (1 - MathF.Cos(4 * MathF.PI * t / PoseSeconds)) * (swing > 0 ? 0.3f : 1);
    }

    /// <summary>Between its keys a value goes smoothly, outside them it stays.</summary>
    static float Way(float at, params ReadOnlySpan<(float At, float Value)> keys)
    {
        // Needs at least one key, with times ascending. The loop finds the first key later than
        // at, so the division below cannot be by zero, even with two keys at one time.
        var next = 0;
        while (next < keys.Length && keys[next].At <= at)
            next++;
        if (next == 0)
            return keys[0].Value;
        if (next == keys.Length)
            return keys[^1].Value;

        var (from, to) = (keys[next - 1], keys[next]);
        // The curve is flat at both keys, so a value comes to rest at each. Between (0.28, 0) and
        // (0.46, 1), 0.325 gives t = 0.25 and a value of about 0.156; halfway, at 0.37, it is 0.5.
        var t = (at - from.At) / (to.At - from.At);
        return from.Value + (to.Value - from.Value) * t * t * (3 - 2 * t);
    }

    /// <summary>One swing up and down in each whole number.</summary>
    static float Wave(float turns) => MathF.Sin(2 * MathF.PI * turns);

    /// <summary>A throw from 0 to 1; on the ground outside it.</summary>
    static float Arc(float share) => share is > 0 and < 1 ? MathF.Sin(MathF.PI * share) : 0;
}
