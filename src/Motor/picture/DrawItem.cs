namespace Motor;

public struct DrawItem
{
    public Mesh? Mesh;
    public int FirstIndex;
    public int IndexCount;
    public int FirstInstance;
    public int InstanceCount;
    public Texture? Texture;
    public Texture? Second;
    public ShaderFamily Family;
    public Blending Blending;
    public bool TestDepth;
    public bool WriteDepth;
    public MaskStep Mask;
    public byte MaskLevel;
    public Vector4 Step;
    public Vector4 Rim;
    public Vector4 Glaze;
}
