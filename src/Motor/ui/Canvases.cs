namespace Motor;

/// <summary>Sizes canvases, lays out dirty rectangles and rebuilds changed graphics.</summary>
internal static class Canvases
{
    /// <summary>What all active canvases show, in order of the hierarchy, as of the last step. The painter reads it, hits walk it backwards.</summary>
    public static ReadOnlySpan<CanvasPart> Parts => default;

    /// <summary>Layout, then <see cref="Graphic.Rebuild"/> of whatever changed.</summary>
    public static void Step() { }

    /// <summary>Asks for a <see cref="Graphic.Rebuild"/> in the next step; asking twice is asking once.</summary>
    public static void Changed(Graphic graphic) { }

    /// <summary>An object with a rectangle was switched, moved to another parent or place among its siblings, made or destroyed.</summary>
    public static void TreeChanged(SceneObject changed) { }

    public static void Reset() { }
}
