namespace Motor;

public class RectMask : Component
{
    /// <summary>The next active one above it, as of the last change of the tree.</summary>
    internal RectMask? Outer;

    /// <summary>Whether the point is not cut away by this mask alone.</summary>
    internal virtual bool LetsThrough(Vector2 screen, Camera? camera) => true;
}
