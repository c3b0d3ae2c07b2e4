namespace Brenk;

/// <summary>A button within a scroll view that also counts as clicked when the finger moved the list by a hair.</summary>
public sealed class DragClickButton : ButtonEx
{
    const float SecondsToNextLook = 0.5f;

    Vector2 mStartDrag;
    bool mIsPointerDown;
    DragClickButtonConfig? mConfig;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        (mStartDrag, mIsPointerDown) = (e.Position, true);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        mIsPointerDown = false;
        base.OnPointerClick(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (mIsPointerDown && Vector2.Distance(mStartDrag, e.Position) < mConfig!.dragDistance)
            OnPointerClick(e);
        mIsPointerDown = false;
    }

    protected override void Start() => CallLater(FindConfig, 0);

    // Cells are made before they get into their list.
    void FindConfig()
    {
        if (Owner.GetInParents<ScrollRectEx>() is not { } view)
        {
            CallLater(FindConfig, SecondsToNextLook);
            return;
        }

        mConfig = UtilGameObject.AddComponetIfNone<DragClickButtonConfig>(view.Owner);
        mConfig.AddListener(OnEndDrag);
    }

    protected override void OnDestroy() => mConfig.OrNull()?.RemoveListener(OnEndDrag);
}
