namespace Motor;

/// <summary>Makes a drawn letter bolder by drawing its strokes out to the right and upwards, by so many pixels.</summary>
internal readonly record struct GlyphWeight(Vector2 Reach)
{
    public static GlyphWeight Bold(float pixels) => new(new Vector2(pixels / 22, pixels / 50));

    public void Apply(Span<byte> pixels, int width, int height, int stride)
    {
        if (Reach.X > 0)
        {
            for (var y = 0; y < height; y++)
                Smear(pixels[(y * stride)..], width, 1, Reach.X);
        }

        if (Reach.Y > 0)
        {
            for (var x = 0; x < width; x++)
                Smear(pixels[x..], height, stride, Reach.Y);
        }
    }

    // Each pixel becomes the strongest of those that reach it; the farthest one does so only in part. Walked backwards, so they are still unchanged.
    static void Smear(Span<byte> pixels, int count, int step, float reach)
    {
        var whole = (int)reach;
        var rest = reach - whole;
        for (var i = count - 1; i >= 0; i--)
        {
            var strongest = pixels[i * step];
            for (var back = 1; back <= whole && back <= i; back++)
                strongest = Math.Max(strongest, pixels[(i - back) * step]);
            if (i > whole)
                strongest = Math.Max(strongest, (byte)(pixels[(i - whole - 1) * step] * rest));
            pixels[i * step] = strongest;
        }
    }
}
