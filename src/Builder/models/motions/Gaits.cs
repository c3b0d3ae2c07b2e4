using System.Numerics;
using static Builder.Ways;

namespace Builder;

/// <summary>How units run, by the names that recipes use. Each poses the unit for a share of its step.</summary>
static class Gaits
{
    public static readonly Dictionary<string, Action<Puppet, float>> All = new()
    {
        { "hop", Hop },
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
        unit["tip"].Turn.X = 16 * Wave(step - 0.25f);
    }

    static void Flutter(Puppet unit, float step)
    {
        unit.Body.At.Y = 0.14f * Wave(step);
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

    public static void Flap(Puppet unit, float beat)
    {
        unit["wingR"].Turn.Z = 42 * Wave(beat);
        unit["wingL"].Turn.Z = -42 * Wave(beat);
    }
}
