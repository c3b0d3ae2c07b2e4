/*
 * Collects corners and triangles in two arrays that grow as needed and are kept by Clear for the
 * next build. Vertex returns the number of the new corner, and Triangle takes such numbers; Quad
 * and Letter are built on both. Tint and CopyBehind work afterwards on what is already there.
 */
namespace Motor;

/// <summary>The triangles of one graphic, seen from the pivot of its rectangle.</summary>
public sealed class UIMesh
{
    DrawVertex[] vertices = [];
    int[] indices = [];
    int indexCount;

    public int Count { get; private set; }

    /// <summary>
    /// Only the filled part. Take it anew after adding corners, since growing replaces the array
    /// and an older span would still show the former one.
    /// </summary>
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
        // The array grows from 0 to 6, then 12 and 24, so one step always makes room for three
        // more.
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

    /// <summary>A drawn letter, with the pen at the given place. One without a picture, such as a space, adds nothing.</summary>
    internal void Letter(in Glyph glyph, Vector2 pen, Color32 color)
    {
        if (glyph.MaxX == glyph.MinX)
            return;

        var first = Vertex(new(pen.X + glyph.MinX, pen.Y + glyph.MinY, 0), color, glyph.LowerLeft);
        Vertex(new(pen.X + glyph.MinX, pen.Y + glyph.MaxY, 0), color, glyph.UpperLeft);
        Vertex(new(pen.X + glyph.MaxX, pen.Y + glyph.MaxY, 0), color, glyph.UpperRight);
        Vertex(new(pen.X + glyph.MaxX, pen.Y + glyph.MinY, 0), color, glyph.LowerRight);
        Triangle(first, first + 1, first + 2);
        Triangle(first + 2, first + 3, first);
    }

    /// <summary>Multiplies all colours.</summary>
    internal void Tint(Color factor)
    {
        // By reference, so that the new colour lands in the array and not in a copy.
        foreach (ref var vertex in Vertices)
        {
            var color = vertex.Color;
            vertex.Color = new Color32(
                (byte)(color.R * factor.R), (byte)(color.G * factor.G), (byte)(color.B * factor.B), (byte)(color.A * factor.A));
        }
    }

    /// <summary>Puts a copy of what it was built from, its first corners and last triangles, behind everything else.</summary>
    internal void CopyBehind(int vertexCount, int indexCount, Vector2 offset, Color32 color)
    {
        // The copied corners go to the end, so a copied triangle's numbers shift by this much.
        // That holds because the corners copied are those from 0 on.
        var first = Count;
        for (var i = 0; i < vertexCount; i++)
        {
            var vertex = vertices[i];
            Vertex(vertex.Position + new Vector3(offset, 0), color with { A = (byte)(color.A * vertex.Color.A / 255) }, vertex.Uv);
        }

        // The original triangles always stand last.
        var total = this.indexCount;
        var original = total - indexCount;
        // Only makes room and raises the count; the zeros are overwritten below. It may replace
        // the array, so the spans are taken afterwards.
        for (var i = 0; i < indexCount; i += 3)
            Triangle(0, 0, 0);
        // Moves all triangles back to free the front, where they are drawn first. For a quad
        // copied a second time, 12 indices move from 0 to 6, the originals then begin at 12, and
        // the new copy fills 0 to 5 with their numbers plus 8.
        indices.AsSpan(0, total).CopyTo(indices.AsSpan(indexCount));
        for (var i = 0; i < indexCount; i++)
            indices[i] = first + indices[indexCount + original + i];
    }
}
