namespace Builder;

/// <summary>Finds each rectangle the lowest free place in a strip of fixed width.</summary>
sealed class Shelf(int width)
{
    /// <summary>What every graphics chip takes.</summary>
    public const int Largest = 4096;

    const int Step = 4;           // places are looked for this many pixels apart

    readonly int[] mTops = new int[(width + Step - 1) / Step];

    public int Width => mTops.Length * Step;
    public int Height => (mTops.Max() + Step - 1) / Step * Step;

    /// <summary>How much room the sheet takes; without end when it is too large.</summary>
    public long Area => Width <= Largest && Height <= Largest ? (long)Width * Height : long.MaxValue;

    public (int X, int Y) Place(int wide, int high)
    {
        var columns = (wide + Step - 1) / Step;
        var (best, lowest) = (0, int.MaxValue);
        for (var column = 0; column + columns <= mTops.Length; column++)
        {
            var top = Highest(mTops.AsSpan(column, columns));
            if (top < lowest)
                (best, lowest) = (column, top);
        }

        mTops.AsSpan(best, columns).Fill(lowest + high);
        return (best * Step, lowest);
    }

    static int Highest(ReadOnlySpan<int> tops)
    {
        var highest = 0;
        foreach (var top in tops)
            highest = Math.Max(highest, top);
        return highest;
    }
}
