namespace Motor;

/// <summary>Shows what lies below its object only inside its rectangle. Of a turned one the upright box around it counts.</summary>
public class RectMask : Component
{
    /// <summary>The next active one above it, as of the last change of the tree.</summary>
    internal RectMask? Outer;

    /// <summary>The part of the world that it and those around it leave: smallest x and y, largest x and y.</summary>
    internal Vector4 Clip
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            Owner.Rect!.Corners(corners);
            var min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
            var max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));

            var outer = Outer?.Clip ?? CanvasPart.NoClip;
            return new Vector4(
                Math.Max(min.X, outer.X), Math.Max(min.Y, outer.Y), Math.Min(max.X, outer.Z), Math.Min(max.Y, outer.W));
        }
    }

    /// <summary>Whether the point is not cut away by this mask alone.</summary>
    internal bool LetsThrough(Vector2 screen, Camera camera) => Owner.Rect!.Covers(screen, camera);

    internal override void Added() => UIRect.Ensure(Owner);

    internal override void Activated() => Canvases.TreeChanged(Owner);

    internal override void Deactivated() => Canvases.TreeChanged(Owner);
}
