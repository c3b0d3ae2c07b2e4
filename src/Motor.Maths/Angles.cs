using System.Numerics;

namespace Motor.Maths;

/// <summary>
/// Turns in degrees: about y from +z to +x, about x from forward to down, about z counter-clockwise on screen.
/// Euler angles turn z first, then x, then y.
/// </summary>
public static class Angles
{
    public static Quaternion ToRotation(Vector3 euler)
    {
        var (sx, cx) = Series.SinCos(euler.X / 2.0);
        var (sy, cy) = Series.SinCos(euler.Y / 2.0);
        var (sz, cz) = Series.SinCos(euler.Z / 2.0);
        return new Quaternion(
            (float)(cy * sx * cz + sy * cx * sz),
            (float)(sy * cx * cz - cy * sx * sz),
            (float)(cy * cx * sz - sy * sx * cz),
            (float)(cy * cx * cz + sy * sx * sz));
    }

    /// <summary>Each angle from 0 to 360.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        double x = rotation.X, y = rotation.Y, z = rotation.Z, w = rotation.W;
        var size = x * x + y * y + z * z + w * w;
        if (size == 0)
            return Vector3.Zero;

        var forward = (X: 2 * (x * z + w * y) / size, Y: 2 * (y * z - w * x) / size, Z: 1 - 2 * (x * x + y * y) / size);
        var flat = Math.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
        var pitch = Series.Angle(-forward.Y, flat);
        if (flat < 1e-6)                                    // straight up or down: y and z turn about the same axis, y takes all
            return new Vector3(Whole(pitch), Whole(Series.Angle(2 * (w * y - x * z) / size, 1 - 2 * (y * y + z * z) / size)), 0);

        var yaw = Series.Angle(forward.X, forward.Z);
        var roll = Series.Angle(2 * (x * y + w * z) / size, 1 - 2 * (x * x + z * z) / size);
        return new Vector3(Whole(pitch), Whole(yaw), Whole(roll));
    }

    /// <summary>Looks along a direction with up staying up. Straight up or down keeps x to the right; zero turns nothing.</summary>
    public static Quaternion Look(Vector3 forward)
    {
        double x = forward.X, y = forward.Y, z = forward.Z;
        var flat = Math.Sqrt(x * x + z * z);
        return flat == 0 && y == 0
            ? Quaternion.Identity
            : ToRotation(new Vector3((float)Series.Angle(-y, flat), (float)Series.Angle(x, z), 0));
    }

    /// <summary>The short way from one angle to the other, -180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        var way = (to - from) % 360;
        return way > 180 ? way - 360 : way < -180 ? way + 360 : way;
    }

    static float Whole(double degrees)
    {
        var angle = (float)(degrees < 0 ? degrees + 360 : degrees);
        return angle >= 360 ? 0 : angle;
    }
}
