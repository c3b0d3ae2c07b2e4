namespace Motor;

/// <summary>Sizes canvases, lays out dirty rectangles and rebuilds changed graphics.</summary>
internal static class Canvases
{
    static readonly Registry<Canvas> active = new();
    static readonly List<Graphic> changed = [];
    static readonly CanvasParts parts = new();
    static bool isTreeNew;

    /// <summary>What all active canvases show, in order of the hierarchy, as of the last step. The painter reads it, hits walk it backwards.</summary>
    public static ReadOnlySpan<CanvasPart> Parts => parts.All;

    /// <summary>Layout, then <see cref="Graphic.Rebuild"/> of whatever changed.</summary>
    public static void Step()
    {
        foreach (var canvas in active.Items)
            canvas.Fit();
        Lettering.Step(active.Items, Parts);
        Layout.Step();

        FollowTree();
        RebuildChanged();
        parts.Refresh();
    }

    /// <summary>Brings <see cref="Parts"/> up to date when the tree has changed since the last step.</summary>
    public static void FollowTree()
    {
        if (!isTreeNew)
            return;

        isTreeNew = false;
        parts.Collect(active.Items);
        parts.Refresh();
    }

    /// <summary>Asks for a <see cref="Graphic.Rebuild"/> in the next step; asking twice is asking once.</summary>
    public static void Changed(Graphic graphic)
    {
        if (graphic.AwaitsRebuild)
            return;

        graphic.AwaitsRebuild = true;
        changed.Add(graphic);
    }

    /// <summary>An object with a rectangle was switched, moved to another parent or place among its siblings, made or destroyed.</summary>
    public static void TreeChanged(SceneObject changed)
    {
        isTreeNew = true;
        changed.Rect?.Settle();
        if (changed.Parent?.Get<LayoutGroup>() is { IsActive: true } group)
            Layout.Touch(group.Owner);
    }

    public static void Add(Canvas canvas)
    {
        active.Add(canvas);
        isTreeNew = true;
    }

    public static void Remove(Canvas canvas)
    {
        active.Remove(canvas);
        isTreeNew = true;
    }

    public static void Reset()
    {
        active.Clear();
        changed.Clear();
        parts.Clear();
        isTreeNew = false;
        Layout.Reset();
        Font.Reset();
    }

    // One that changes itself while it is built waits for the next frame.
    static void RebuildChanged()
    {
        var count = changed.Count;
        for (var i = 0; i < count; i++)
        {
            var graphic = changed[i];
            graphic.AwaitsRebuild = false;
            if (!graphic.IsActive)
                continue;       // it asks again when it is switched on

            try
            {
                graphic.Rebuild();
            }
            catch (Exception e)
            {
                graphic.Report("Build", e);
            }
        }

        changed.RemoveRange(0, count);
    }
}
