namespace Motor;

public struct DrawInstance
{
    public Matrix4x4 World;
    public Vector4 Tint;
    public Vector4 Blend;
    public Vector4 Uv;
    public Vector4 Clip;
    public Vector4 Soft;
    public Vector4 Extra;
}
