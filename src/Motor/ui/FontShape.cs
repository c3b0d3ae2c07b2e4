using static StbTrueTypeSharp.StbTrueType;

namespace Motor;

/// <summary>The outline of one letter. Its box is counted in sizes of the letter, from the pen on the baseline.</summary>
internal unsafe ref struct FontShape : IDisposable
{
    const float Slant = 0.2f;

    readonly stbtt_fontinfo info;
    readonly stbtt_vertex* points;
    readonly int count;
    readonly float emsPerUnit;

    public FontShape(stbtt_fontinfo info, int glyph, FontStyle style, float emsPerUnit)
    {
        stbtt_vertex* read;
        count = stbtt_GetGlyphShape(info, glyph, &read);
        points = read;
        (this.info, this.emsPerUnit) = (info, emsPerUnit);
        if (count == 0)
            return;

        if (style is FontStyle.Bold or FontStyle.BoldItalic)
            FontWeight.Embolden(new Span<stbtt_vertex>(points, count), emsPerUnit);
        if (style is FontStyle.Italic or FontStyle.BoldItalic)
            Lean();
        Measure();
    }

    public Vector2 Min { get; private set; } = new(float.MaxValue);
    public Vector2 Max { get; private set; } = new(float.MinValue);
    public readonly bool IsEmpty => count == 0;

    /// <summary>Draws the letter, so many pixels large, with the pen at the given distance from the lower left pixel. Rows go upwards.</summary>
    public readonly void Draw(Span<byte> pixels, int width, int height, int stride, float size, int penX, int penY)
    {
        fixed (byte* first = pixels)
        {
            var target = new stbtt__bitmap { w = width, h = height, stride = stride, pixels = first };
            var scale = size * emsPerUnit;
            stbtt_Rasterize(&target, 0.35f, points, count, scale, scale, 0, 0, -penX, -penY, 0, null, false);
        }
    }

    public readonly void Dispose() => stbtt_FreeShape(info, points);

    readonly void Lean()
    {
        foreach (ref var point in new Span<stbtt_vertex>(points, count))
        {
            point.x += (short)(point.y * Slant);
            point.cx += (short)(point.cy * Slant);
            point.cx1 += (short)(point.cy1 * Slant);
        }
    }

    void Measure()
    {
        foreach (ref readonly var point in new Span<stbtt_vertex>(points, count))
        {
            Include(point.x, point.y);

            // A curve stays within its control points.
            if (point.type is STBTT_vcurve or STBTT_vcubic)
                Include(point.cx, point.cy);
            if (point.type == STBTT_vcubic)
                Include(point.cx1, point.cy1);
        }
    }

    void Include(int x, int y)
    {
        var point = new Vector2(x, y) * emsPerUnit;
        Min = Vector2.Min(Min, point);
        Max = Vector2.Max(Max, point);
    }
}
