namespace Motor;

/// <summary>Sizes canvases, lays out dirty rectangles and rebuilds changed graphics.</summary>
internal static class Canvases
{
    /// <summary>What all active canvases show, in order of the hierarchy, as of the last step. The painter reads it, hits walk it backwards.</summary>
    public static ReadOnlySpan<CanvasPart> Parts => default;

    public static void Step() { }

    /// <summary>An object with a rectangle was switched, moved to another parent or place among its siblings, made or destroyed.</summary>
    public static void TreeChanged(SceneObject changed) { }

    public static void Reset() { }
}
