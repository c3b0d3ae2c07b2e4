namespace Motor;

/// <summary>
/// A shape made of triangles, which run clockwise seen from their front. A changed array counts when it is set again.
/// </summary>
public sealed class Mesh : EngineObject
{
    Vector3[] vertices = [], normals = [];
    Vector2[] uv = [];
    Color32[] colors = [];
    int[] triangles = [];
    Bounds? bounds;

    public static Mesh Quad { get; } = MeshShapes.Quad();
    public static Mesh Cube { get; } = MeshShapes.Cube();

    /// <summary>Differs whenever the shape does.</summary>
    public int Version { get; private set; }

    public Vector3[] Vertices
    {
        get => vertices;
        set => Change(ref vertices, value);
    }

    public Vector3[] Normals
    {
        get => normals;
        set => Change(ref normals, value);
    }

    public Vector2[] Uv
    {
        get => uv;
        set => Change(ref uv, value);
    }

    /// <summary>One per corner. Without any it is white, as a model also matt.</summary>
    public Color32[] Colors
    {
        get => colors;
        set => Change(ref colors, value);
    }

    public int[] Triangles
    {
        get => triangles;
        set => Change(ref triangles, value);
    }

    public Bounds Bounds => bounds ??= Bounds.Around(vertices);

    /// <summary>Of a skinned mesh: the bones of each corner, and for every bone the way from the mesh into its own space at rest.</summary>
    internal BoneWeights[] Weights { get; set; } = [];
    internal Matrix4x4[] ToBones { get; set; } = [];

    public void Clear()
    {
        (Vertices, Normals, Uv, Colors, Triangles) = ([], [], [], [], []);
    }

    /// <summary>One mesh out of several, each put in its place.</summary>
    public static Mesh Combine(IReadOnlyList<(Mesh Mesh, Matrix4x4 Place)> parts) => MeshShapes.Combine(parts);

    protected internal override void Removed() => Painter.Forget(Id);

    void Change<T>(ref T[] array, T[] value)
    {
        array = value;
        bounds = null;
        Version++;
    }

    /// <summary>For a pose that was written into the arrays in place.</summary>
    internal void Changed()
    {
        bounds = null;
        Version++;
    }
}
