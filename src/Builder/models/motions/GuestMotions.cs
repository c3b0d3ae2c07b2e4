using static Builder.Ways;

namespace Builder;

/// <summary>How guests of the night watch fall.</summary>
static class GuestMotions
{
    const string King = "2006";

    static readonly Motion[] Small = [new(["die"], 0.45f, false, Fall)];
    static readonly Motion[] Great = [new(["die"], 0.65f, false, Burst)];

    public static Motion[] Of(string guest) => guest == King ? Great : Small;

    /// <summary>Is flung up, whirls and shrinks into the smoke that takes his place.</summary>
    static void Fall(Puppet unit, float t)
    {
        unit.Body.Squash(Way(t, (0, 1), (0.05f, 0.60f), (0.14f, 1.30f), (0.28f, 1)));
        unit.Body.Scale *= Way(t, (0.27f, 1), (0.40f, Nothing));
        unit.Body.At.Y = Way(t, (0.05f, 0), (0.30f, 1.3f));
        unit.Body.Turn.Y = Way(t, (0.05f, 0), (0.40f, 540));
        unit.OpenEyes(Way(t, (0, 1), (0.08f, 0.22f)));
    }

    /// <summary>Swells, totters in alarm and bursts.</summary>
    static void Burst(Puppet unit, float t)
    {
        unit.Body.Squash(Way(t, (0, 1), (0.06f, 0.72f), (0.16f, 1.08f), (0.26f, 0.94f), (0.36f, 1.05f), (0.46f, 0.97f), (0.56f, 1.1f)));
        unit.Body.Scale *= Way(t, (0.08f, 1), (0.56f, 1.28f)) * Way(t, (0.56f, 1), (0.62f, Nothing));
        unit.Body.Turn.Z = Way(t, (0.08f, 3), (0.56f, 10)) * Wave(t * 7);
        unit.OpenEyes(Way(t, (0, 1), (0.08f, 0.3f), (0.28f, 0.3f), (0.36f, 1.35f)));
    }
}
