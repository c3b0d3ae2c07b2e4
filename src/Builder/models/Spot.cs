using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>A place on the skin of an ellipsoid, where flat ovals are stuck on.</summary>
readonly record struct Spot(Vector3 At, Vector3 Right, Vector3 Up, Vector3 Out)
{
    /// <summary>The ellipsoid is [centre, radii]; angles count from the front, to the right and up.</summary>
    public static Spot On(float[] ellipsoid, float azimuth, float elevation, float lift)
    {
        var center = new Vector3(ellipsoid[0], ellipsoid[1], ellipsoid[2]);
        var radii = new Vector3(ellipsoid[3], ellipsoid[4], ellipsoid[5]);
        var (sin, cos) = MathF.SinCos(elevation * MathF.PI / 180);
        var direction = Vec.TurnY(new Vector3(0, sin, cos), azimuth);

        var normal = Vec.Normalize(direction / radii);
        var right = Vec.Normalize(Vec.TurnY(Vector3.UnitX, azimuth) * radii);
        return new Spot(center + direction * radii + normal * lift, right, Vector3.Cross(normal, right), normal);
    }

    /// <summary>The same place seen by something that is rolled: positive lifts the right side.</summary>
    public Spot Rolled(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return this with { Right = Right * cos + Up * sin, Up = Up * cos - Right * sin };
    }

    public Spot Moved(float right, float up, float lift) => this with { At = At + Right * right + Up * up + Out * lift };

    /// <summary>An oval, or the part of it between two angles, counted from the right upwards.</summary>
    public void AddOval(Shape shape, float halfWidth, float halfHeight, Color32 color, int corners, float from = 0, float to = 360)
    {
        var rim = new Vector3[corners];
        var gaps = to - from < 360 ? corners - 1 : corners;
        for (var i = 0; i < corners; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / gaps) * MathF.PI / 180);
            rim[i] = At + Right * (cos * halfWidth) + Up * (sin * halfHeight);
        }

        Solids.AddFan(shape, rim, Out, color);
    }
}
