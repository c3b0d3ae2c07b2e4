namespace Motor;

/// <summary>Where somebody who wants to press an object has to put the finger.</summary>
internal static class Aim
{
    /// <summary>The middle of it on the screen, in pixels from the lower left.</summary>
    public static Vector2 At(SceneObject target)
    {
        var middle = target.Position;
        if (target.Rect is { } rect)
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            rect.Corners(corners);
            middle = (corners[0] + corners[2]) / 2;
        }

        var camera = target.GetInParents<Canvas>()?.View ?? Camera.Main ??
            throw new InvalidOperationException($"No camera shows '{target.FullPath}'.");
        var point = camera.ToScreen(middle);
        return new Vector2(point.X, point.Y);
    }
}
