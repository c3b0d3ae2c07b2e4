using static Builder.Ways;

namespace Builder;

/// <summary>How the helpers of the night watch throw and show their tricks. A shot leaves as its clip begins.</summary>
static class HelperMotions
{
    const float AttackSeconds = 0.5f;
    const float TrickSeconds = 0.9f;

    public static Motion[] Of(string helper) => helper switch
    {
        "1002" => [Attack((unit, at) => Throw(unit, at, 1.35f)), Trick(Burst)],
        "1003" => [Attack(Whip), Trick(Leap)],
        "1004" => [Attack(ThrowLid), Trick(Burst)],
        "1005" => [Attack(Shine), Trick(Burst)],
        _ => [Attack((unit, at) => Throw(unit, at, 1)), Trick(Burst)],
    };

    // These poses go by the share of the clip.
    static Motion Attack(Action<Puppet, float> pose) => new(["attack_01", "attack"], AttackSeconds, false, (unit, t) => pose(unit, t / AttackSeconds));
    static Motion Trick(Action<Puppet, float> pose) => new(["skill_01", "skill"], TrickSeconds, false, (unit, t) => pose(unit, t / TrickSeconds));

    /// <summary>Shoots up at once, and the lid or the coals with it.</summary>
    static void Throw(Puppet unit, float at, float force)
    {
        Recoil(unit, at, force);
        var pop = Way(at, (0.07f, 0), (0.2f, 1), (0.5f, 0), (0.58f, 0.2f), (0.68f, 0));
        unit["lid"].At.Y = 0.75f * pop;
        unit["bits"].At.Y = 0.5f * pop;
        unit["lid"].Turn.X = unit["bits"].Turn.X = -34 * pop;
    }

    /// <summary>The lid is what flies. Another one drops from above.</summary>
    static void ThrowLid(Puppet unit, float at)
    {
        const float Thrown = 0.1f, Dropped = 0.66f;

        Recoil(unit, at, 0.8f);
        if (at is > Thrown and < Dropped)
            unit["lid"].Scale *= Nothing;
        if (at >= Dropped)
            unit["lid"].At.Y = Way(at, (Dropped, 1.3f), (0.86f, 0), (0.92f, 0.14f), (1, 0));
    }

    static void Recoil(Puppet unit, float at, float force)
    {
        unit.Body.Squash(1 + force * Way(at, (0, 0), (0.07f, -0.20f), (0.18f, 0.26f), (0.38f, -0.17f), (0.6f, 0.07f), (0.82f, -0.02f), (1, 0)));
        unit.Body.Turn.X = force * Way(at, (0, 0), (0.07f, -8), (0.18f, 10), (0.38f, -10), (0.65f, 2), (1, 0));
        unit.Body.At.Z = force * Way(at, (0, 0), (0.07f, -0.05f), (0.18f, 0.14f), (0.38f, -0.20f), (0.65f, 0.03f), (1, 0));
        unit.Body.At.Y = Way(at, (0.07f, 0), (0.19f, 0.20f), (0.34f, 0));
        unit.OpenEyes(Way(at, (0, 1), (0.07f, 0.4f), (0.18f, 1.2f), (0.36f, 0.4f), (0.55f, 0.4f), (0.75f, 1)));
    }

    /// <summary>Swings to one side and back, the head after the body.</summary>
    static void Whip(Puppet unit, float at)
    {
        static float Roll(float at) => Way(at, (0, 0), (0.08f, -14), (0.32f, 11), (0.6f, -4), (1, 0));

        unit.Body.Squash(Way(at, (0, 1), (0.08f, 1.16f), (0.32f, 0.88f), (0.6f, 1.05f), (1, 1)));
        unit.Body.Turn.Z = Roll(at);
        unit["head"].Turn.Z = 1.33f * Roll(at - 0.1f) - Roll(at);
        unit["handR"].At.Y = Way(at, (0, 0), (0.08f, 0.55f), (0.4f, 0));
        unit["handR"].At.Z = Way(at, (0, 0), (0.08f, 0.5f), (0.4f, 0));
    }

    /// <summary>Draws a breath and lets its light out, with closed eyes.</summary>
    static void Shine(Puppet unit, float at)
    {
        unit.Body.Squash(Way(at, (0, 1), (0.25f, 0.93f), (0.55f, 1.07f), (1, 1)));
        unit["head"].Scale *= Way(at, (0.2f, 1), (0.5f, 1.12f), (1, 1));
        unit.OpenEyes(Way(at, (0.1f, 1), (0.2f, 0.15f), (0.55f, 0.15f), (0.7f, 1)));
    }

    /// <summary>Holds its breath while all around is dark, and bursts out when the light is back.</summary>
    static void Burst(Puppet unit, float at)
    {
        var pop = Way(at, (0.32f, 0), (0.40f, 1), (0.61f, 0));
        unit.Body.Squash(Way(at, (0, 1), (0.14f, 0.74f), (0.30f, 0.64f), (0.38f, 1.42f), (0.55f, 0.78f), (0.67f, 1.08f), (1, 1)));
        unit.Body.At.X = at < 0.35f ? 0.07f * Wave(9 * at) : 0;
        unit.Body.At.Y = Way(at, (0.32f, 0), (0.41f, 0.75f), (0.53f, 0));
        unit.Body.Turn.X = Way(at, (0, 0), (0.14f, -10), (0.30f, -14), (0.38f, 14), (0.57f, -6), (1, 0));
        unit.OpenEyes(Way(at, (0, 1), (0.08f, 0.22f), (0.30f, 0.22f), (0.35f, 1.25f), (0.51f, 1.25f), (0.57f, 0.4f), (0.7f, 1)));
        unit["lid"].At.Y = unit["bits"].At.Y = 1.1f * pop;
        unit["lid"].Turn.X = unit["bits"].Turn.X = -40 * pop;
    }

    /// <summary>Up at once, two turns round itself, and down as the foam bites.</summary>
    static void Leap(Puppet unit, float at)
    {
        unit.Body.Squash(Way(at, (0, 1), (0.06f, 1.25f), (0.32f, 1.15f), (0.40f, 0.66f), (0.56f, 1.10f), (1, 1)));
        unit.Body.At.Y = Way(at, (0, 0), (0.15f, 0.9f), (0.24f, 0.9f), (0.36f, 0));
        unit.Body.Turn.Y = Way(at, (0, 0), (0.36f, 720));
    }
}
