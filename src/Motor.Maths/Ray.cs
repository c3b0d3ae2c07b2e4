using System.Numerics;

namespace Motor.Maths;

/// <summary>A line of sight. Distances count in lengths of its direction.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray enters a box; 0 when it begins inside.</summary>
    public bool Hits(Bounds box, out float distance)
    {
        var (near, far) = (0f, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var low = box.Center[axis] - box.Size[axis] / 2 - Origin[axis];
            var high = box.Center[axis] + box.Size[axis] / 2 - Origin[axis];
            if (Direction[axis] == 0)
            {
                if (low > 0 || high < 0)
                    far = -1;
                continue;
            }

            var (a, b) = (low / Direction[axis], high / Direction[axis]);
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }

        distance = near;
        return near <= far;
    }

    /// <summary>The signed distance to a plane, also behind the origin; 0 for a parallel ray.</summary>
    public float Meet(Plane plane)
    {
        var slope = Vector3.Dot(plane.Normal, Direction);
        return slope == 0 ? 0 : -(Vector3.Dot(plane.Normal, Origin) + plane.D) / slope;
    }
}
