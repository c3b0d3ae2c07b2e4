namespace Motor;

public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;
    public bool Interactable { get; set; } = true;
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>The next active group above it, as of the last change of the tree.</summary>
    internal CanvasGroup? Outer;

    /// <summary>Its alpha times that of all groups around it.</summary>
    internal float TotalAlpha => Outer == null ? Alpha : Alpha * Outer.TotalAlpha;
}
