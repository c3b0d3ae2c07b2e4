namespace Motor;

/// <summary>
/// Arranges what groups and fitters govern. Only rectangles that were marked are looked at, once a frame, each together
/// with everything whose place may hang on it.
/// </summary>
public static class Layout
{
    const int MostRounds = 8;

    static readonly List<UIRect> dirty = [], tops = [], resized = [];
    static bool hasComplained;

    /// <summary>It is arranged again near the end of the frame.</summary>
    public static void MarkDirty(UIRect rect)
    {
        if (rect.AwaitsLayout)
            return;

        rect.AwaitsLayout = true;
        dirty.Add(rect);
    }

    /// <summary>Arranges it and all below it at once.</summary>
    public static void Rebuild(UIRect rect)
    {
        Arrange(rect, 0);
        Arrange(rect, 1);       // heights may hang on widths, as those of texts do
    }

    /// <summary>How large its contents would like it to be: 0 across, 1 up.</summary>
    public static float Preferred(UIRect rect, int axis) =>
        MathF.Max(Min(rect, axis), Ask(rect, static (size, axis) => size.Preferred(axis), axis));

    internal static float Min(UIRect rect, int axis) => Ask(rect, static (size, axis) => size.Min(axis), axis);

    internal static float Flexible(UIRect rect, int axis) => Ask(rect, static (size, axis) => size.Flexible(axis), axis);

    /// <summary>A rectangle has another size: its components hear of it near the end of the frame.</summary>
    internal static void Resized(UIRect rect)
    {
        rect.HasNews = true;
        Announce(rect);
        if (IsGoverned(rect) || GroupOver(rect) != null)
            MarkDirty(rect);
    }

    /// <summary>What was resized while it was switched off is told when it is on.</summary>
    internal static void Announce(UIRect rect)
    {
        if (!rect.HasNews || rect.AwaitsNews || !rect.Owner.ActiveInHierarchy)
            return;

        rect.AwaitsNews = true;
        resized.Add(rect);
    }

    /// <summary>Something that groups and fitters ask about has changed on this object.</summary>
    internal static void Touch(SceneObject o)
    {
        if (o.Rect is { } rect)
            MarkDirty(rect);
    }

    /// <summary>Takes over something that groups and fitters ask about.</summary>
    internal static void Set<T>(Component part, ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        if (part.IsActive)
            Touch(part.Owner);
    }

    /// <summary>Arranges and tells in turns, because those who are told may change more.</summary>
    internal static void Step()
    {
        for (var round = 0; dirty.Count > 0 || resized.Count > 0; round++)
        {
            if (round == MostRounds)
            {
                Complain();
                return;
            }

            ArrangeDirty();
            TellResized();
        }
    }

    internal static void Reset()
    {
        dirty.Clear();
        resized.Clear();
        hasComplained = false;
    }

    static void ArrangeDirty()
    {
        foreach (var rect in dirty)
        {
            rect.AwaitsLayout = false;
            if (rect.IsDestroyed || !rect.Owner.ActiveInHierarchy)
                continue;

            var top = rect;
            while (GroupOver(top) is { } group)
                top = group.Owner.Rect!;
            if (!tops.Contains(top))
                tops.Add(top);
        }

        dirty.Clear();
        foreach (var top in tops)
            Rebuild(top);
        tops.Clear();
    }

    static void TellResized()
    {
        var count = resized.Count;
        for (var i = 0; i < count; i++)
        {
            var rect = resized[i];
            rect.AwaitsNews = false;
            if (rect.IsDestroyed || !rect.Owner.ActiveInHierarchy)
                continue;

            rect.HasNews = false;
            Tell(rect.Owner.Components);
        }

        resized.RemoveRange(0, count);
    }

    static void Tell(IReadOnlyList<Component> components)
    {
        for (var i = 0; i < components.Count; i++)
        {
            try
            {
                components[i].RectChanged();
            }
            catch (Exception e)
            {
                components[i].Report("OnRectChanged", e);
            }
        }
    }

    static void Arrange(UIRect rect, int axis)
    {
        var o = rect.Owner;
        if (!o.ActiveInHierarchy)
            return;

        if (ContentFitter.SizeOf(rect, axis) is { } size)
            rect.SetSize(axis, size);
        if (o.Get<LayoutGroup>() is { IsActive: true } group)
            group.Arrange(axis);

        var children = o.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Rect is { } child)
                Arrange(child, axis);
    }

    static bool IsGoverned(UIRect rect) =>
        rect.Owner.Get<LayoutGroup>() != null || rect.Owner.Get<ContentFitter>() != null;

    static LayoutGroup? GroupOver(UIRect rect) =>
        rect.Owner.Parent is { Rect: not null } parent && parent.Get<LayoutGroup>() is { IsActive: true } group ? group : null;

    /// <summary>The answer of the highest priority counts, among equals the largest. Who has no opinion is passed over.</summary>
    static float Ask(UIRect rect, Func<ILayoutSize, int, float> question, int axis)
    {
        var (best, priority) = (0f, int.MinValue);
        var components = rect.Owner.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutSize size || !components[i].IsActive || size.Priority < priority)
                continue;

            var answer = Answer(components[i], size);
            if (answer < 0)
                continue;

            best = size.Priority > priority ? answer : MathF.Max(best, answer);
            priority = size.Priority;
        }

        return best;

        // Games have such components of their own: one that fails has no opinion.
        float Answer(Component component, ILayoutSize size)
        {
            try
            {
                return question(size, axis);
            }
            catch (Exception e)
            {
                component.Report(nameof(ILayoutSize), e);
                return -1;
            }
        }
    }

    static void Complain()
    {
        if (hasComplained)
            return;

        hasComplained = true;
        var rect = dirty.Count > 0 ? dirty[0] : resized[0];
        Log.Warn($"The layout of '{rect.Owner.FullPath}' finds no rest: it changes whenever it is arranged.");
    }
}
