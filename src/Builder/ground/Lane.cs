namespace Builder;

/// <summary>The paths of a map, for asking how far away they are.</summary>
sealed class Lane
{
    readonly List<(Vector2 From, Vector2 Way, float InverseSquare)> mParts = [];

    public Lane(IEnumerable<Vector2[]> lines)
    {
        foreach (var line in lines)
        {
            // Guests come from beyond the picture.
            line[0] += Vector2.Normalize(line[0] - line[1]) * 12;
            for (var i = 1; i < line.Length; i++)
            {
                var way = line[i] - line[i - 1];
                mParts.Add((line[i - 1], way, 1 / way.LengthSquared()));
            }
        }
    }

    public float Distance(Vector2 at)
    {
        var nearest = float.MaxValue;
        foreach (var (from, way, inverseSquare) in mParts)
        {
            var share = Math.Clamp(Vector2.Dot(at - from, way) * inverseSquare, 0, 1);
            nearest = Math.Min(nearest, Vector2.DistanceSquared(at, from + way * share));
        }

        return MathF.Sqrt(nearest);
    }
}
