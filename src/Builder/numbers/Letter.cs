namespace Builder;

/// <summary>A letter on its cell, ready to be painted with an edge: how much ink a pixel has, and how far it is from the letter.</summary>
sealed class Letter
{
    public const int Size = 64;           // pixels of the type size, and of the cell's height
    public const int Margin = 12;         // around the cell, for edges
    const int Fine = 2;                   // distances are taken from a drawing this much larger
    const float Middle = 0.37f;           // digits and characters stand about this high above the baseline

    readonly float[] mInk, mDistance;

    /// <param name="apart">Room between two letters beyond what the font gives them.</param>
    public Letter(BoldFont font, char letter, float apart)
    {
        var drawn = font.Draw(letter, Size * Fine);
        Width = (int)MathF.Round(drawn.Advance / Fine + apart) + 2 * Margin;
        (mInk, mDistance) = (new float[Width * Height], new float[Width * Height]);

        var (left, top) = (drawn.Left + (int)((Margin + apart / 2) * Fine), drawn.Top + (int)((Margin + Size * (0.5f + Middle)) * Fine));
        float InkAt(int x, int y) =>
            (uint)(x - left) < drawn.Width && (uint)(y - top) < drawn.Height ? drawn.Ink[(y - top) * drawn.Width + x - left] / 255f : 0;

        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                var (fineX, fineY) = (x * Fine, y * Fine);
                mInk[y * Width + x] = (InkAt(fineX, fineY) + InkAt(fineX + 1, fineY) + InkAt(fineX, fineY + 1) + InkAt(fineX + 1, fineY + 1)) / 4;
                mDistance[y * Width + x] = Nearest(InkAt, fineX + 0.5f, fineY + 0.5f) / Fine;
            }
        }
    }

    public int Width { get; }
    public static int Height => Size + 2 * Margin;

    public float Ink(int x, int y) => mInk[y * Width + x];

    /// <summary>In pixels; the farthest that counts is the margin.</summary>
    public float Distance(int x, int y) => (uint)y < Height ? mDistance[y * Width + x] : Margin;

    static float Nearest(Func<int, int, float> ink, float x, float y)
    {
        const int Reach = Margin * Fine;
        var nearest = (float)Reach * Reach;
        for (var dy = -Reach; dy <= Reach; dy++)
        {
            for (var dx = -Reach; dx <= Reach; dx++)
            {
                var square = (dx + 0.5f) * (dx + 0.5f) + (dy + 0.5f) * (dy + 0.5f);
                if (square < nearest && ink((int)x + dx + 1, (int)y + dy + 1) > 0.5f)
                    nearest = square;
            }
        }

        return MathF.Sqrt(nearest);
    }
}
