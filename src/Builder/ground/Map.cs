namespace Builder;

/// <summary>What the builder needs of a map in Numbers/maps.json. Points are x and z in the world.</summary>
sealed record Map(int Id, string Name, float[][][] Lines, float[][] Stands, Scenery? Scenery, int[]? Paved)
{
    public static Map[] LoadAll(string content) => JsonFile.Read<Map[]>(Path.Combine(content, "Numbers/maps.json"));

    /// <summary>Where all lines end: the tea jar.</summary>
    public Vector2 Goal => Point(Lines[0][^1]);

    public IEnumerable<Vector2> StandPoints => Stands.Select(Point);
    public IEnumerable<Vector2> Lanterns => (Scenery?.Lanterns ?? []).Select(Point);

    /// <summary>The lines that guests walk on; fliers need no path.</summary>
    public IEnumerable<Vector2[]> PavedLines =>
        (Paved?.Select(number => Lines[number - 1]) ?? Lines).Select(line => Array.ConvertAll(line, Point));

    public static Vector2 Point(float[] point) => new(point[0], point[1]);
}

/// <summary>What only decorates a map.</summary>
sealed record Scenery(float[][]? Lanterns, House? House, Pond? Pond, float[]? Tree, bool Terraces);

sealed record House(float[] At, float Turn, float Scale);
