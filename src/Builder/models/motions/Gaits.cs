/*
 * Poses a running unit by the gait its recipe names. UnitModel hands that name to the puppet, or
 * Usual if the recipe has none; Motions.Run looks it up in All and passes the time divided by its
 * step length. The run clip loops, so a gait has to end a step in the pose it began with.
 */
using System.Numerics;
using static Builder.Ways;

namespace Builder;

/// <summary>How units run, by the names that recipes use. Each poses the unit for a share of its step.</summary>
static class Gaits
{
    public const string Usual = "hop";

    /// <summary>
    /// Run reads this by indexer, so a gait name without an entry throws. Motions.Stand also
    /// compares the name with "flutter".
    /// </summary>
    public static readonly Dictionary<string, Action<Puppet, float>> All = new()
    {
        { Usual, Hop },
        { "inch", Inch },
        { "trot", Trot },
        { "wobble", Wobble },
        { "flutter", Flutter },
        { "sneak", Sneak },
        { "heavy", Heavy },
    };

    static void Hop(Puppet unit, float step)
    {
        unit.Body.At.Y = 0.30f * Arc(step);
        unit.Body.Squash(0.88f + 0.20f * Arc(step));
        unit.Body.Turn.Z = 7 * Wave(step);
        unit["head"].At.Y = 0.05f * Arc(step);
    }

    static void Inch(Puppet unit, float step)
    {
        var stretch = -Wave(step + 0.25f);
        // Maps stretch from -1..1 to 1..0: at -1 the body is 1.14 high and 0.86 long, and head and
        // tail are lifted fully.
        var shortened = (1 - stretch) / 2;
        unit.Body.Scale = new Vector3(1, 1 - 0.14f * stretch, 1 + 0.14f * stretch);
        unit["head"].At.Y = 0.16f * shortened;
        unit["tail"].At = new Vector3(0, 0.06f, 0.12f) * shortened;
    }

    /// <summary>Two hops, from one side to the other.</summary>
    static void Trot(Puppet unit, float step)
    {
        // The absolute value makes a hop of each half of the wave, while the roll below keeps the
        // sign and so changes sides.
        var hop = MathF.Abs(Wave(step));
        unit.Body.At.Y = 0.17f * hop;
        unit.Body.Squash(0.93f + 0.12f * hop);
        unit.Body.Turn.Z = 11 * Wave(step);
        unit["head"].Turn.Z = -12 * Wave(step);
    }

    static void Wobble(Puppet unit, float step)
    {
        unit.Body.Squash(1 + 0.15f * Wave(step));
        unit["tip"].Turn.X = 16 * Wave(step - 0.25f);
    }

    static void Flutter(Puppet unit, float step)
    {
        unit.Body.At.Y = 0.14f * Wave(step);
        // A whole number of beats to a step brings the wings back to where they began when the
        // clip loops.
        Flap(unit, step * 3);
    }

    /// <summary>On tiptoe, with what it carries swinging behind.</summary>
    static void Sneak(Puppet unit, float step)
    {
        var hop = MathF.Abs(Wave(step));
        unit.Body.At.Y = 0.14f * hop;
        unit.Body.Squash(0.94f + 0.10f * hop);
        unit.Body.Turn = new Vector3(9, 0, 8 * Wave(step));
        unit["sack"].Turn.Z = -15 * Wave(step - 0.12f);
        unit["tail"].Turn.Y = 22 * Wave(step - 0.2f);
    }

    /// <summary>One stamp a step; the hands fly up after the blow.</summary>
    static void Heavy(Puppet unit, float step)
    {
        unit.Body.At.Y = Way(step, (0.10f, 0), (0.42f, 0.42f), (0.60f, 0));
        // Flattest at 0.66, just after the body comes down at 0.60; the first and last keys are
        // equal to close the loop.
        unit.Body.Squash(Way(step, (0, 0.92f), (0.25f, 1.06f), (0.56f, 1.08f), (0.66f, 0.80f), (0.82f, 1.03f), (1, 0.92f)));
        unit.Body.Turn.Z = Way(step, (0, 0), (0.40f, 9), (0.62f, -3), (0.80f, 0));
        unit["handR"].At.Y = unit["handL"].At.Y = Way(step, (0.60f, 0), (0.70f, 0.55f), (0.95f, 0));
    }

    public static void Flap(Puppet unit, float beat)
    {
        unit["wingR"].Turn.Z = 42 * Wave(beat);
        unit["wingL"].Turn.Z = -42 * Wave(beat);
    }
}
