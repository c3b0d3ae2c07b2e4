namespace Motor;

public struct DrawPart
{
    public SceneObject Source;
    public Texture? Texture;
    public int SortingOrder;
    public int Instance;
}
