namespace Motor;

/// <summary>Where and how a mesh is drawn once. Triangles of the frame are in the world already: their <see cref="World"/> changes nothing.</summary>
public struct DrawInstance
{
    public Matrix4x4 World;

    /// <summary>Multiplies the colour; w is the opacity.</summary>
    public Vector4 Tint;

    /// <summary>A colour mixed over the result, and how much of it (w).</summary>
    public Vector4 Blend;

    /// <summary>Scale (x, y) and offset (z, w) of the texture's coordinates.</summary>
    public Vector4 Uv;

    /// <summary>Only what lies in this box of the world is drawn: smallest x and y, largest x and y.</summary>
    public Vector4 Clip;

    /// <summary>
    /// How far the clip box fades inwards across and up (x, y, world units), how gray the picture is (z, 0 to 1), and how
    /// strongly the second texture is added as light (w); a w below 0 means that its opacity cuts the picture instead.
    /// </summary>
    public Vector4 Soft;

    /// <summary>
    /// With a second texture the scale (x, y) and offset (z, w) of its coordinates. Without one a rectangle that is cut out
    /// of the picture: its size and how far its middle lies from the picture's, as shares of the picture. Zero: none.
    /// </summary>
    public Vector4 Extra;
}
