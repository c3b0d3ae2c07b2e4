namespace Builder.Atlases;

/// <summary>Finds each rectangle the lowest free place in a strip of fixed width.</summary>
sealed class Shelf(int width)
{
    const int Step = 4;   // places are looked for this many pixels apart

    readonly int[] tops = new int[width / Step];

    public int Height => tops.Max();

    public (int X, int Y) Place(int wide, int high)
    {
        var columns = (wide + Step - 1) / Step;
        var (best, bestTop) = (0, int.MaxValue);
        for (var column = 0; column + columns <= tops.Length; column++)
        {
            var top = Highest(column, columns);
            if (top < bestTop)
                (best, bestTop) = (column, top);
        }

        tops.AsSpan(best, columns).Fill(bestTop + high);
        return (best * Step, bestTop);
    }

    int Highest(int column, int columns)
    {
        var highest = 0;
        foreach (var top in tops.AsSpan(column, columns))
            highest = Math.Max(highest, top);
        return highest;
    }
}
