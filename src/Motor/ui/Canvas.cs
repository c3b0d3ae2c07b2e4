namespace Motor;

public sealed class Canvas : Component
{
    public CanvasMode Mode { get; set; }
    public Camera? Camera { get; set; }
    public float PlaneDistance { get; set; }
    public bool OverrideSorting { get; set; }
    public int SortingOrder { get; set; }

    /// <summary>The order that counts: a nested canvas that does not override has its parent's.</summary>
    internal int Order => throw new NotImplementedException();

    /// <summary>Cameras whose mask holds this layer draw the canvas.</summary>
    internal int Layer => throw new NotImplementedException();

    /// <summary>The camera that input comes through.</summary>
    internal Camera? View => throw new NotImplementedException();
}
