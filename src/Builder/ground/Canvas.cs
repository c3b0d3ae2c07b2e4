/*
 * Keeps a picture as one array of tones, row by row from the upper border down, and converts
 * between pixels and world places. Paint goes over the whole picture, Stroke and Around over a
 * part, each working on what earlier calls left, so their order matters. Finish turns the tones
 * into bytes at the end.
 */
namespace Builder;

/// <summary>A picture of the ground while it is painted, addressed by places in the world.</summary>
sealed class Canvas(float left, float below, float right, float above)
{
    const int Scale = 44;       // pixels a unit

    readonly Vector3[] mTones = new Vector3[Width(left, right) * Width(below, above)];
    readonly int mWidth = Width(left, right);

    static int Width(float from, float to) => (int)MathF.Round((to - from) * Scale);

    int Height => mTones.Length / mWidth;

    /// <summary>
    /// The middle of a pixel, hence the half. Rows count downward while world Y grows upward.
    /// </summary>
    Vector2 Place(int x, int y) => new(left + (x + 0.5f) / Scale, above - (y + 0.5f) / Scale);

    /// <summary>Paints every pixel anew, from what is there and its place.</summary>
    public void Paint(Func<Vector3, Vector2, Vector3> tone) => Parallel.For(0, Height, y =>
    {
        // Rows run in parallel: tone is called from several threads at once and must not change
        // shared state.
        for (var x = 0; x < mWidth; x++)
        {
            ref var pixel = ref mTones[y * mWidth + x];
            pixel = tone(pixel, Place(x, y));
        }
    });

    /// <summary>A straight stroke that may thin out toward its end.</summary>
    public void Stroke(Vector2 from, Vector2 to, float width, float endWidth, Vector3 color, float opacity)
    {
        var way = to - from;
        // Half the length plus the width reaches past both round ends.
        Around((from + to) / 2, way.Length() / 2 + width, (ref pixel, at) =>
        {
            // The nearest point of the stroke, as a share of its way. The ends must differ, since
            // the length divides.
            var share = Math.Clamp(Vector2.Dot(at - from, way) / way.LengthSquared(), 0, 1);
            var half = float.Lerp(width, endWidth, share) / 2;
            var distance = Vector2.Distance(at, from + way * share);
            // The border fades over one pixel, half of it on either side.
            pixel = Tone.Mix(pixel, color, opacity * Tone.Step(half + 0.5f / Scale, half - 0.5f / Scale, distance));
        });
    }

    /// <summary>Changes the pixels of a square.</summary>
    public void Around(Vector2 middle, float reach, Brush brush)
    {
        // Cut to the picture; a square wholly outside leaves the loops empty.
        var (x0, x1) = (Math.Max(0, (int)((middle.X - reach - left) * Scale)), Math.Min(mWidth - 1, (int)((middle.X + reach - left) * Scale)));
        var (y0, y1) = (Math.Max(0, (int)((above - middle.Y - reach) * Scale)), Math.Min(Height - 1, (int)((above - middle.Y + reach) * Scale)));
        for (var y = y0; y <= y1; y++)
        {
            for (var x = x0; x <= x1; x++)
                brush(ref mTones[y * mWidth + x], Place(x, y));
        }
    }

    /// <summary>
    /// A delegate of its own, because Func cannot take a pixel by reference.
    /// </summary>
    public delegate void Brush(ref Vector3 pixel, Vector2 at);

    public Picture Finish()
    {
        var picture = new Picture(mWidth, Height);
        for (var i = 0; i < mTones.Length; i++)
            picture.Pixels[i] = Tone.ToBytes(mTones[i]);
        return picture;
    }
}
