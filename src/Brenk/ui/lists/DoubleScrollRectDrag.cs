namespace Brenk;

/// <summary>Sits on a list within a list and hands on the drags that lead across its own direction.</summary>
public sealed class DoubleScrollRectDrag : Behaviour, IDragInit, IDragBegin, IDrag, IDragEnd
{
    ScrollRectEx? parentScrollRect;

    public void OnDragInit(PointerEvent e) { }
    public void OnDragBegin(PointerEvent e) => parentScrollRect.OrNull()?.OnDragBegin(e);
    public void OnDragEnd(PointerEvent e) => parentScrollRect.OrNull()?.OnDragEnd(e);

    public void OnDrag(PointerEvent e)
    {
        var (across, up) = (MathF.Abs(e.Delta.X), MathF.Abs(e.Delta.Y));
        if (parentScrollRect.OrNull() is { } outer && ((outer.horizontal && across > up) || (outer.vertical && across < up)))
            outer.OnDrag(e);
    }

    protected override void OnCreate() => FindOuter();
    protected override void OnParentChanged() => FindOuter();

    void FindOuter() => parentScrollRect = Owner.Parent?.GetInParents<ScrollRectEx>();
}
