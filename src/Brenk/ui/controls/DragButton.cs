/*
 * Combines two facts, whether a press is on and which side of the edge the pointer was last seen,
 * to choose the signal. Enter and exit update the side even without a press, but raise signals
 * only during one; each drag step then goes to onDragInside or onDragOutside.
 */
namespace Brenk;

/// <summary>A button that tells when the finger that pressed it leaves it and comes back.</summary>
public sealed class DragButton : Button, IDrag
{
    bool mIsPointerDown;
    DragState mState;

    enum DragState
    {
        /// <summary>
        /// Holds only until the first enter or exit; drag steps raise nothing till then.
        /// </summary>
        None,
        In,
        Out,
    }

    [TemplateField] public Signal onDragEnter { get; } = new();
    [TemplateField] public Signal onDragExit { get; } = new();
    [TemplateField] public DragEvent onDragInside { get; } = new();
    [TemplateField] public DragEvent onDragOutside { get; } = new();

    public sealed class DragEvent : Signal<PointerEvent>;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        mIsPointerDown = true;
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        mIsPointerDown = false;
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        if (mIsPointerDown)
            onDragEnter.Raise();
        mState = DragState.In;
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        if (mIsPointerDown)
            onDragExit.Raise();
        mState = DragState.Out;
    }

    public void OnDrag(PointerEvent e)
    {
        if (mIsPointerDown && mState != DragState.None)
            (mState == DragState.In ? onDragInside : onDragOutside).Raise(e);
    }

    /// <summary>
    /// Ends the press silently: no exit is raised, and drag steps stay mute until the next press.
    /// </summary>
    protected override void OnDisable() => mIsPointerDown = false;
}
