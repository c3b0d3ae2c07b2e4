/*
 * Leads a value along a curve through given points. The constructor measures the curve in short
 * straight steps; Write looks up which step a share of the total length falls into, and At turns
 * that step into a position. Begin does nothing, so the points stay as given even for a relative
 * tween.
 */
namespace Motor;

/// <summary>A smooth way through points, at an even pace however unevenly they lie.</summary>
internal sealed class PathWay : Way
{
    const int StepsPerPart = 10;

    readonly Vector3[] points;
    readonly Action<Vector3> set;
    readonly float[] lengths;                // of the way up to each step

    public PathWay(ReadOnlySpan<Vector3> points, Action<Vector3> set)
    {
        if (points.Length == 0)
            throw new ArgumentException("A path needs at least one point.");

        this.points = points.ToArray();
        this.set = set;
        // Three points give 2 * 10 + 1 = 21 entries, the first being 0.
        lengths = new float[(points.Length - 1) * StepsPerPart + 1];
        for (var i = 1; i < lengths.Length; i++)
            lengths[i] = lengths[i - 1] + Vector3.Distance(At(i - 1), At(i));
    }

    public override void Begin(bool relative) { }

    public override void Write(float share)
    {
        // An easing that leads beyond the goal is held at the last point.
        var way = Numbers.Clamp01(share) * lengths[^1];
        var step = 1;
        while (step < lengths.Length - 1 && lengths[step] < way)
            step++;
        // Reached with a single point, where lengths has one entry and there is no step to divide.
        if (step >= lengths.Length)
        {
            set(points[0]);
            return;
        }

        var part = Numbers.Unlerp(lengths[step - 1], lengths[step], way);
        set(At(step - 1 + part));
    }

    Vector3 At(float step)
    {
        var place = step / StepsPerPart;
        // The very end stays in the last part: with three points, step 20 gives place 2, part 1
        // and t = 1, which is the last point.
        var part = Math.Clamp((int)place, 0, Math.Max(0, points.Length - 2));
        var t = place - part;
        Vector3 Point(int index) => points[Math.Clamp(index, 0, points.Length - 1)];
        var (a, b, c, d) = (Point(part - 1), Point(part), Point(part + 1), Point(part + 2));
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }
}
