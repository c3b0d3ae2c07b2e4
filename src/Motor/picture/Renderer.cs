namespace Motor;

public abstract class Renderer : Component
{
    public Material Material { get; set; } = null!;
    public Material? SharedMaterial { get; set; }
    public int SortingOrder { get; set; }
    public Bounds Bounds => throw new NotImplementedException();
}
