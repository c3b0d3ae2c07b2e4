namespace Brenk;

/// <summary>Sits on a list within a list and hands on the drags that lead across its own direction.</summary>
public sealed class DoubleScrollRectDrag : Behaviour, IDragInit, IDragBegin, IDrag, IDragEnd
{
    ScrollRectEx? mParentScrollRect;

    public void OnDragInit(PointerEvent e) { }
    public void OnDragBegin(PointerEvent e) => mParentScrollRect.OrNull()?.OnDragBegin(e);
    public void OnDragEnd(PointerEvent e) => mParentScrollRect.OrNull()?.OnDragEnd(e);

    public void OnDrag(PointerEvent e)
    {
        var (across, up) = (MathF.Abs(e.Delta.X), MathF.Abs(e.Delta.Y));
        if (mParentScrollRect.OrNull() is { } outer && ((outer.horizontal && across > up) || (outer.vertical && across < up)))
            outer.OnDrag(e);
    }

    protected override void OnCreate() => FindOuter();
    protected override void OnParentChanged() => FindOuter();

    void FindOuter() => mParentScrollRect = Owner.Parent?.GetInParents<ScrollRectEx>();
}
