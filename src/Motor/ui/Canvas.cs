namespace Motor;

public sealed class Canvas : Component
{
    public CanvasMode Mode { get; set; }
    public Camera? Camera { get; set; }
    public float PlaneDistance { get; set; }
    public bool OverrideSorting { get; set; }
    public int SortingOrder { get; set; }
}
