namespace Motor;

// What a model file holds, already in our own space.

internal sealed record GltfNode(string Name, Vector3 At, Quaternion Turn, Vector3 Scale, int? Mesh, int? Skin, int[] Children);

internal sealed record GltfPart(string Shader, Vector3[] Vertices, Vector3[] Normals, Vector2[] Uv, Color32[] Colors, int[] Triangles, BoneWeights[] Weights);

internal sealed record GltfSkin(int[] Joints, Matrix4x4[] ToBones);

internal sealed record GltfClip(string Name, WrapMode Wrap, List<GltfTrack> Tracks)
{
    public float Length => Tracks.Count == 0 ? 0 : Tracks.Max(track => track.Times.LastOrDefault());
}

/// <summary>How one node moves: one of the three has values.</summary>
internal sealed record GltfTrack(int Node, float[] Times)
{
    public Vector3[]? At { get; init; }
    public Quaternion[]? Turns { get; init; }
    public Vector3[]? Scales { get; init; }
}
