namespace Motor;

public struct DrawVertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public Color32 Color;
}
