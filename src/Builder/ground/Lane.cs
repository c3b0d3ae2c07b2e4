namespace Builder;

/// <summary>The paths of a map, for asking how far away they are.</summary>
sealed class Lane
{
    readonly List<(Vector2 From, Vector2 Way, float InverseSquare)> mParts = [];

    public Lane(IEnumerable<Vector2[]> lines)
    {
        foreach (var line in lines)
        {
            // A point that stands there twice leads nowhere.
            var points = line.Where((point, i) => i == 0 || point != line[i - 1]).ToArray();
            if (points.Length < 2)
                continue;

            // Guests come from beyond the picture.
            points[0] += Vector2.Normalize(points[0] - points[1]) * 12;
            for (var i = 1; i < points.Length; i++)
            {
                var way = points[i] - points[i - 1];
                mParts.Add((points[i - 1], way, 1 / way.LengthSquared()));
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
