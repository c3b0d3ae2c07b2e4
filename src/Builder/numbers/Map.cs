namespace Builder;

/// <summary>A row of Numbers/maps.json. Points are x and z in the world.</summary>
/// <param name="Name">The key of its name among the texts.</param>
/// <param name="HpFactor">Times the health of all guests.</param>
/// <param name="First">The tower that is there when the night begins.</param>
/// <param name="Paved">Numbers of the lines that have a path; all when left out.</param>
sealed record Map(
    int Id, string Name, float CameraZ, int Coins, int Lives, float HpFactor, int[] Towers, FirstTower First,
    float[][][] Lines, float[][] Stands, Wave[] Waves, Scenery? Scenery = null, int[]? Paved = null)
{
    // The ring around a stand has room for no more.
    const int MostTowers = 5;

    // All of them are made before the night begins.
    const int MostGuests = 1000;

    public static Map[] LoadAll(string content) => JsonFile.Read<Map[]>(Path.Combine(content, "Numbers/maps.json"));

    /// <summary>Where all lines end: the tea jar.</summary>
    public Vector2 Goal => Point(Lines[0][^1]);

    public IEnumerable<Vector2> StandPoints => Stands.Select(Point);
    public IEnumerable<Vector2> Lanterns => (Scenery?.Lanterns ?? []).Select(Point);

    /// <summary>The lines that guests walk on; fliers need no path.</summary>
    public IEnumerable<Vector2[]> PavedLines =>
        (Paved?.Select(number => Lines[number - 1]) ?? Lines).Select(line => Array.ConvertAll(line, Point));

    public static Vector2 Point(float[] point) => new(point[0], point[1]);

    /// <summary>What doesn't fit together within the row.</summary>
    public IEnumerable<string> Faults()
    {
        if (Lines.Length == 0 || Lines.Any(line => line.Length < 2))
            yield return "lines: there must be one, and each needs two points or more";
        if (Lines.SelectMany(line => line).Concat(Stands).Concat(Scenery?.Points ?? []).Any(point => point.Length != 2))
            yield return "a point of its lines, stands or scenery has not two numbers, [x, z]";
        if (Towers.Length is 0 or > MostTowers)
            yield return $"towers: there is room for 1 to {MostTowers} around a stand";
        if (Lives <= 0 || HpFactor <= 0 || Coins < 0)
            yield return "lives and hpFactor are above 0, coins no smaller than 0";
        if (Waves.All(wave => wave.Groups.Length == 0))
            yield return "waves: there must be one, with a group of guests";
        if (Waves.Zip(Waves.Skip(1)).Any(pair => pair.Second.At < pair.First.At))
            yield return "waves: one begins before the one above it";
        if (Waves.SelectMany(wave => wave.Groups).Any(group => group.Count < 1 || group.Gap < 0 || group.Delay < 0))
            yield return "waves: a group has a count of 1 or more, and no gap or delay below 0";
        if (Waves.SelectMany(wave => wave.Groups).Sum(group => Math.Max(0L, group.Count)) > MostGuests)
            yield return $"waves: {MostGuests} guests in a night are the most";
        if (First.Stand < 1 || First.Stand > Stands.Length)
            yield return $"first: there is no stand {First.Stand}";

        var named = (Paved ?? []).Concat(Waves.SelectMany(wave => wave.Groups).Select(group => group.Line));
        foreach (var line in named.Where(line => line < 1 || line > Lines.Length).Distinct())
            yield return $"there is no line {line}";
    }
}

sealed record FirstTower(int Tower, int Stand);

/// <param name="At">Seconds since the night began.</param>
sealed record Wave(float At, Group[] Groups);

/// <param name="Gap">Seconds from guest to guest.</param>
/// <param name="Delay">Seconds after the wave's begin.</param>
sealed record Group(int Line, int Enemy, int Count, float Gap, float Delay = 0);

/// <summary>What only decorates a map.</summary>
sealed record Scenery(float[][]? Lanterns = null, House? House = null, Pond? Pond = null, float[]? Tree = null, bool Terraces = false)
{
    public IEnumerable<float[]> Points => new[] { House?.At, Pond?.At, Pond?.Size, Tree }.OfType<float[]>().Concat(Lanterns ?? []);
}

sealed record House(float[] At, float Turn, float Scale);
