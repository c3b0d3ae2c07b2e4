using StbTrueTypeSharp;

namespace Motor;

/// <summary>Makes a letter bold by moving its outline outwards.</summary>
internal static class FontWeight
{
    // Shares of the letter's size. Lines across grow less, because Chinese characters have many of them.
    static readonly Vector2 Growth = new(0.024f, 0.013f);

    static readonly List<Vector2> outline = [];
    static readonly List<Vector2> moved = [];

    public static void Embolden(Span<StbTrueType.stbtt_vertex> points, float emsPerUnit)
    {
        // Outer contours run counter-clockwise in one kind of font files and clockwise in the other.
        var growth = Growth / emsPerUnit * (Area(points) > 0 ? 1 : -1);
        for (var start = 0; start < points.Length;)
        {
            var end = start + 1;
            while (end < points.Length && points[end].type != StbTrueType.STBTT_vmove)
                end++;

            var contour = points[start..end];
            Read(contour);
            Move(growth);
            Write(contour);
            start = end;
        }
    }

    static float Area(ReadOnlySpan<StbTrueType.stbtt_vertex> points)
    {
        var area = 0f;
        for (var i = 1; i < points.Length; i++)
            if (points[i].type != StbTrueType.STBTT_vmove)
                area += (float)points[i - 1].x * points[i].y - (float)points[i].x * points[i - 1].y;
        return area;
    }

    // Control points are moved like corners: together they carry the curve along.
    static void Read(ReadOnlySpan<StbTrueType.stbtt_vertex> contour)
    {
        outline.Clear();
        foreach (ref readonly var point in contour)
        {
            if (point.type is StbTrueType.STBTT_vcurve or StbTrueType.STBTT_vcubic)
                outline.Add(new Vector2(point.cx, point.cy));
            if (point.type == StbTrueType.STBTT_vcubic)
                outline.Add(new Vector2(point.cx1, point.cy1));
            outline.Add(new Vector2(point.x, point.y));
        }
    }

    static void Move(Vector2 growth)
    {
        moved.Clear();
        for (var i = 0; i < outline.Count; i++)
        {
            var before = Side(i, -1);
            var after = Side(i, 1);

            // Both sides of the corner move outwards equally; a sharp corner is not drawn out to a spike.
            var outwards = new Vector2(before.Y + after.Y, -before.X - after.X);
            moved.Add(outline[i] + outwards / Math.Max(0.5f, 1 + Vector2.Dot(before, after)) * growth);
        }
    }

    // The direction of the outline beside a point, passing over others in the same place.
    static Vector2 Side(int point, int step)
    {
        var count = outline.Count;
        for (var i = 1; i < count; i++)
        {
            var way = (outline[(point + i * step + count * i) % count] - outline[point]) * step;
            if (way != Vector2.Zero)
                return Vector2.Normalize(way);
        }

        return Vector2.Zero;
    }

    static void Write(Span<StbTrueType.stbtt_vertex> contour)
    {
        var i = 0;
        foreach (ref var point in contour)
        {
            if (point.type is StbTrueType.STBTT_vcurve or StbTrueType.STBTT_vcubic)
                (point.cx, point.cy) = Round(moved[i++]);
            if (point.type == StbTrueType.STBTT_vcubic)
                (point.cx1, point.cy1) = Round(moved[i++]);
            (point.x, point.y) = Round(moved[i++]);
        }
    }

    static (short X, short Y) Round(Vector2 point) => ((short)MathF.Round(point.X), (short)MathF.Round(point.Y));
}
