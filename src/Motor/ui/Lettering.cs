namespace Motor;

/// <summary>Has texts written anew when the screen or a camera shows them in another size, and when a font's texture has filled up.</summary>
internal static class Lettering
{
    public static void Step(ReadOnlySpan<Canvas> canvases, ReadOnlySpan<CanvasPart> shown)
    {
        var isNew = false;
        foreach (var canvas in canvases)
            if (canvas.Outer == null)
                isNew |= canvas.TextScale.Follow(canvas);

        isNew |= Font.MakeRoomInAll();
        if (!isNew)
            return;

        foreach (ref readonly var part in shown)
            if (part.Graphic.IsText)
                part.Graphic.MarkDirty();
    }
}
