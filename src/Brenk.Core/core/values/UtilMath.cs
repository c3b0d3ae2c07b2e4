using System.Runtime.InteropServices;

namespace Brenk;

/// <summary>Distances and centres, with the same bits on every machine.</summary>
public static class UtilMath
{
    public static float Distance(Vector3 src, Vector3 dst)
    {
        var (x, y, z) = (src.X - dst.X, src.Y - dst.Y, src.Z - dst.Z);
        return MathF.Sqrt(x * x + y * y + z * z);
    }

    public static float DistanceLocal(Vector3 src, Vector3 dst) => Distance(src, dst);
    public static float DistanceGrid(Vector3 src, Vector3 dst) => Distance(src, dst);

    /// <summary>The distance on the ground, whatever the heights.</summary>
    public static float PointDistanceIgnoreY(Vector3 p1, Vector3 p2) => Vec.FlatDistance(p1, p2);

    /// <summary>The centre of the box around the points.</summary>
    public static Vector3 GetCenterForPoints(List<Vector3> points)
    {
        if (points.Count == 0)
            return Vector3.Zero;

        var (min, max) = (points[0], points[0]);
        foreach (var point in CollectionsMarshal.AsSpan(points))
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }

        return max + (min - max) * 0.5f;
    }
}
