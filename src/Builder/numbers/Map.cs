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

    // Where a line ends, guests take tea, wherever the jar stands.
    const float JarRadius = 2;

    // All of them are made before the night begins.
    const int MostGuests = 1000;

    /// <summary>What doesn't fit together within the row, beside what its <see cref="Land"/> says.</summary>
    public IEnumerable<string> Faults()
    {
        if (Towers.Length is 0 or > MostTowers)
            yield return $"towers: there is room for 1 to {MostTowers} around a stand";
        if (Lives <= 0 || HpFactor <= 0 || Coins < 0)
            yield return "lives and hpFactor are above 0, coins no smaller than 0";
        if (Waves.All(wave => wave.Groups.All(group => group.Count <= 0)))
            yield return "waves: there must be one, with a group of guests";
        if (Waves.Zip(Waves.Skip(1)).Any(pair => pair.Second.At < pair.First.At))
            yield return "waves: one begins before the one above it";
        if (Waves.Any(wave => wave.Groups.Any(group => group.Count < 0 || group.Gap < 0 || wave.At + group.Delay < 0)))
            yield return "waves: a group has no count or gap below 0, and comes no earlier than the night begins";
        if (Waves.SelectMany(wave => wave.Groups).Sum(group => Math.Max(0L, group.Count)) > MostGuests)
            yield return $"waves: {MostGuests} guests in a night are the most";
        if (First.Stand < 1 || First.Stand > Stands.Length)
            yield return $"first: there is no stand {First.Stand}";

        foreach (var line in Waves.SelectMany(wave => wave.Groups).Select(group => group.Line).Distinct())
        {
            if (line < 1 || line > Lines.Length)
                yield return $"waves: there is no line {line}";
            else if (Lines[line - 1] is [.., [var x, var z]] && Lines[0] is [.., [var jarX, var jarZ]] && Vector2.Distance(new(x, z), new(jarX, jarZ)) > JarRadius)
                yield return $"lines: line {line} ends at [{x}, {z}], away from the jar, which stands where line 1 ends";
        }
    }
}

sealed record FirstTower(int Tower, int Stand);

/// <param name="At">Seconds since the night began.</param>
sealed record Wave(float At, Group[] Groups);

/// <param name="Gap">Seconds from guest to guest.</param>
/// <param name="Delay">Seconds after the wave's begin; below 0, before it.</param>
sealed record Group(int Line, int Enemy, int Count, float Gap, float Delay = 0);
