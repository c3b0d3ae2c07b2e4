using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Sizes canvases, lays out dirty rectangles and rebuilds changed graphics.</summary>
internal static class Canvases
{
    static readonly List<Canvas> active = [];       // in order of their ids
    static readonly CanvasParts parts = new();
    static bool isTreeNew;

    /// <summary>What all active canvases show, in order of the hierarchy, as of the last step. The painter reads it, hits walk it backwards.</summary>
    public static ReadOnlySpan<CanvasPart> Parts => parts.All;

    public static void Step()
    {
        for (var i = 0; i < active.Count; i++)
            active[i].Fit();
        Layout.Step();
        Graphic.RebuildChanged();

        if (isTreeNew)
        {
            isTreeNew = false;
            parts.Collect(active);
        }

        parts.Refresh();
    }

    /// <summary>An object with a rectangle was switched, moved to another parent or place among its siblings, made or destroyed.</summary>
    public static void TreeChanged(SceneObject changed)
    {
        isTreeNew = true;
        changed.Rect?.Settle();
        if (changed.Parent?.Get<LayoutGroup>() is { IsActive: true } group)
            Layout.Touch(group.Owner);
    }

    /// <summary>A component that decides what is shown below it came, went or was switched.</summary>
    public static void TreeChanged() => isTreeNew = true;

    public static void Add(Canvas canvas)
    {
        var at = active.Count;
        while (at > 0 && active[at - 1].Id > canvas.Id)
            at--;
        active.Insert(at, canvas);
        isTreeNew = true;
    }

    public static void Remove(Canvas canvas)
    {
        active.Remove(canvas);
        isTreeNew = true;
    }

    /// <summary>The parts that take input, with the groups' word on it.</summary>
    public static bool TakesInput(int part) => parts.TakesInput(part);

    public static void Reset()
    {
        active.Clear();
        parts.Clear();
        isTreeNew = false;
        Layout.Reset();
        Graphic.Reset();
    }
}
