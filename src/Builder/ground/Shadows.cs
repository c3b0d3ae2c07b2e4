namespace Builder;

/// <summary>Soft discs on the ground, where things keep the moon away. Where several meet, the darkest counts.</summary>
sealed class Shadows
{
    const float CellSize = 2;

    static readonly Vector2 Fall = new(0.28f, 0.10f);   // away from the moon, in radii

    readonly Dictionary<(int, int), List<Disc>> mCells = [];

    readonly record struct Disc(Vector2 Middle, float Radius, float Strength);

    public void Add(Vector2 at, float radius, float strength)
    {
        var disc = new Disc(at + Fall * radius, radius, strength);
        var (low, high) = (Cell(disc.Middle - new Vector2(radius)), Cell(disc.Middle + new Vector2(radius)));
        for (var x = low.X; x <= high.X; x++)
        {
            for (var y = low.Y; y <= high.Y; y++)
            {
                if (!mCells.TryGetValue((x, y), out var discs))
                    mCells[(x, y)] = discs = [];
                discs.Add(disc);
            }
        }
    }

    /// <summary>0 in the moonlight, up to 1 in the dark.</summary>
    public float At(Vector2 at)
    {
        var darkest = 0f;
        if (!mCells.TryGetValue(Cell(at), out var discs))
            return darkest;

        foreach (var disc in discs)
            darkest = MathF.Max(darkest, disc.Strength * Tone.Step(1, 0.55f, Vector2.Distance(at, disc.Middle) / disc.Radius));
        return darkest;
    }

    static (int X, int Y) Cell(Vector2 at) => ((int)MathF.Floor(at.X / CellSize), (int)MathF.Floor(at.Y / CellSize));
}
