namespace Motor;

/// <summary>A band through points that turns its flat side to the camera.</summary>
internal static class Ribbon
{
    /// <summary>Width and colour change evenly along its length; a texture lies on it once, from start to end.</summary>
    public static void Write(DrawList frame, ReadOnlySpan<Vector3> points, float startWidth, float endWidth, Gradient colors, Camera camera)
    {
        var length = Length(points);
        if (length == 0)
            return;

        var first = frame.VertexList.Count;
        var vertices = frame.AddVertices(points.Length * 2);
        var way = 0f;
        for (var i = 0; i < points.Length; i++)
        {
            if (i > 0)
                way += Vector3.Distance(points[i - 1], points[i]);
            var share = way / length;
            var side = SideAt(points, i, camera) * ((startWidth + (endWidth - startWidth) * share) / 2);
            var color = colors.At(share).ToBytes();
            vertices[i * 2] = new DrawVertex { Position = points[i] - side, Uv = new Vector2(share, 0), Color = color };
            vertices[i * 2 + 1] = new DrawVertex { Position = points[i] + side, Uv = new Vector2(share, 1), Color = color };
        }

        for (var i = 0; i < points.Length - 1; i++)
            AddPiece(frame, first + i * 2);
    }

    /// <summary>The box that holds a band of this width.</summary>
    public static Bounds BoundsOf(ReadOnlySpan<Vector3> points, float width)
    {
        var line = Bounds.Around(points);
        return points.IsEmpty ? line : line with { Size = line.Size + new Vector3(width) };
    }

    static float Length(ReadOnlySpan<Vector3> points)
    {
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
            length += Vector3.Distance(points[i - 1], points[i]);
        return length;
    }

    // At right angles to the band and to the line of sight. In a bend it is longer, so that the band keeps its width.
    static Vector3 SideAt(ReadOnlySpan<Vector3> points, int index, Camera camera)
    {
        var before = index > 0 ? Vec.Normalize(points[index] - points[index - 1]) : Vector3.Zero;
        var after = index < points.Length - 1 ? Vec.Normalize(points[index + 1] - points[index]) : Vector3.Zero;
        var along = Vec.Normalize(before + after);
        if (along == Vector3.Zero)
            along = before;

        var bend = before == Vector3.Zero || after == Vector3.Zero ? 1 : MathF.Max(0.5f, Vector3.Dot(along, after));
        return Vec.Normalize(Vector3.Cross(along, camera.SightTo(points[index]))) / bend;
    }

    static void AddPiece(DrawList frame, int corner)
    {
        var indices = frame.AddIndices(6);
        (indices[0], indices[1], indices[2]) = (corner, corner + 1, corner + 3);
        (indices[3], indices[4], indices[5]) = (corner, corner + 3, corner + 2);
    }
}
