namespace Motor;

public class Mask : Component
{
    public bool ShowGraphic { get; set; } = true;

    /// <summary>The next active mask above it, as of the last change of the tree.</summary>
    internal Mask? Outer;

    /// <summary>Whether the point, already inside the rectangle of something below, is not cut away by this mask alone.</summary>
    internal virtual bool LetsThrough(Vector2 screen, Camera? camera) => true;
}
