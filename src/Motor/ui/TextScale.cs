namespace Motor;

/// <summary>How many pixels of the screen a unit of a canvas fills: letters are drawn that sharp.</summary>
internal struct TextScale
{
    const float Least = 0.1f, Most = 10, Tolerance = 0.0002f;

    float current, seen;

    /// <summary>That of the outermost canvas, whatever moves and scales the others for the moment.</summary>
    public static float Of(Canvas? canvas)
    {
        while (canvas?.Outer != null)
            canvas = canvas.Outer;
        return canvas?.TextScale.current is > 0 and var scale ? scale : 1;
    }

    /// <summary>Takes over a new scale once it rests: a camera that zooms would have all letters drawn in every size on its way.</summary>
    public bool Follow(Canvas canvas)
    {
        var last = seen;
        seen = Measure(canvas);
        var isFirst = current == 0;
        if (IsSame(seen, current) || !isFirst && !IsSame(seen, last))
            return false;

        current = seen;
        if (canvas.Owner.Get<CanvasScaler>() != null)
            Font.ScreenScale = current;
        return !isFirst;        // nothing was written for it yet
    }

    static bool IsSame(float a, float b) => MathF.Abs(a - b) < Tolerance * b;

    static float Measure(Canvas canvas)
    {
        if (canvas.View is not { } camera)
            return 1;

        const int Units = 100;
        var place = canvas.Owner.Position;
        var up = camera.Owner.Up * canvas.Owner.WorldScale.Y * Units;
        var pixels = (camera.ToScreen(place + up).Y - camera.ToScreen(place).Y) / Units;
        return pixels > Least && pixels < Most ? pixels : 1;    // or it is too far away, or behind the camera
    }
}
