using System.Numerics;
using static Builder.Ways;

namespace Builder;

/// <summary>A clip every unit has, as a formula: it poses the puppet for a moment in seconds.</summary>
sealed record Motion(string[] Names, float Seconds, bool Loop, Action<Puppet, float> Pose);

/// <summary>How units live, fight and fall: what they have in common, and who has clips of his own.</summary>
static class Motions
{
    public const float LeapSeconds = 0.9f;

    const float AttackSeconds = 0.5f;
    const float HurtSeconds = 0.25f;
    const float DieSeconds = 0.8f;
    const float BornSeconds = 0.4f;
    const float StepSeconds = 0.5f;

    static readonly Motion[] Common =
    [
        new(["stand"], 3.2f, true, Stand),
        new(["run"], StepSeconds, true, Run),
        new(["attack_01", "attack"], AttackSeconds, false, Attack),
        new(["skill_01", "skill"], LeapSeconds, false, Leap),
        new(["act"], LeapSeconds, false, Leap),
        new(["hurt", "hurt_02"], HurtSeconds, false, Hurt),
        new(["die"], DieSeconds, false, Die),
        new(["stun"], 1, true, Stun),
        new(["born"], BornSeconds, false, Born),
    ];

    /// <summary>A unit's own clips go before the common ones of the same name.</summary>
    public static IEnumerable<Motion> Of(Puppet unit)
    {
        var own = unit.Name[0] switch
        {
            '1' => HelperMotions.Of(unit.Name),
            '2' => GuestMotions.Of(unit.Name),
            _ => SpiritMotions.Of(unit.Name),
        };
        var all = own.Concat(Common.Where(motion => !own.Any(one => one.Names.Intersect(motion.Names).Any())));
        if (unit.Poses.ContainsKey("_weaponRight"))
            all = all.Concat(BookMotions.All);
        return all.OrderBy(motion => motion.Names[0] != "stand");       // a model that nobody tells anything plays its first clip
    }

    /// <summary>The length of a clip as battles count it, 30 frames a second.</summary>
    public static int FramesOf(string clip) => (int)MathF.Round(Common.First(motion => motion.Names.Contains(clip)).Seconds * 30);

    /// <summary>Two breaths, a blink, and the lid lets off steam.</summary>
    static void Stand(Puppet unit, float t)
    {
        var breath = Wave(t / 1.6f);
        var later = Wave(t / 1.6f - 0.15f);
        unit.Body.Squash(1 + 0.04f * breath);
        unit.Body.Turn.Z = 3 * Wave(t / 3.2f);
        unit["head"].At.Y = 0.03f * later;
        unit["handL"].At.Y = unit["handR"].At.Y = 0.07f * later;
        unit["lid"].At.Y = 0.20f * Arc((t - 2.22f) / 0.26f) + 0.07f * Arc((t - 2.50f) / 0.16f);
        unit.OpenEyes(Way(t, (1.30f, 1), (1.36f, 0.2f), (1.42f, 0.2f), (1.50f, 1)));

        if (unit.Gait == "flutter")
        {
            unit.Body.At.Y = 0.10f * breath;
            Gaits.Flap(unit, t * 5);
        }
    }

    static void Run(Puppet unit, float t) => Gaits.All[unit.Gait](unit, t / StepSeconds);

    /// <summary>Crouches, throws itself up and forward, and the lid pops.</summary>
    static void Attack(Puppet unit, float t)
    {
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
    public static void Leap(Puppet unit, float t)
    {
        var at = t / LeapSeconds;
        var leap = Way(at, (0.22f, 0), (0.45f, 1), (0.70f, 0));
        unit.Body.Squash(Way(at, (0, 1), (0.2f, 0.74f), (0.32f, 1.18f), (0.68f, 1.1f), (0.74f, 0.76f), (1, 1)));
        unit.Body.At.Y = leap;
        unit.Body.Turn.Y = Way(at, (0.2f, 0), (0.68f, 360));
        unit.OpenEyes(Way(at, (0, 1), (0.2f, 0.3f), (0.3f, 1.2f), (0.7f, 1.2f), (0.76f, 0.3f), (1, 1)));
        unit["lid"].At.Y = unit["bits"].At.Y = 0.6f * leap;
        unit["handR"].At = new Vector3(0.25f, 0.5f, 0) * leap;
        unit["handL"].At = new Vector3(-0.25f, 0.5f, 0) * leap;
    }

    static void Hurt(Puppet unit, float t)
    {
        var at = t / HurtSeconds;
        unit.Body.At.X = 0.10f * Wave(at * 2) * (1 - at);
        unit.Body.Squash(Way(at, (0, 1), (0.25f, 0.82f), (0.6f, 1.08f), (1, 1)));
        unit.Body.Turn.X = Way(at, (0, 0), (0.25f, -12), (1, 0));
        unit.OpenEyes(Way(at, (0, 0.25f), (0.6f, 0.25f), (1, 1)));
    }

    /// <summary>Jumps up in surprise, lands as a pancake and is gone.</summary>
    static void Die(Puppet unit, float t)
    {
        var at = t / DieSeconds;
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
        unit.Body.Turn = new Vector3(7 * Wave(t + 0.25f), 0, 7 * Wave(t));
        unit.OpenEyes(0.5f);
    }

    static void Born(Puppet unit, float t) =>
        unit.Body.Scale = Vector3.One * Way(t / BornSeconds, (0, Nothing), (0.6f, 1.18f), (0.8f, 0.94f), (1, 1));
}
