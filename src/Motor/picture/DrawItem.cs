namespace Motor;

/// <summary>One draw call.</summary>
public struct DrawItem
{
    /// <summary>Drawn once per instance. Null: the triangles named by <see cref="FirstIndex"/> and <see cref="IndexCount"/>, with a single instance.</summary>
    public Mesh? Mesh;

    public int FirstIndex;
    public int IndexCount;
    public int FirstInstance;
    public int InstanceCount;

    /// <summary>Null counts as plain white.</summary>
    public Texture? Texture;

    /// <summary>A light that flows over the picture or a shape that cuts it, see <see cref="DrawInstance.Soft"/>; null: none.</summary>
    public Texture? Second;

    public ShaderFamily Family;
    public Blending Blending;
    public bool TestDepth;
    public bool WriteDepth;

    public MaskStep Mask;

    /// <summary>Draws only where the stencil holds at least this.</summary>
    public byte MaskLevel;

    /// <summary>Where on a model shade ends and light begins (x, y).</summary>
    public Vector4 Step;

    /// <summary>Colour of the light on a model's rim, and where it begins (w).</summary>
    public Vector4 Rim;

    /// <summary>Colour of the light on glazed parts, and where it begins (w).</summary>
    public Vector4 Glaze;
}
