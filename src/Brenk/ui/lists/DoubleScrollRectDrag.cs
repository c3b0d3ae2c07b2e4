namespace Brenk;

/// <summary>Sits on a list within a list and hands on the drags that lead across its own direction.</summary>
public sealed class DoubleScrollRectDrag : Behaviour, IDragInit, IDragBegin, IDrag, IDragEnd
{
    ScrollRectEx? mParentScrollRect;
    PointerEvent? mDrag;        // the outer list follows the first finger alone

    public void OnDragInit(PointerEvent e) { }

    public void OnDragBegin(PointerEvent e)
    {
        mDrag ??= e;
        mParentScrollRect.OrNull()?.OnDragBegin(e);
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (mDrag == e)
            mDrag = null;
        mParentScrollRect.OrNull()?.OnDragEnd(e);
    }

    public void OnDrag(PointerEvent e)
    {
        var (across, up) = (MathF.Abs(e.Delta.X), MathF.Abs(e.Delta.Y));
        if (mParentScrollRect.OrNull() is { } outer && ((outer.horizontal && across > up) || (outer.vertical && across < up)))
            outer.OnDrag(e);
    }

    // Nobody else tells the outer list when this one is hidden under the finger.
    protected override void OnDisable()
    {
        if (mDrag != null)
            OnDragEnd(mDrag);
    }

    protected override void OnCreate() => FindOuter();
    protected override void OnParentChanged() => FindOuter();

    void FindOuter() => mParentScrollRect = Owner.Parent?.GetInParents<ScrollRectEx>();
}
