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
        var ink = new float[Width * Fine, Height * Fine];
        for (var y = 0; y < drawn.Height; y++)
        {
            for (var x = 0; x < drawn.Width; x++)
                ink[left + x, top + y] = drawn.Ink[y * drawn.Width + x] / 255f;
        }

        var distance = Distances(ink);
        for (var y = 0; y < Height; y++)
        {
            for (var x = 0; x < Width; x++)
            {
                mInk[y * Width + x] = Average(ink, x * Fine, y * Fine);
                mDistance[y * Width + x] = Average(distance, x * Fine, y * Fine) / Fine;
            }
        }
    }

    public int Width { get; }
    public static int Height => Size + 2 * Margin;

    public float Ink(int x, int y) => mInk[y * Width + x];

    /// <summary>In pixels; the farthest that counts is the margin.</summary>
    public float Distance(int x, int y) => (uint)y < Height ? mDistance[y * Width + x] : Margin;

    static float Average(float[,] fine, int x, int y) => (fine[x, y] + fine[x + 1, y] + fine[x, y + 1] + fine[x + 1, y + 1]) / 4;

    // First along each row, then over the rows near by: exact, and far cheaper than looking all around every pixel.
    static float[,] Distances(float[,] ink)
    {
        const int Reach = Margin * Fine;
        var (width, height) = (ink.GetLength(0), ink.GetLength(1));
        var across = new int[width, height];
        for (var y = 0; y < height; y++)
        {
            for (int x = 0, gap = Reach; x < width; x++)
                across[x, y] = gap = ink[x, y] > 0.5f ? 0 : Math.Min(gap + 1, Reach);
            for (int x = width - 1, gap = Reach; x >= 0; x--)
                across[x, y] = gap = Math.Min(across[x, y], gap + 1);
        }

        var distances = new float[width, height];
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                var nearest = Reach * Reach;
                for (var row = Math.Max(0, y - Reach); row < Math.Min(height, y + Reach); row++)
                    nearest = Math.Min(nearest, across[x, row] * across[x, row] + (row - y) * (row - y));
                distances[x, y] = MathF.Sqrt(nearest);
            }
        }

        return distances;
    }
}
