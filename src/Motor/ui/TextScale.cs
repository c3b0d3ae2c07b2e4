namespace Motor;

/// <summary>How many pixels of the screen a unit of a canvas fills: letters are drawn that sharp.</summary>
internal struct TextScale
{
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
        if (seen == current || seen != last && current > 0)
            return false;

        current = seen;
        if (canvas.Owner.Get<CanvasScaler>() != null)
            Font.ScreenScale = current;
        return true;
    }

    static float Measure(Canvas canvas)
    {
        if (canvas.View is not { } camera)
            return 1;

        var place = canvas.Owner.Position;
        var unit = camera.Owner.Up * canvas.Owner.WorldScale.Y;
        var pixels = camera.ToScreen(place + unit).Y - camera.ToScreen(place).Y;
        return Math.Max(1, MathF.Round(pixels * Font.ScaleSteps)) / Font.ScaleSteps;
    }
}
