/*
 * Builds meshes from corners in lists that run in parallel, with triangles pointing into them by
 * number. Quad and Cube place copies of one square through Fill, a matrix for each face. Combine
 * moves the corners of several meshes to their places and shifts their triangle numbers to match.
 */
namespace Motor;

/// <summary>Makes the simple meshes, and one out of many.</summary>
internal static class MeshShapes
{
    /// <summary>
    /// Given to corners of a mesh without colours when it is joined with one that has some.
    /// </summary>
    static readonly Color32 Matt = new(255, 255, 255, 128);

    /// <summary>Of side 1, upright, seen by whoever looks along +z.</summary>
    public static Mesh Quad()
    {
        var mesh = new Mesh { Name = "Quad" };
        Fill(mesh, [Matrix4x4.Identity]);
        return mesh;
    }

    /// <summary>Of side 1, around its middle.</summary>
    public static Mesh Cube()
    {
        var mesh = new Mesh { Name = "Cube" };
        Vector3[] turns = [new(0, 0, 0), new(0, 90, 0), new(0, 180, 0), new(0, 270, 0), new(90, 0, 0), new(270, 0, 0)];
        // Row vectors take the left matrix first: the square moves half a unit towards -z and is
        // then turned about the cube's middle. The half turn brings its centre from (0, 0, -0.5)
        // to (0, 0, 0.5). The other way round, all six centres would end up at -0.5.
        Fill(mesh, Array.ConvertAll(turns, turn =>
            Matrix4x4.CreateTranslation(0, 0, -0.5f) * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(turn))));
        return mesh;
    }

    public static Mesh Combine(IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> parts)
    {
        var vertices = new List<Vector3>();
        var normals = new List<Vector3>();
        var uv = new List<Vector2>();
        var colors = new List<Color32>();
        var triangles = new List<int>();
        foreach (var (mesh, place) in parts)
        {
            // Has to come before this mesh's corners are added, while vertices.Count is still the
            // number of its first one.
            AddTriangles(triangles, mesh.Triangles, vertices.Count, isMirrored: place.GetDeterminant() < 0);

            // Normals stay upright on a surface that is stretched only when they are turned by the inverse, transposed.
            var turn = Matrix4x4.Invert(place, out var inverse) ? Matrix4x4.Transpose(inverse) : place;
            for (var i = 0; i < mesh.Vertices.Length; i++)
            {
                vertices.Add(Vector3.Transform(mesh.Vertices[i], place));
                // Every list gets an entry for each corner, even where the mesh has none, or the
                // later meshes' values would slip onto the wrong corners. A place without an
                // inverse, such as one scaled flat, turns the normals itself.
                normals.Add(i < mesh.Normals.Length ? Vec.Normalize(Vector3.TransformNormal(mesh.Normals[i], turn)) : Vector3.Zero);
                uv.Add(i < mesh.Uv.Length ? mesh.Uv[i] : Vector2.Zero);
                colors.Add(i < mesh.Colors.Length ? mesh.Colors[i] : Matt);
            }
        }

        return new Mesh
        {
            Vertices = [.. vertices],
            Normals = parts.Any(part => part.Mesh.Normals.Length > 0) ? [.. normals] : [],
            Uv = parts.Any(part => part.Mesh.Uv.Length > 0) ? [.. uv] : [],
            Colors = parts.Any(part => part.Mesh.Colors.Length > 0) ? [.. colors] : [],
            Triangles = [.. triangles]
        };
    }

    static void AddTriangles(List<int> into, int[] triangles, int first, bool isMirrored)
    {
        // One or two numbers left over at the end make no triangle and are dropped.
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            into.Add(first + triangles[i]);
            // Mirroring turns clockwise into anticlockwise, so two corners swap to keep the front
            // in front: with first at 4, triangle 0, 1, 2 becomes 4, 6, 5.
            into.Add(first + triangles[isMirrored ? i + 2 : i + 1]);
            into.Add(first + triangles[isMirrored ? i + 1 : i + 2]);
        }
    }

    static void Fill(Mesh mesh, Matrix4x4[] faces)
    {
        // Clockwise from the lower left for an eye that looks along +z, which is why the normals
        // point to -z.
        Vector3[] corners = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0)];
        Vector2[] uv = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        mesh.Vertices = [.. faces.SelectMany(face => corners.Select(corner => Vector3.Transform(corner, face)))];
        mesh.Normals = [.. faces.SelectMany(face => corners.Select(_ => Vector3.TransformNormal(-Vector3.UnitZ, face)))];
        mesh.Uv = [.. faces.SelectMany(_ => uv)];
        // Each face has four corners of its own, so face 1 gets 4, 5, 6 and 4, 6, 7.
        mesh.Triangles = [.. faces.SelectMany((_, face) => ((int[])[0, 1, 2, 0, 2, 3]).Select(corner => face * 4 + corner))];
    }
}
