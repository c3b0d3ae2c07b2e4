/*
 * Works out how far a place lies from a slightly uneven oval and paints it as lawn, rim or water.
 * Outside is the measure that Over, Distance and the shading build on; it and Angle take places
 * relative to the middle. Over uses Rim from the water's edge to RimWidth, and Water inside, which
 * lays moon and leaves over the depth colour.
 */
namespace Builder;

/// <summary>Still water in a ring of stones, with the moon in it.</summary>
sealed record Pond(float[] At, float[] Size)
{
    const float RimWidth = 0.5f;
    /// <summary>
    /// Has to be a whole number, or the ring would not close.
    /// </summary>
    const int RimStones = 29;

    static readonly Vector3 Joint = Tone.Of("#2B4048"), StoneDark = Tone.Of("#5C7280"), StoneLight = Tone.Of("#8698A2");
    static readonly Vector3 Shallow = Tone.Of("#3F8A9E"), Deep = Tone.Of("#1B4A66"), Moon = Tone.Of("#F6F2DC");
    static readonly Vector3 Leaf = Tone.Of("#357F62"), LeafEdge = Tone.Of("#5FA57C");

    // From the middle: place, radius, and where the notch points.
    static readonly (Vector2 At, float Radius, float Notch)[] Pads =
    [
        (new(-1.95f, 0.85f), 0.42f, 0.6f), (new(-1.20f, 1.22f), 0.30f, 4.0f), (new(-1.62f, -0.92f), 0.34f, 2.2f),
        (new(1.72f, -0.98f), 0.38f, 1.2f), (new(2.30f, -0.55f), 0.24f, 5.2f),
    ];

    public Vector3 Over(Vector3 lawn, Vector2 at)
    {
        var from = at - Land.Point(At);
        var outside = Outside(from);
        return outside >= RimWidth ? lawn : outside > 0 ? Rim(lawn, from, outside) : Water(from, -outside);
    }

    /// <summary>How far a place lies from the water; negative in it.</summary>
    public float Distance(Vector2 at) => Outside(at - Land.Point(At));

    /// <summary>
    /// Measures along the ray from the middle, not the shortest way. Size holds half the width and
    /// half the depth: with Size (3, 2) and an even border, the place (6, 0) has reach 2 and lies 6
    /// * (1 - 1/2) = 3 outside.
    /// </summary>
    float Outside(Vector2 from)
    {
        var angle = Angle(from);
        // Whole multiples of the angle make the border meet itself where the angle jumps from pi
        // to -pi.
        var border = 1 + 0.03f * MathF.Sin(2 * angle + 2.4f) + 0.025f * MathF.Sin(3 * angle + 3.6f);
        var reach = (from / Land.Point(Size)).Length();
        // In the very middle reach is 0 and would divide by zero, so the depth there is given
        // directly.
        return reach < 0.01f ? -Size[1] : from.Length() * (1 - border / reach);
    }

    float Angle(Vector2 from) => MathF.Atan2(from.Y / Size[1], from.X / Size[0]);

    Vector3 Rim(Vector3 lawn, Vector2 from, float outside)
    {
        // Adding 1 keeps the value positive, from 14.5 to 43.5. Both ends fall in the middle of
        // stone 14, so no seam shows.
        var turn = (Angle(from) / MathF.Tau + 1) * RimStones;
        var stone = (int)turn % RimStones;
        // 0 in the middle of a stone, 1 at the joint to the next.
        var across = MathF.Abs(turn - MathF.Floor(turn) - 0.5f) * 2;
        var color = Tone.Mix(StoneDark, StoneLight, Noise.Cell(stone, 0, 30)) * (1.12f - 0.3f * outside / RimWidth);
        color = Tone.Mix(color, Joint, MathF.Max(Tone.Step(0.84f, 0.95f, across), Tone.Step(0.08f, 0.02f, outside)));
        // Fades into the lawn over the last 0.05, where Over changes to plain lawn.
        return Tone.Mix(color, lawn, Tone.Step(RimWidth - 0.05f, RimWidth, outside));
    }

    Vector3 Water(Vector2 from, float inside)
    {
        var water = Tone.Mix(Shallow, Deep, Tone.Step(0, 0.8f, inside));
        // Darkens the water by up to half within 0.5 of the rim, on the far side only.
        water *= 1 - 0.5f * Tone.Step(0.5f, 0, inside) * Tone.Step(-0.2f, 0.8f, MathF.Sin(Angle(from)));

        var moon = from - new Vector2(0.7f, 0.3f);
        var ripple = MathF.Max(Band(moon.Y + 0.20f), Band(moon.Y + 0.41f));
        water += new Vector3(0.16f, 0.20f, 0.20f) * MathF.Exp(-moon.LengthSquared() / 1.1f);
        water = Tone.Mix(water, Moon, Tone.Step(0.66f, 0.62f, moon.Length()) * (1 - 0.45f * ripple));

        // Leaves come after the moon, so they cover it. Their places are in world units and do not
        // grow with Size.
        foreach (var (at, radius, notch) in Pads)
            water = Pad(water, from - at, radius, notch);
        return water;
    }

    static float Band(float y) => Tone.Step(0.035f, 0.015f, MathF.Abs(y));

    static Vector3 Pad(Vector3 water, Vector2 from, float radius, float notch)
    {
        var distance = from.Length();
        // The leaf's shade ends at 1.3 radii, so nothing changes beyond.
        if (distance > radius * 1.3f)
            return water;

        // The remainder wraps the difference to the short way round: -1.08 against a notch at 5.2
        // gives almost 0, not 6.28.
        var turned = MathF.Abs(MathF.IEEERemainder(MathF.Atan2(from.Y, from.X) - notch, MathF.Tau));
        // The second step cuts out the notch; the term with 0.1 narrows its angle toward the
        // middle.
        var leaf = Tone.Step(radius, radius - 0.04f, distance) * Tone.Step(0.22f, 0.30f, turned + 0.1f * (1 - distance / radius));
        var shade = water * (1 - 0.35f * Tone.Step(radius * 1.3f, radius * 0.9f, distance));
        return Tone.Mix(shade, Tone.Mix(Leaf, LeafEdge, Tone.Step(radius * 0.65f, radius * 0.9f, distance)), leaf);
    }
}
