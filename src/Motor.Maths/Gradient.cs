/*
 * Keeps colour stops sorted by position as they are added, so that a lookup only has to blend the
 * two neighbours of a point.
 */
namespace Motor.Maths;

/// <summary>Colours along a way from 0 to 1; white while it has none.</summary>
public sealed class Gradient
{
    readonly List<(float At, Color Color)> stops = [];

    public void Add(float at, Color color)
    {
        var index = stops.Count;
        while (index > 0 && stops[index - 1].At > at)
            index--;
        stops.Insert(index, (at, color));
    }

    public Color At(float t)
    {
        if (stops.Count == 0)
            return Color.White;

        var next = 0;
        while (next < stops.Count && stops[next].At <= t)
            next++;
        if (next == 0)
            return stops[0].Color;
        if (next == stops.Count)
            return stops[^1].Color;

        // Here from.At <= t < to.At, so the divisor is above 0; stops at 0.2 and 0.6 give a share
        // of 0.25 for 0.3.
        var (from, to) = (stops[next - 1], stops[next]);
        return Color.Lerp(from.Color, to.Color, (t - from.At) / (to.At - from.At));
    }
}
