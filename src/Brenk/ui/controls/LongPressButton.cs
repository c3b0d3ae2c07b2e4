namespace Brenk;

/// <summary>A button that also knows when it is held.</summary>
public sealed class LongPressButton : ButtonEx
{
    PointerEvent? mCurrentEventData;
    bool mIsLongPressed, mIsDown;
    bool mIsLost;       // hidden under the finger

    /// <summary>Seconds until a press is a long one.</summary>
    [TemplateField] public float PressTime { get; set; } = 0.4f;

    /// <summary>Whether it fires again and again while it is held.</summary>
    [TemplateField] public bool IsRepeatLongPress { get; set; }

    public EventDataEvent onLongPress { get; } = new();
    public Signal onLongPressUp { get; } = new();
    public Signal onPressDown { get; } = new();
    public Signal onPressUp { get; } = new();
    public Signal onDownEnter { get; } = new();
    public Signal onDownExit { get; } = new();
    public Signal onNormalClick { get; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        mCurrentEventData = e;
        (mIsDown, mIsLongPressed, mIsLost) = (true, false, false);
        CancelCalls(PressLong);
        CallLater(PressLong, PressTime, IsRepeatLongPress ? PressTime : 0);
        onPressDown.Raise();
    }

    void PressLong()
    {
        mIsLongPressed = true;
        onLongPress.Raise(mCurrentEventData!);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        mIsDown |= mIsLost;
        Release();
    }

    protected override void OnFocus(bool focused) => Release();

    void Release()
    {
        CancelCalls(PressLong);
        if (!mIsDown)
            return;

        mIsDown = mIsLost = false;
        if (mIsLongPressed)
            onLongPressUp.Raise();
        onPressUp.Raise();
    }

    /// <summary>A long press is no click for those who listen to clicks.</summary>
    public override void OnPointerClick(PointerEvent e)
    {
        if (!mIsLongPressed)
            base.OnPointerClick(e);
        onNormalClick.Raise();
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        if (mIsDown)
            onDownEnter.Raise();
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        if (mIsDown)
            onDownExit.Raise();
    }

    // A finger that leaves it meanwhile tells nobody. One that is still there when it comes back tells so when it leaves.
    protected override void OnDisable()
    {
        CancelCalls(PressLong);
        mIsLost |= mIsDown;
        mIsDown = false;
    }

    public override void RemoveAllListeners()
    {
        base.RemoveAllListeners();
        onLongPress.Clear();
        onLongPressUp.Clear();
        onPressDown.Clear();
        onPressUp.Clear();
        onDownEnter.Clear();
        onDownExit.Clear();
        onNormalClick.Clear();
    }
}
