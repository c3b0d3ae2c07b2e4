namespace Motor;

/// <summary>Has texts written anew when the screen or a camera shows them in another size, and when a font's texture has filled up.</summary>
internal static class Lettering
{
    static int edition;

    public static void Step(ReadOnlySpan<Canvas> canvases, ReadOnlySpan<CanvasPart> shown)
    {
        var isNew = false;
        foreach (var canvas in canvases)
            if (canvas.Outer == null)
                isNew |= canvas.TextScale.Follow(canvas);

        isNew |= Font.MakeRoomInAll();
        if (!isNew)
            return;

        edition++;
        foreach (ref readonly var part in shown)
            Follow(part.Graphic);
    }

    /// <summary>Has a text written anew if it was last shown before all others were: its canvas may have been switched off.</summary>
    public static void Follow(Graphic graphic)
    {
        if (graphic.Edition == edition)
            return;

        graphic.Edition = edition;
        if (graphic.IsText)
            graphic.MarkDirty();
    }
}
