namespace Motor;

/// <summary>Tells how far along a control's track the pointer is.</summary>
internal static class Track
{
    /// <summary>As shares of the rectangle, beyond 0 to 1 outside of it.</summary>
    public static bool Find(UIRect track, PointerEvent e, out Vector2 share)
    {
        share = default;
        if (!track.FromScreen(e.Position, e.Press.Camera, out var world))
            return false;

        var area = track.Area;
        var local = track.Owner.PointToLocal(world);
        share = (new Vector2(local.X, local.Y) - area.Min) / Vector2.Max(area.Max - area.Min, new Vector2(float.Epsilon));
        return true;
    }
}
