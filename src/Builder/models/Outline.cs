using System.Numerics;
using Motor.Maths;

namespace Builder;

/// <summary>The dark edge of everything that can be touched: the same surface again, a little larger and turned inside out.</summary>
static class Outline
{
    public static void Add(Shape to, Shape shell, float width, Color32 ink)
    {
        var smooth = new Dictionary<Vector3, Vector3>();
        for (var i = 0; i < shell.Vertices.Count; i++)
        {
            var place = Rounded(shell.Vertices[i]);
            smooth[place] = smooth.GetValueOrDefault(place) + shell.Normals[i];
        }

        var first = to.Vertices.Count;
        for (var i = 0; i < shell.Vertices.Count; i++)
        {
            var outward = Vec.Normalize(smooth[Rounded(shell.Vertices[i])]);
            to.Corner(shell.Vertices[i] + outward * width, -outward, ink);
        }

        for (var i = 0; i < shell.Triangles.Count; i += 3)
            to.Triangle(first + shell.Triangles[i], first + shell.Triangles[i + 2], first + shell.Triangles[i + 1]);
    }

    // Corners of neighbouring sides lie at the same place but for the last digits.
    static Vector3 Rounded(Vector3 at) => new(MathF.Round(at.X, 3), MathF.Round(at.Y, 3), MathF.Round(at.Z, 3));
}
