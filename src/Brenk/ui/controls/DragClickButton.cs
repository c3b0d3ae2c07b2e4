namespace Brenk;

/// <summary>A button within a scroll view that also counts as clicked when the finger moved the list by a hair.</summary>
public sealed class DragClickButton : ButtonEx
{
    const float SecondsToNextLook = 0.5f;

    Vector2 m_StartDrag;
    bool isPointerDown;
    DragClickButtonConfig? config;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        (m_StartDrag, isPointerDown) = (e.Position, true);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        isPointerDown = false;
        base.OnPointerClick(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (isPointerDown && Vector2.Distance(m_StartDrag, e.Position) < config!.dragDistance)
            OnPointerClick(e);
        isPointerDown = false;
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

        config = UtilGameObject.AddComponetIfNone<DragClickButtonConfig>(view.Owner);
        config.AddListener(OnEndDrag);
    }

    protected override void OnDestroy() => config.OrNull()?.RemoveListener(OnEndDrag);
}
