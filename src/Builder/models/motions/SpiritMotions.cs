using static Builder.Ways;

namespace Builder;

/// <summary>How the spirits of the tea contest fight in their own way.</summary>
static class SpiritMotions
{
    const float JumpSeconds = 0.6f;

    public static readonly Motion[] All =
    [
        new(["cheer"], 2 * JumpSeconds, true, Cheer),
    ];

    /// <summary>Two jumps with both hands up, leaning one way and then the other.</summary>
    static void Cheer(Puppet unit, float t)
    {
        var (at, side) = t < JumpSeconds ? (t, 1) : (t - JumpSeconds, -1);
        var jump = Arc((at - 0.12f) / 0.36f);
        unit.Body.Squash(Way(at, (0, 1), (0.10f, 0.74f), (0.20f, 1.2f), (0.42f, 1.08f), (0.50f, 0.78f), (0.60f, 1)));
        unit.Body.At.Y = jump;
        unit.Body.Turn.Z = 10 * side * jump;
        unit["handR"].At.Y = unit["handL"].At.Y = 1.05f * jump;
        unit.OpenEyes(1 - 0.75f * jump);
    }
}
