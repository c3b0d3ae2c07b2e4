/*
 * Keeps a vertex array and two buffers for each mesh id, made at the first Bind and filled again
 * whenever the mesh's version differs from the one last uploaded. Bind leaves the vertex array
 * bound, and Drawing then points the instance attributes at its own buffer and draws. Describe
 * sets the layout for these arrays and for Drawing's free vertices alike. A copy lives until Free
 * is called with its id, or until Dispose.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Motor;

/// <summary>The graphics card's copy of every mesh in use, renewed when its version changes.</summary>
internal sealed unsafe class Meshes(GL gl) : IDisposable
{
    public const uint FirstInstanceAttribute = 4;
    const uint Color = 2, InstanceAttributes = 10;

    readonly Dictionary<int, Copy> copies = [];
    /// <summary>
    /// Shared by all uploads and only ever grown; what lies beyond the present mesh's count is left
    /// from earlier ones and is not sent.
    /// </summary>
    Corner[] corners = new Corner[1024];

    /// <summary>Binds a mesh for drawing; the result is its number of corners.</summary>
    public int Bind(Mesh mesh, ShaderFamily family)
    {
        // A new copy starts one version behind its mesh, so the check below is sure to fill it.
        if (!copies.TryGetValue(mesh.Id, out var copy))
            copies.Add(mesh.Id, copy = Make(mesh.Version - 1));
        // This has to come before Upload: the index buffer's binding belongs to the vertex array,
        // so the triangles go to whichever array is bound.
        gl.BindVertexArray(copy.Array);
        if (copy.Version != mesh.Version)
            Upload(mesh, copy);

        // Without colours a model is matt white and everything else plain white.
        if (!copy.HasColors)
            gl.VertexAttrib4(Color, 1f, 1f, 1f, family == ShaderFamily.Model ? 0.5f : 1f);
        // With 0 corners Drawing leaves the draw call out.
        return copy.Corners;
    }

    public void Free(int id)
    {
        if (!copies.Remove(id, out var copy))
            return;

        gl.DeleteVertexArray(copy.Array);
        gl.DeleteBuffer(copy.Vertices);
        gl.DeleteBuffer(copy.Indices);
    }

    public void Dispose()
    {
        // The ids are copied first because Free removes entries from the dictionary being walked.
        foreach (var id in copies.Keys.ToArray())
            Free(id);
    }

    /// <summary>Tells OpenGL where the corners' values lie: position, uv, colour, and with meshes the normal. Those of the instances follow at each draw.</summary>
    public static void Describe(GL gl, bool hasNormals, uint stride)
    {
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (nint)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, stride, (nint)12);
        // The bytes are normalized, so 255 reaches the shader as 1. The offsets add up: 12 bytes
        // of position and 8 of uv put the colour at 20, and its 4 bytes put the normal at 24.
        gl.VertexAttribPointer(Color, 4, VertexAttribPointerType.UnsignedByte, true, stride, (nint)20);
        if (hasNormals)
            gl.VertexAttribPointer(3, 3, VertexAttribPointerType.Float, false, stride, (nint)24);
        for (uint i = 0; i < (hasNormals ? 4u : 3u); i++)
            gl.EnableVertexAttribArray(i);

        // Attributes 4 to 13 move on once per instance instead of once per corner. Ten of four
        // floats each make the 40 floats that Drawing counts for an instance.
        for (var i = FirstInstanceAttribute; i < FirstInstanceAttribute + InstanceAttributes; i++)
        {
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribDivisor(i, 1);
        }
    }

    Copy Make(int version)
    {
        var copy = new Copy { Array = gl.GenVertexArray(), Vertices = gl.GenBuffer(), Indices = gl.GenBuffer(), Version = version };
        gl.BindVertexArray(copy.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, copy.Indices);
        Describe(gl, hasNormals: true, (uint)sizeof(Corner));
        return copy;
    }

    void Upload(Mesh mesh, Copy copy)
    {
        var count = mesh.Vertices.Length;
        if (corners.Length < count)
            corners = new Corner[count * 2];
        // Uv, colours and normals may be shorter than the vertices: missing uv and colours become
        // default values, missing normals point up.
        for (var i = 0; i < count; i++)
        {
            corners[i] = new Corner
            {
                Position = mesh.Vertices[i],
                Uv = i < mesh.Uv.Length ? mesh.Uv[i] : default,
                Color = i < mesh.Colors.Length ? mesh.Colors[i] : default,
                Normal = i < mesh.Normals.Length ? mesh.Normals[i] : Vector3.UnitY,
            };
        }

        gl.BindBuffer(BufferTargetARB.ArrayBuffer, copy.Vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, new ReadOnlySpan<Corner>(corners, 0, count), BufferUsageARB.StaticDraw);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, new ReadOnlySpan<int>(mesh.Triangles), BufferUsageARB.StaticDraw);

        // With the array switched off, the shader gets the constant colour that Bind sets. That
        // constant is not kept in the vertex array, so Bind sets it each time.
        var hasColors = mesh.Colors.Length > 0;
        if (hasColors)
            gl.EnableVertexAttribArray(Color);
        else
            gl.DisableVertexAttribArray(Color);
        (copy.Version, copy.Corners, copy.HasColors) = (mesh.Version, count, hasColors);
    }

    /// <summary>
    /// The order of the fields must match the offsets in Describe.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Corner
    {
        public Vector3 Position;
        public Vector2 Uv;
        public Color32 Color;
        public Vector3 Normal;
    }

    sealed class Copy
    {
        public uint Array, Vertices, Indices;
        public int Version, Corners;
        public bool HasColors;
    }
}
