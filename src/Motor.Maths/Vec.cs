using System.Numerics;

namespace Motor.Maths;

/// <summary>What vectors need beyond their own operators, with the same result on every machine.</summary>
public static class Vec
{
    const float Shortest = 0.00001f;

    /// <summary>The direction of a vector; zero for one that is too short to have any.</summary>
    public static Vector3 Normalize(Vector3 v)
    {
        var length = Length(v);
        return length < Shortest ? Vector3.Zero : new Vector3(v.X / length, v.Y / length, v.Z / length);
    }

    public static Vector2 Normalize(Vector2 v)
    {
        var length = Length(v);
        return length < Shortest ? Vector2.Zero : new Vector2(v.X / length, v.Y / length);
    }

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t)
    {
        t = Numbers.Clamp01(t);
        return new Vector3(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t, from.Z + (to.Z - from.Z) * t);
    }

    public static Vector2 Lerp(Vector2 from, Vector2 to, float t)
    {
        t = Numbers.Clamp01(t);
        return new Vector2(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t);
    }

    /// <summary>Goes towards a point, never past it.</summary>
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        var way = new Vector3(to.X - from.X, to.Y - from.Y, to.Z - from.Z);
        var length = Length(way);
        if (length <= step || length == 0)
            return to;

        var share = step / length;
        return new Vector3(from.X + way.X * share, from.Y + way.Y * share, from.Z + way.Z * share);
    }

    public static Vector2 MoveTowards(Vector2 from, Vector2 to, float step)
    {
        var point = MoveTowards(new Vector3(from.X, from.Y, 0), new Vector3(to.X, to.Y, 0), step);
        return new Vector2(point.X, point.Y);
    }

    /// <summary>Swings from one direction to the other; the length changes evenly.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float t)
    {
        t = Numbers.Clamp01(t);
        var angle = Angle(from, to);
        if (angle < 0.01f || angle > 179.99f)
            return Lerp(from, to, t);

        var whole = Series.SinCos(angle).Sin;
        var a = (float)(Series.SinCos((1 - t) * angle).Sin / whole);
        var b = (float)(Series.SinCos(t * angle).Sin / whole);
        var start = Normalize(from);
        var end = Normalize(to);
        var length = Numbers.Lerp(Length(from), Length(to), t);
        return new Vector3((start.X * a + end.X * b) * length, (start.Y * a + end.Y * b) * length, (start.Z * a + end.Z * b) * length);
    }

    /// <summary>Turns about the upright axis, from +z towards +x.</summary>
    public static Vector3 TurnY(Vector3 v, float degrees)
    {
        var (s, c) = Series.SinCos(degrees);
        var (sin, cos) = ((float)s, (float)c);
        return new Vector3(v.X * cos + v.Z * sin, v.Y, v.Z * cos - v.X * sin);
    }

    /// <summary>The angle between two directions, 0 to 180 degrees; 0 when one of them has no length.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        return (float)Series.Angle(Length(Cross(a, b)), Dot(a, b));
    }

    /// <summary>The distance on the ground, whatever the heights.</summary>
    public static float FlatDistance(Vector3 a, Vector3 b)
    {
        var (x, z) = (a.X - b.X, a.Z - b.Z);
        return MathF.Sqrt(x * x + z * z);
    }

    // The system's own sums may take another order on another processor, and then their last digit differs.
    public static float Dot(Vector3 a, Vector3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
    public static float Dot(Vector2 a, Vector2 b) => a.X * b.X + a.Y * b.Y;
    public static Vector3 Cross(Vector3 a, Vector3 b) => new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);
    public static float Length(Vector3 v) => MathF.Sqrt(Dot(v, v));
    public static float Length(Vector2 v) => MathF.Sqrt(Dot(v, v));
    public static float DistanceSquared(Vector3 a, Vector3 b) => Dot(a - b, a - b);
    public static float DistanceSquared(Vector2 a, Vector2 b) => Dot(a - b, a - b);
    public static float Distance(Vector3 a, Vector3 b) => Length(a - b);
    public static float Distance(Vector2 a, Vector2 b) => Length(a - b);
}
