namespace Brenk;

public static class Polygon
{
    /// <summary>Whether a point lies inside: a ray to its left crosses the border an odd number of times.</summary>
    public static bool isBelong(ReadOnlySpan<Vector2> polyPoints, Vector2 point)
    {
        var inside = false;
        for (int i = 0, j = polyPoints.Length - 1; i < polyPoints.Length; j = i++)
        {
            var (a, b) = (polyPoints[i], polyPoints[j]);
            if (a.Y <= point.Y == b.Y <= point.Y)
                continue;

            var crossing = (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X;
            if (crossing < point.X)
                inside = !inside;
        }

        return inside;
    }
}
