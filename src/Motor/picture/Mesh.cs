namespace Motor;

public sealed class Mesh : EngineObject
{
    public int Version => throw new NotImplementedException();
    public Vector3[] Vertices { get; set; } = null!;
    public Vector3[] Normals { get; set; } = null!;
    public Vector2[] Uv { get; set; } = null!;
    public Color32[] Colors { get; set; } = null!;
    public int[] Triangles { get; set; } = null!;
    public Bounds Bounds => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();

    /// <summary>Of a skinned mesh: the bones of each corner, and for every bone the way from the mesh into its own space at rest.</summary>
    internal BoneWeights[] Weights { get; set; } = [];
    internal Matrix4x4[] ToBones { get; set; } = [];

    public static Mesh Quad => throw new NotImplementedException();
    public static Mesh Cube => throw new NotImplementedException();
    public static Mesh Combine(IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> parts) => throw new NotImplementedException();
}
