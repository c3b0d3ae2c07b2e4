namespace Motor;

/// <summary>The triangles of one graphic, seen from the pivot of its rectangle.</summary>
public sealed class UIMesh
{
    DrawVertex[] vertices = [];
    int[] indices = [];
    int indexCount;

    public int Count { get; private set; }

    internal Span<DrawVertex> Vertices => vertices.AsSpan(0, Count);
    internal ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    public void Clear()
    {
        Count = 0;
        indexCount = 0;
    }

    public int Vertex(Vector3 position, Color32 color, Vector2 uv)
    {
        if (Count == vertices.Length)
            Array.Resize(ref vertices, Math.Max(4, Count * 2));

        vertices[Count] = new DrawVertex { Position = position, Color = color, Uv = uv };
        return Count++;
    }

    public void Triangle(int a, int b, int c)
    {
        if (indexCount + 3 > indices.Length)
            Array.Resize(ref indices, Math.Max(6, indices.Length * 2));

        indices[indexCount++] = a;
        indices[indexCount++] = b;
        indices[indexCount++] = c;
    }

    public void Quad(Rect area, Rect uv, Color32 color)
    {
        var first = Vertex(new(area.X, area.Y, 0), color, uv.Min);
        Vertex(new(area.X, area.Y + area.Height, 0), color, new(uv.X, uv.Y + uv.Height));
        Vertex(new(area.X + area.Width, area.Y + area.Height, 0), color, uv.Max);
        Vertex(new(area.X + area.Width, area.Y, 0), color, new(uv.X + uv.Width, uv.Y));
        Triangle(first, first + 1, first + 2);
        Triangle(first + 2, first + 3, first);
    }
}
