namespace Motor;

/// <summary>The part of the world that a camera can show.</summary>
internal readonly struct Frustum
{
    readonly Vector4 left, right, bottom, top, near, far;

    /// <summary>Of a view and projection multiplied. Each plane's inside is its positive side.</summary>
    public Frustum(in Matrix4x4 m)
    {
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (left, right, bottom, top, near, far) = (w + x, w - x, w + y, w - y, z, w - z);
    }

    public bool Shows(in Bounds box)
    {
        var (middle, half) = (new Vector4(box.Center, 1), new Vector4(box.Size / 2, 0));
        return Reaches(left, middle, half) && Reaches(right, middle, half) && Reaches(bottom, middle, half)
            && Reaches(top, middle, half) && Reaches(near, middle, half) && Reaches(far, middle, half);
    }

    static bool Reaches(Vector4 plane, Vector4 middle, Vector4 half) =>
        Vector4.Dot(plane, middle) + Vector4.Dot(Vector4.Abs(plane), half) >= 0;
}
