/*
 * Runs each drag through up to two phases. At first every step is handed to the list above, so
 * that it scrolls, while the item follows the finger upwards; once it is past the threshold, the
 * list's drag is ended and only the drag-out signals are raised. Drags of the guide come over the
 * control channel and take the same path as those of a finger.
 */
using Brenk.Guide;

namespace Brenk;

/// <summary>An item that can be pulled up out of its list, while drags to the side still scroll the list.</summary>
public sealed class DragItem : Behaviour, IDragBegin, IDrag, IDragEnd, IPointerDown, IPointerUp
{
    ScrollRectEx? mScv;
    ScrollRectDragEvent? mDrags;
    /// <summary>
    /// The event the drag began with, and the mark that a drag is on: null makes further steps and
    /// ends do nothing.
    /// </summary>
    PointerEvent? mFinger;
    bool mIsDraggingOut;

    /// <summary>So far up, in units of its parent, it leaves the list.</summary>
    [TemplateField] public float Threadhold { get; set; } = 60;

    public ButtonEx.EventDataEvent onDrag { get; } = new();
    public ButtonEx.EventDataEvent onDragBegin { get; } = new();
    public ButtonEx.EventDataEvent onDragEnd { get; } = new();
    public ButtonEx.EventDataEvent onDown { get; } = new();
    public ButtonEx.EventDataEvent onUp { get; } = new();

    /// <summary>Raised once, when it leaves the list, and then the next one for each further step.</summary>
    public ButtonEx.EventDataEvent onDragOutAtFirst { get; } = new();
    public ButtonEx.EventDataEvent onDragOut { get; } = new();

    public void OnPointerDown(PointerEvent e) => onDown.Raise(e);
    public void OnPointerUp(PointerEvent e) => onUp.Raise(e);

    public void OnDragBegin(PointerEvent e)
    {
        mScv.OrNull()?.OnDragBegin(e);
        mDrags.OrNull()?.OnDragBegin(e);
        onDragBegin.Raise(e);
        mFinger = e;
    }

    public void OnDrag(PointerEvent e)
    {
        if (mFinger == null)
            return;

        if (mIsDraggingOut)
        {
            onDragOut.Raise(e);
            return;
        }

        mScv.OrNull()?.OnDrag(e);
        mDrags.OrNull()?.OnDrag(e);
        onDrag.Raise(e);
        // Only the height follows the finger. With a threshold of 60, a local height of 45 keeps
        // following, 61 leaves the list, and anything below 0 snaps back to the resting place at
        // local zero.
        Owner.Position = Owner.Position with { Y = UICamera.Instance.FromScreenPoint(new Vector3(e.Position, 0)).Y };
        if (Owner.LocalPosition.Y < 0)
            Owner.LocalPosition = Vector3.Zero;
        else if (Owner.LocalPosition.Y > Threadhold)
            LeaveList(e);
    }

    void LeaveList(PointerEvent e)
    {
        // The list gets its end here, so OnDragEnd must not send it a second one; mIsDraggingOut
        // tells it so.
        EndScroll(e);
        Owner.LocalPosition = Vector3.Zero;
        mIsDraggingOut = true;
        onDragOutAtFirst.Raise(e);
    }

    void EndScroll(PointerEvent e)
    {
        mScv.OrNull()?.OnDragEnd(e);
        mDrags.OrNull()?.OnDragEnd(e);
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (mFinger == null)
            return;

        // The fields are cleared before onDragEnd is raised, so a listener that disables the item
        // does not cause a second end.
        if (!mIsDraggingOut)
            EndScroll(e);
        (mFinger, mIsDraggingOut) = (null, false);
        Owner.LocalPosition = Vector3.Zero;
        onDragEnd.Raise(e);
    }

    protected override void OnCreate()
    {
        // Without a list above, both stay null and the item drags without scrolling anything.
        mScv = Owner.GetInParents<ScrollRectEx>();
        mDrags = mScv?.Owner.Get<ScrollRectDragEvent>();
    }

    protected override void OnEnable()
    {
        Facade.CtrlChannel.AddListener<GuideDragData>(ConstCtrl.GuideDragBegin, GuideBegin);
        Facade.CtrlChannel.AddListener<GuideDragData>(ConstCtrl.GuideDrag, GuideDrag);
        Facade.CtrlChannel.AddListener<GuideDragData>(ConstCtrl.GiodeDragEnd, GuideEnd);
    }

    protected override void OnDisable()
    {
        Facade.CtrlChannel.RemoveListener<GuideDragData>(ConstCtrl.GuideDragBegin, GuideBegin);
        Facade.CtrlChannel.RemoveListener<GuideDragData>(ConstCtrl.GuideDrag, GuideDrag);
        Facade.CtrlChannel.RemoveListener<GuideDragData>(ConstCtrl.GiodeDragEnd, GuideEnd);
        Forget();
    }

    void GuideBegin(int key, GuideDragData drag) => Follow(drag, OnDragBegin);
    void GuideDrag(int key, GuideDragData drag) => Follow(drag, OnDrag);
    void GuideEnd(int key, GuideDragData drag) => Follow(drag, OnDragEnd);

    /// <summary>
    /// Each enabled item hears the guide's messages, so those meant for another object are dropped
    /// here.
    /// </summary>
    void Follow(GuideDragData drag, Action<PointerEvent> step)
    {
        if (drag.GO == Owner && drag.Data != null)
            step(drag.Data);
    }

    /// <summary>
    /// Gaining and losing focus, pausing and resuming alike end a running drag.
    /// </summary>
    protected override void OnPause(bool paused) => Forget();
    protected override void OnFocus(bool focused) => Forget();

    // Nobody will tell where the finger has gone.
    void Forget()
    {
        if (mFinger != null)
            OnDragEnd(mFinger);
    }
}
