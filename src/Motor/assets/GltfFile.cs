/*
 * Takes a .glb file apart and turns its nodes, meshes, skins and animations into plain records in
 * the engine's mirrored space. Read checks the header, finds the JSON and data chunks and calls
 * the constructor, which converts everything at once, so a damaged model fails here and not later.
 * Numbers come through GltfData, and key frames pass through GltfKeys. Nodes, meshes and skins
 * keep their file indices, by which the records refer to each other and ModelBuilder joins them.
 */
using System.Buffers.Binary;
using System.Text.Json;

namespace Motor;

/// <summary>
/// A glTF model in one file (.glb), read into our own space: there x runs the other way, so places, turns and the corners of triangles
/// are mirrored. A reader of our own, because the game starts with dozens of models and needs little of the format.
/// </summary>
internal sealed class GltfFile
{
    const uint Magic = 0x46546C67, JsonChunk = 0x4E4F534A, DataChunk = 0x004E4942;

    readonly JsonElement json;
    readonly GltfData data;

    GltfFile(JsonElement json, ReadOnlyMemory<byte> bytes)
    {
        this.json = json;
        // Must come before the lists below, because ReadPart, ReadSkin and ReadClip read their
        // numbers through it.
        data = new GltfData(json, bytes);
        Nodes = [.. List("nodes").Select(ReadNode)];
        Meshes = [.. List("meshes").Select(mesh => mesh.GetProperty("primitives").EnumerateArray().Where(IsTriangles).Select(ReadPart).ToArray())];
        Skins = [.. List("skins").Select(ReadSkin)];
        Clips = [.. List("animations").Select(ReadClip)];

        // A node that no other node names as its child is a top.
        var children = Nodes.SelectMany(node => node.Children).ToHashSet();
        Tops = [.. Enumerable.Range(0, Nodes.Length).Where(node => !children.Contains(node))];
    }

    public GltfNode[] Nodes { get; }

    /// <summary>Each in parts, one for every material.</summary>
    public GltfPart[][] Meshes { get; }
    public GltfSkin[] Skins { get; }
    public GltfClip[] Clips { get; }

    /// <summary>The nodes that stand at the top.</summary>
    public int[] Tops { get; }

    public static GltfFile Read(byte[] bytes)
    {
        var file = bytes.AsMemory();
        // 20 bytes are the file header of 12 and the first chunk's header of 8.
        if (bytes.Length < 20 || Number(file, 0) != Magic)
            throw new InvalidDataException("it is no binary glTF model");
        if (Number(file, 8) > bytes.Length)
            throw new InvalidDataException("it is cut short");

        ReadOnlyMemory<byte> text = default, data = default;
        // A chunk is its length, its kind and then its content. A first chunk of 100 bytes puts
        // the next header at 12 + 8 + 100 = 120. Chunks of other kinds are passed over, and Slice
        // throws when a length reaches past the end.
        for (var at = 12; at + 8 <= bytes.Length;)
        {
            var chunk = file.Slice(at + 8, (int)Number(file, at));
            if (Number(file, at + 4) == JsonChunk)
                text = chunk;
            else if (Number(file, at + 4) == DataChunk)
                data = chunk;
            at += 8 + chunk.Length;
        }

        // The document must not be disposed, because the model keeps its root element. Both the
        // JSON and the data are views into the given array, so its bytes must stay unchanged while
        // the model is in use.
        return new GltfFile(JsonDocument.Parse(text).RootElement, data);
    }

    static uint Number(ReadOnlyMemory<byte> file, int at) => BinaryPrimitives.ReadUInt32LittleEndian(file.Span[at..]);

    IEnumerable<JsonElement> List(string name) => json.TryGetProperty(name, out var list) ? list.EnumerateArray() : [];

    /// <summary>
    /// A missing mode means triangles in glTF. Points, lines, strips and fans are left out, so a
    /// mesh can end up with fewer parts than the file lists.
    /// </summary>
    static bool IsTriangles(JsonElement part) => !part.TryGetProperty("mode", out var mode) || mode.GetInt32() == 4;

