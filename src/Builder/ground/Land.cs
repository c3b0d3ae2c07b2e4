namespace Builder;

/// <summary>What a map's ground is painted from: a part of its row in Numbers/maps.json. Points are x and z in the world.</summary>
/// <param name="Paved">Numbers of the lines that have a path; all when left out.</param>
sealed record Land(int Id, float[][][] Lines, float[][] Stands, Scenery? Scenery = null, int[]? Paved = null, string Name = "")
{
    // Some tens are seen.
    const float Farthest = 1000;

    /// <summary>Where all lines end: the tea jar.</summary>
    public Vector2 Goal => Point(Lines[0][^1]);

    public IEnumerable<Vector2> StandPoints => Stands.Select(Point);
    public IEnumerable<Vector2> Lanterns => (Scenery?.Lanterns ?? []).Select(Point);

    /// <summary>The lines that guests walk on; fliers need no path.</summary>
    public IEnumerable<Vector2[]> PavedLines =>
        (Paved?.Select(number => Lines[number - 1]) ?? Lines).Select(line => Array.ConvertAll(line, Point));

    public static Vector2 Point(float[] point) => new(point[0], point[1]);

    /// <summary>What nobody could paint.</summary>
    public IEnumerable<string> Faults()
    {
        var points = Lines.SelectMany(line => line).Concat(Stands).Concat(Scenery?.Points ?? []);
        if (Lines.Length == 0 || Lines.Any(line => line.Length < 2))
            yield return "lines: there must be one, and each needs two points or more";
        if (points.Any(point => point.Length != 2))
            yield return "a point of its lines, stands or scenery has not two numbers, [x, z]";
        if (points.SelectMany(point => point).Any(number => MathF.Abs(number) > Farthest))
            yield return $"a point of its lines, stands or scenery lies farther away than {Farthest}";
        if (Scenery?.House is { } house && MathF.Abs(house.Scale) is < 0.01f or > 100)
            yield return "house: scale is above 0, and 100 is the most";
        if (MathF.Abs(Scenery?.House?.Turn ?? 0) > 1e6f)
            yield return "house: turn counts in degrees";
        foreach (var line in (Paved ?? []).Where(line => line < 1 || line > Lines.Length).Distinct())
            yield return $"paved: there is no line {line}";
    }
}

/// <summary>What only decorates a map.</summary>
sealed record Scenery(float[][]? Lanterns = null, House? House = null, Pond? Pond = null, float[]? Tree = null, bool Terraces = false)
{
    public IEnumerable<float[]> Points => new[] { House?.At, Pond?.At, Pond?.Size, Tree }.OfType<float[]>().Concat(Lanterns ?? []);
}

sealed record House(float[] At, float Turn, float Scale);
