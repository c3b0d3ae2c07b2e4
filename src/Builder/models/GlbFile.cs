/*
 * Turns trees of ModelNode and their clips into one binary file. Write creates the nodes first,
 * and the recursive Add records them by name in made, because tracks find their nodes through that
 * name. MeshOf copies vertex data into buffers of the new model. Places, normals and turns go
 * through Mirrored in nodes, meshes and tracks alike, and new data with a direction has to do the
 * same.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using SharpGLTF.Memory;
using SharpGLTF.Schema2;
using SharpGLTF.Transforms;

namespace Builder;

/// <summary>
/// Writes models as glTF, as modelling programs read it. Their space is right-handed, so x changes its side,
/// and with it the direction in which triangles run.
/// </summary>
public static class GlbFile
{
    static readonly AttributeFormat ColorFormat = new(DimensionType.VEC4, EncodingType.UNSIGNED_BYTE, true);

    /// <summary>Nodes that show the same shape share its mesh.</summary>
    public static void Write(string file, IEnumerable<ModelNode> nodes, IEnumerable<ModelClip>? clips = null)
    {
        var model = ModelRoot.CreateModel();
        var scene = model.UseScene(0);
        var made = new Dictionary<string, Node>();
        var meshes = new Dictionary<Shape, SharpGLTF.Schema2.Mesh>();
        foreach (var node in nodes)
            Add(node, scene.CreateNode(node.Name), made, meshes);
        foreach (var clip in clips ?? [])
            Add(clip, model.CreateAnimation(clip.Name), made);

        // A bare file name has an empty folder, which CreateDirectory rejects, so the path is made
        // full first.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        model.SaveGLB(file, new WriteSettings { Validation = SharpGLTF.Validation.ValidationMode.Skip });
    }

    static void Add(ModelNode from, Node to, Dictionary<string, Node> made, Dictionary<Shape, SharpGLTF.Schema2.Mesh> meshes)
    {
        // Tracks know nodes by name alone, so a second node of that name could not be told apart.
        if (!made.TryAdd(from.Name, to))
            throw new ArgumentException($"two nodes are named {from.Name}");

        to.LocalTransform = new AffineTransform(Vector3.One, Mirrored(from.Turn), Mirrored(from.At));
        if (from.Shape is { Triangles.Count: > 0 } shape)
        {
            // Looked up by the shape as it was before welding. The first node that shows it gives
            // the mesh its name and material, and later nodes take over both.
            if (!meshes.TryGetValue(shape, out var mesh))
                meshes[shape] = mesh = MeshOf(shape.Welded(), from, to.LogicalParent);
            to.Mesh = mesh;
        }

        foreach (var child in from.Children)
            Add(child, to.CreateNode(child.Name), made, meshes);
    }

    static SharpGLTF.Schema2.Mesh MeshOf(Shape shape, ModelNode node, ModelRoot model)
    {
        var mesh = model.CreateMesh(node.Name);
        var part = mesh.CreatePrimitive();
        part.Material = model.LogicalMaterials.FirstOrDefault(m => m.Name == node.Shader) ?? model.CreateMaterial(node.Shader);

        void Attribute<T>(string name, List<T> values, AttributeFormat format) where T : unmanaged
        {
            // The bytes go in as they lie in memory, so T has to fit the format: three floats for
            // Float3, four bytes for ColorFormat.
            var view = model.UseBufferView(Bytes(values), 0, null, 0, BufferMode.ARRAY_BUFFER);
            var accessor = model.CreateAccessor();
            accessor.SetVertexData(view, 0, values.Count, format);
            part.SetVertexAccessor(name, accessor);
        }

        Attribute("POSITION", shape.Vertices.ConvertAll(Mirrored), AttributeFormat.Float3);
        Attribute("NORMAL", shape.Normals.ConvertAll(Mirrored), AttributeFormat.Float3);
        Attribute("COLOR_0", shape.Colors, ColorFormat);
        // In glTF v counts down from the top, so 0.25 becomes 0.75.
        if (shape.Uvs.Count > 0)
            Attribute("TEXCOORD_0", shape.Uvs.ConvertAll(uv => new Vector2(uv.X, 1 - uv.Y)), AttributeFormat.Float2);

        // Mirroring turns triangles inside out; swapping two corners, 0 1 2 to 0 2 1, turns them
        // back. Done on a copy, so the shape keeps its order.
        var triangles = new List<int>(shape.Triangles);
        for (var i = 0; i < triangles.Count; i += 3)
            (triangles[i + 1], triangles[i + 2]) = (triangles[i + 2], triangles[i + 1]);
        part.IndexAccessor = model.CreateAccessor();
        part.IndexAccessor.SetIndexData(model.UseBufferView(Bytes(triangles), 0, null, 0, BufferMode.ELEMENT_ARRAY_BUFFER), 0, triangles.Count, IndexEncodingType.UNSIGNED_INT);
        return mesh;
    }

    static void Add(ModelClip from, Animation to, Dictionary<string, Node> made)
    {
        // A glTF animation has no field for looping, so it travels as an extra.
        to.Extras = new JsonObject { ["wrap"] = from.Loop ? "Loop" : "Once" };
        foreach (var track in from.Tracks)
        {
            var node = made[track.Node];
            // Without keys no channel is made, and the node keeps its own transform. Sizes have no
            // side, so they are not mirrored.
            if (track.At.Count > 0)
                to.CreateTranslationChannel(node, track.At.ToDictionary(key => key.Key, key => Mirrored(key.Value)));
            if (track.Turn.Count > 0)
                to.CreateRotationChannel(node, track.Turn.ToDictionary(key => key.Key, key => Mirrored(key.Value)));
            if (track.Scale.Count > 0)
                to.CreateScaleChannel(node, track.Scale);
        }
    }

    static byte[] Bytes<T>(List<T> values) where T : unmanaged => MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(values)).ToArray();

    static Vector3 Mirrored(Vector3 v) => v with { X = -v.X };

    /// <summary>
    /// A mirror in x keeps turns about x and reverses those about y and z: 90 degrees about y
    /// become -90.
    /// </summary>
    static Quaternion Mirrored(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);
}
