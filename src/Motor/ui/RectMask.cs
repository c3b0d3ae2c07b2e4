namespace Motor;

/// <summary>Shows what lies below its object only inside its rectangle. In a turned canvas the upright box around the rectangle counts.</summary>
public class RectMask : Component
{
    /// <summary>The box in the world, as the painter puts it into the clip slot: least x and y, greatest x and y.</summary>
    internal Vector4 Box
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            Owner.Rect!.Corners(corners);
            var min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
            var max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
            return new Vector4(min.X, min.Y, max.X, max.Y);
        }
    }

    internal override void Added()
    {
        if (Owner.Rect == null)
            Owner.Add<UIRect>();
    }
}
