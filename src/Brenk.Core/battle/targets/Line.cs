/*
 * Reduces its checks to the nearest point of a segment, which ComTarget needs for the edges of
 * fans and rectangles.
 */
namespace Brenk;

/// <summary>Checks with a straight line between two points of the ground.</summary>
public static class Line
{
    public static Vector2 ClosestPointOnSegment(Vector2 segA, Vector2 segB, Vector2 point)
    {
        var way = segB - segA;
        var length = Vec.Dot(way, way);
        // The length is squared, and 0 when both ends meet, which must not divide. From (0,0) to
        // (10,0), the point (15,3) gives 150 / 100, clamped to 1, so (10,0).
        return length == 0 ? segA : segA + way * Math.Clamp(Vec.Dot(point - segA, way) / length, 0, 1);
    }

    public static float distanceFromPointToSegment(Vector2 lineA, Vector2 lineB, Vector2 point) =>
        Vec.Distance(point, ClosestPointOnSegment(lineA, lineB, point));

    /// <summary>Whether a circle touches it.</summary>
    public static bool IsCircleIntersectLineSeg(float x, float y, float r, float x1, float y1, float x2, float y2) =>
        Vec.DistanceSquared(new Vector2(x, y), ClosestPointOnSegment(new Vector2(x1, y1), new Vector2(x2, y2), new Vector2(x, y))) <= r * r;
}
