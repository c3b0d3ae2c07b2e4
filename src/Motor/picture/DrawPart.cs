namespace Motor;

/// <summary>One renderer or graphic in the picture.</summary>
public struct DrawPart
{
    public SceneObject Source;
    public Texture? Texture;
    public int SortingOrder;

    /// <summary>Its place in <see cref="DrawList.Instances"/>.</summary>
    public int Instance;
}
