using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>
/// A surface of coloured triangles in the engine's space: x right, y up, z forward. Triangles run clockwise, seen from their front.
/// The alpha of a colour is its surface: 0 shines by itself, 128 is matt, 255 is glazed.
/// </summary>
public sealed class Shape
{
    public List<Vector3> Vertices { get; } = [];
    public List<Vector3> Normals { get; } = [];
    public List<Color32> Colors { get; } = [];

    /// <summary>Places in a picture, from its lower left corner; empty for shapes that only have colours.</summary>
    public List<Vector2> Uvs { get; } = [];

    public List<int> Triangles { get; } = [];

    public int Corner(Vector3 at, Vector3 normal, Color32 color)
    {
        Vertices.Add(at);
        Normals.Add(normal);
        Colors.Add(color);
        return Vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c)
    {
        Triangles.Add(a);
        Triangles.Add(b);
        Triangles.Add(c);
    }

    /// <summary>The same shape with corners that are alike made one.</summary>
    public Shape Welded()
    {
        var welded = new Shape();
        var known = new Dictionary<(Vector3, Vector3, Color32, Vector2), int>();
        foreach (var corner in Triangles)
        {
            var uv = Uvs.Count > 0 ? Uvs[corner] : default;
            var key = (Vertices[corner], Normals[corner], Colors[corner], uv);
            if (!known.TryGetValue(key, out var index))
            {
                known[key] = index = welded.Corner(Vertices[corner], Normals[corner], Colors[corner]);
                if (Uvs.Count > 0)
                    welded.Uvs.Add(uv);
            }

            welded.Triangles.Add(index);
        }

        return welded;
    }

    /// <summary>Adds a copy of another shape. A place may stretch and mirror it.</summary>
    public void Add(Shape other, Matrix4x4 place)
    {
        var first = Vertices.Count;
        Matrix4x4.Invert(place, out var back);
        var forNormals = Matrix4x4.Transpose(back);
        foreach (var vertex in other.Vertices)
            Vertices.Add(Vector3.Transform(vertex, place));
        foreach (var normal in other.Normals)
            Normals.Add(Vec.Normalize(Vector3.TransformNormal(normal, forNormals)));
        Colors.AddRange(other.Colors);
        Uvs.AddRange(other.Uvs);

        var isMirrored = place.GetDeterminant() < 0;
        for (var i = 0; i < other.Triangles.Count; i += 3)
        {
            var (a, b, c) = (other.Triangles[i], other.Triangles[i + 1], other.Triangles[i + 2]);
            Triangle(first + a, first + (isMirrored ? c : b), first + (isMirrored ? b : c));
        }
    }
}
