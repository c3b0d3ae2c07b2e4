namespace Motor;

/// <summary>Shows what lies below its object only inside the shape of its graphic.</summary>
public class Mask : Component
{
    public bool ShowGraphic { get; set; } = true;

    /// <summary>The next active mask above it, as of the last change of the tree.</summary>
    internal Mask? Outer;

    /// <summary>How many masks lie around it.</summary>
    internal int Level => Outer == null ? 0 : Outer.Level + 1;

    /// <summary>Whether the point, already inside the rectangle of something below, is not cut away by this mask alone.</summary>
    internal bool LetsThrough(Vector2 screen, Camera camera) =>
        Owner.Rect!.Covers(screen, camera) && (Owner.Get<Graphic>()?.TakesHit(screen, camera) ?? true);

    internal override void Activated() => Canvases.TreeChanged(Owner);

    internal override void Deactivated() => Canvases.TreeChanged(Owner);
}
