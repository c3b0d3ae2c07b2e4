namespace Motor;

/// <summary>How many pixels of the screen a unit of a canvas fills: letters are drawn that sharp.</summary>
internal sealed class TextScale(Canvas canvas)
{
    float lastSeen;

    public float Value { get; private set; } = 1;

    /// <summary>Takes over a new scale when it rests, so that zooming does not draw all letters in every size on the way.</summary>
    public bool Follow()
    {
        var seen = Measure();
        var isNew = seen != Value && (seen == lastSeen || lastSeen == 0);
        if (isNew)
            Value = seen;
        lastSeen = seen;
        return isNew;
    }

    float Measure()
    {
        if (canvas.View is not { } camera)
            return 1;

        var place = canvas.Owner.Position;
        var scale = canvas.Owner.WorldScale.Y;
        var up = camera.ToScreen(place + camera.Owner.Up * scale) - camera.ToScreen(place);
        return MathF.Round(up.Y * 64) / 64 is > 0 and var pixels ? pixels : 1;
    }
}