    static int? Index(JsonElement json, string name) => json.TryGetProperty(name, out var index) ? index.GetInt32() : null;

    static string NameOf(JsonElement json, string other) => json.TryGetProperty("name", out var name) ? name.GetString()! : other;

    static float[]? Numbers(JsonElement json, string name) =>
        json.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(number => number.GetSingle())] : null;

    static Vector3 Mirrored(Vector3 v) => v with { X = -v.X };
    /// <summary>
    /// Mirroring x keeps turns about the x axis and reverses those about y and z: a quarter turn to
    /// the left about y becomes one to the right.
    /// </summary>
    static Quaternion Mirrored(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    static GltfNode ReadNode(JsonElement json)
    {
        var at = Numbers(json, "translation") is { } t ? new Vector3(t) : default;
        var turn = Numbers(json, "rotation") is { } r ? new Quaternion(r[0], r[1], r[2], r[3]) : Quaternion.Identity;
        var scale = Numbers(json, "scale") is { } s ? new Vector3(s) : Vector3.One;
        // A matrix takes the place of the three separate values, and it is split before mirroring
        // so that both forms go the same way.
        if (Numbers(json, "matrix") is { } matrix)
            Matrix4x4.Decompose(GltfData.Matrix(matrix), out scale, out turn, out at);

        int[] children = json.TryGetProperty("children", out var list) ? [.. list.EnumerateArray().Select(child => child.GetInt32())] : [];
        return new GltfNode(NameOf(json, "node"), Mirrored(at), Mirrored(turn), scale, Index(json, "mesh"), Index(json, "skin"), children);
    }

    GltfPart ReadPart(JsonElement part)
    {
        var attributes = part.GetProperty("attributes");
        // Null tells that the corners lack this attribute; width is then 0.
        float[]? Read(string name, out int width)
        {
            width = 0;
            return Index(attributes, name) is { } accessor ? data.Floats(accessor, out width) : null;
        }

        var vertices = GltfData.Vectors(Read("POSITION", out _) ?? throw new InvalidDataException("a mesh has no corners"));
        // Without indices the corners are taken in file order, three to a triangle.
        var triangles = Index(part, "indices") is { } indices ? data.Integers(indices) : [.. Enumerable.Range(0, vertices.Length)];
        // Checked before NormalsOf uses these numbers as indices.
        if (triangles.Any(corner => corner < 0 || corner >= vertices.Length))
            throw new InvalidDataException("a triangle names a corner that is not there");

        // Mirroring turns each triangle inside out, so two corners change places: (0, 1, 2)
        // becomes (0, 2, 1) and the front stays the front.
        for (var i = 0; i + 2 < triangles.Length; i += 3)
            (triangles[i + 1], triangles[i + 2]) = (triangles[i + 2], triangles[i + 1]);
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = Mirrored(vertices[i]);

        // NormalsOf needs corners already mirrored and triangles already swapped, and its results
        // are not mirrored again. Normals from the file still are in the file's space.
        var normals = Read("NORMAL", out _) is { } read ? Array.ConvertAll(GltfData.Vectors(read), Mirrored) : NormalsOf(vertices, triangles);
        var colors = Read("COLOR_0", out var channels) is { } mixed ? GltfData.Colors(mixed, channels) : [];
        var uv = Read("TEXCOORD_0", out _) is { } places ? GltfData.Places(places) : [];
        var bones = Index(attributes, "JOINTS_0") is { } joints ? data.Integers(joints) : [];
        var shares = Read("WEIGHTS_0", out _) ?? [];
        // Each corner has four bones and four shares. If either list is missing the length is 0,
        // and the part has no weights.
        var weights = new BoneWeights[Math.Min(bones.Length, shares.Length) / 4];
        for (var i = 0; i < weights.Length; i++)
            weights[i] = new BoneWeights(bones[4 * i], bones[4 * i + 1], bones[4 * i + 2], bones[4 * i + 3], new Vector4(shares.AsSpan(4 * i, 4)));

        // Length 0 means that the attribute is absent; otherwise there must be one value per
        // corner.
        if (new[] { normals.Length, uv.Length, colors.Length, weights.Length }.Any(length => length != 0 && length != vertices.Length))
            throw new InvalidDataException("a mesh says something about some of its corners only");

        var material = Index(part, "material") is { } number ? NameOf(json.GetProperty("materials")[number], "") : "";
        return new GltfPart(material == "" ? "Model/Default" : material, vertices, normals, uv, colors, triangles, weights);
    }

    static Vector3[] NormalsOf(Vector3[] vertices, int[] triangles)
    {
        var normals = new Vector3[vertices.Length];
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            // The cross product is not normalized yet: its length is twice the triangle's area, so
            // large triangles count for more at a shared corner.
            var normal = Vector3.Cross(vertices[b] - vertices[a], vertices[c] - vertices[a]);
            normals[a] += normal;
            normals[b] += normal;
            normals[c] += normal;
        }

        return Array.ConvertAll(normals, Vec.Normalize);
    }

    GltfSkin ReadSkin(JsonElement skin)
    {
        int[] joints = [.. skin.GetProperty("joints").EnumerateArray().Select(joint => joint.GetInt32())];
        var toBones = new Matrix4x4[joints.Length];
        var values = Index(skin, "inverseBindMatrices") is { } accessor ? data.Floats(accessor, out _) : null;
        // Each joint owns 16 numbers in the order of the joints list. A skin without matrices gets
        // identities, and one with too few throws.
        for (var i = 0; i < joints.Length; i++)
            toBones[i] = values == null ? Matrix4x4.Identity : Mirrored(GltfData.Matrix(values.AsSpan(16 * i, 16)));
        return new GltfSkin(joints, toBones);
    }

    static Matrix4x4 Mirrored(Matrix4x4 m)
    {
        // The first mirror leads a point back to the file's space, the second brings the result
        // into ours. A shift of (2, 0, 0) becomes (-2, 0, 0).
        var mirror = Matrix4x4.CreateScale(-1, 1, 1);
        return mirror * m * mirror;
    }

    GltfClip ReadClip(JsonElement clip)
    {
        var samplers = clip.GetProperty("samplers");
        var tracks = new List<GltfTrack>();
        foreach (var channel in clip.GetProperty("channels").EnumerateArray())
        {
            var target = channel.GetProperty("target");
            var path = target.GetProperty("path").GetString();
            // Channels that move something else, such as morph weights, or that name no node are
            // skipped.
            if (Index(target, "node") is not { } node || path is not ("translation" or "rotation" or "scale"))
                continue;

            var sampler = samplers[channel.GetProperty("sampler").GetInt32()];
            var way = sampler.TryGetProperty("interpolation", out var named) ? named.GetString() : "LINEAR";
            var (times, values) = GltfKeys.Straight(way!, data.Floats(Index(sampler, "input")!.Value, out _), data.Floats(Index(sampler, "output")!.Value, out var width), width);
            // Compared after Straight, which may have added keys, so both lengths are those of the
            // finished track. Two keys need 8 numbers for a rotation and 6 for a place or scale.
            if (times.Length == 0 || values.Length != times.Length * (path == "rotation" ? 4 : 3))
                throw new InvalidDataException("a movement has no place for each of its times");

            tracks.Add(path switch
            {
                "translation" => new GltfTrack(node, times) { At = Array.ConvertAll(GltfData.Vectors(values), Mirrored) },
                "scale" => new GltfTrack(node, times) { Scales = GltfData.Vectors(values) },
                _ => new GltfTrack(node, times) { Turns = Array.ConvertAll(GltfData.Turns(values), Mirrored) }
            });
        }

        // The wrap mode comes from the clip's own "extras", in upper or lower case; a missing or
        // unknown word means Once.
        var wrap = clip.TryGetProperty("extras", out var extras) && extras.TryGetProperty("wrap", out var word) && Enum.TryParse<WrapMode>(word.GetString(), true, out var mode)
            ? mode : WrapMode.Once;
        return new GltfClip(NameOf(clip, "clip"), wrap, tracks);
    }
}
