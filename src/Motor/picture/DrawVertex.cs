namespace Motor;

/// <summary>A corner of the frame's own triangles: a place in the world, with its finished colour.</summary>
public struct DrawVertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public Color32 Color;
}
