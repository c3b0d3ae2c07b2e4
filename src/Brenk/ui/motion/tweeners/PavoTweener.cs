/*
 * Carries mFactor, the share of the way, between 0 and 1 and lets a subclass show it. Start,
 * Update and Play go through Step, which waits out the delay, adds amountPerDelta times the
 * seconds, and then loops, turns back or finishes. Sample eases the share, sends it through
 * animationCurve and calls OnUpdate, where the subclass writes its value. The sign of
 * mAmountPerDelta is the direction of travel. Finish disables the component and sends
 * finishMessage to eventReceiver.
 */
namespace Brenk;

/// <summary>Moves one value of its object from frame to frame, along a curve of its template.</summary>
public abstract class PavoTweener : Behaviour
{
    const float AtOnce = 1000, Quarter = 1.5707964f, Whole = 6.2831855f;

    float mStartTime, mDuration, mAmountPerDelta = AtOnce, mFactor;
    /// <summary>
    /// True once the start time of this run is set; clearing it makes the next Step count the delay
    /// again.
    /// </summary>
    bool mStarted;

    public enum Method
    {
        Linear,
        EaseIn,
        EaseOut,
        EaseInOut,
        BounceIn,
        BounceOut,
    }

    public enum Style
    {
        Once,
        Loop,
        PingPong,
    }

    public enum Trigger
    {
        OnClick,
        OnHover,
        OnPress,
        OnHoverTrue,
        OnHoverFalse,
        OnPressTrue,
        OnPressFalse,
        OnActivate,
        OnActivateTrue,
        OnActivateFalse,
        OnDoubleClick,
        OnSelect,
        OnSelectTrue,
        OnSelectFalse,
    }

    public enum EnableCondition
    {
        DoNothing,
        EnableThenPlay,
        IgnoreDisabledState,
    }

    public enum DisableCondition
    {
        DisableAfterReverse = -1,
        DoNotDisable,
        DisableAfterForward,
    }

    public enum Direction
    {
        Reverse = -1,
        Toggle,
        Forward,
    }

    /// <summary>The one that is just telling its end.</summary>
    public static PavoTweener? current { get; private set; }

    [TemplateField] public Method method { get; set; }
    [TemplateField] public Style style { get; set; }

    /// <summary>From the eased share of time to the share of way.</summary>
    [TemplateField] public Curve? animationCurve { get; set; } = Curve.Straight();

    /// <summary>Seconds.</summary>
    [TemplateField] public float delay { get; set; }
    [TemplateField] public float duration { get; set; } = 1;

    /// <summary>Lets easing in and out begin and end more slowly.</summary>
    [TemplateField] public bool sharperCurves { get; set; }

    /// <summary>Those of one number are played together.</summary>
    [TemplateField] public int tweenSet { get; set; }

    /// <summary>At its end it calls this method of all that sits on that object.</summary>
    [TemplateField] public SceneObject? eventReceiver { get; set; }
    [TemplateField] public string? finishMessage { get; set; }

    /// <summary>The share that it goes in a second, negative on the way back.</summary>
    public float amountPerDelta
    {
        get
        {
            if (duration == 0)
                return AtOnce;

            // Worked out again only when duration has changed. CopySign keeps the way it is going:
            // on the way back, a new duration of 0.5 gives -2.
            if (mDuration != duration)
            {
                mDuration = duration;
                mAmountPerDelta = MathF.CopySign(1 / duration, mAmountPerDelta);
            }

            return mAmountPerDelta;
        }
    }

    /// <summary>Where it is, from 0 to 1.</summary>
    public float tweenFactor
    {
        get => mFactor;
        set => mFactor = Numbers.Clamp01(value);
    }

    public Direction direction => amountPerDelta < 0 ? Direction.Reverse : Direction.Forward;

    /// <summary>Whether the player's focus is on an object.</summary>
    public static bool IsSelect(SceneObject go) => EventSystem.Current?.Selected == go;

    /// <summary>Begins anew on the object's own tweener, which is made when there is none.</summary>
    public static T Begin<T>(SceneObject go, float duration) where T : PavoTweener, new()
    {
        // Reuses just a tweener of set 0, so those of other sets stay untouched.
        var tweener = go.Components.OfType<T>().FirstOrDefault(one => one.tweenSet == 0) ?? go.Add<T>();
        tweener.Begin(duration);
        return tweener;
    }

    void Begin(float seconds)
    {
        (duration, mStarted, mFactor) = (seconds, false, 0);
        // Needs the new duration in place, since amountPerDelta works out the speed from it. A
        // reused tweener keeps its delay, method and sharperCurves.
        mAmountPerDelta = MathF.Abs(amountPerDelta);
        (style, animationCurve) = (Style.Once, Curve.Straight());
        (eventReceiver, finishMessage) = (null, null);
        Enabled = true;
    }

    /// <summary>Without time there is nothing to wait for.</summary>
    protected void EndAtOnce()
    {
        if (duration > 0)
            return;

        // Subclasses call this after setting both ends, because it shows the last one. No finish
        // message is sent on this path.
        Sample(1, true);
        Enabled = false;
    }

    public void Play() => Play(true);
    public void PlayForward() => Play(true);
    public void PlayReverse() => Play(false);

    public void Play(bool forward)
    {
        // Goes on from where mFactor stands: Play(false) at 0.3 runs back from 0.3. Enabled is set
        // before Step because that step may finish and disable it again.
        mAmountPerDelta = MathF.Abs(amountPerDelta) * (forward ? 1 : -1);
        Enabled = true;
        Step(Clock.Delta);
    }

    /// <summary>Goes the other way.</summary>
    public void Toggle()
    {
        // From 0 it can only go forward; anywhere else it turns round, also halfway.
        mAmountPerDelta = mFactor > 0 ? -amountPerDelta : MathF.Abs(amountPerDelta);
        Enabled = true;
    }

    public void ResetToBeginning()
    {
        mStarted = false;
        // The beginning is the end it leaves from, so 1 when it runs back.
        mFactor = amountPerDelta < 0 ? 1 : 0;
        Sample(mFactor, false);
    }

    /// <summary>Shows a moment.</summary>
    public void Sample(float factor, bool isFinished)
    {
        var share = Ease(Numbers.Clamp01(factor));
        OnUpdate(animationCurve?.At(share) ?? share, isFinished);
    }

    public virtual void SetStartToCurrentValue() { }
    public virtual void SetEndToCurrentValue() { }

    protected abstract void OnUpdate(float factor, bool isFinished);

    protected override void Start() => Step(Clock.Delta);
    protected override void Update(float seconds) => Step(seconds);
    protected override void OnDisable() => mStarted = false;

    void Step(float seconds)
    {
        if (!mStarted)
        {
            (mStarted, mStartTime) = (true, Clock.Game + delay);
            // The first step takes no time, so the frame before the start does not count as
            // progress.
            seconds = 0;
        }

        if (Clock.Game < mStartTime)
            return;

        mFactor += duration == 0 ? 1 : amountPerDelta * seconds;
        // Reaching exactly 1 does not finish it yet; the next step goes beyond and does.
        if (style == Style.Once && (duration == 0 || mFactor is > 1 or < 0))
        {
            Finish();
            return;
        }

        if (style == Style.Loop && mFactor > 1)
            mFactor -= MathF.Floor(mFactor);
        else if (style == Style.PingPong && mFactor is > 1 or < 0)
            TurnBack();
        Sample(mFactor, false);
    }

    void TurnBack()
    {
        // Reflects the overshoot: 1.2 becomes 0.8 and runs back, -0.3 becomes 0.3 and runs
        // forward. Of a very long frame just the fraction counts, so 2.3 gives 0.7.
        var beyond = mFactor > 1 ? mFactor : -mFactor;
        beyond -= MathF.Floor(beyond);
        mFactor = mFactor > 1 ? 1 - beyond : beyond;
        mAmountPerDelta = -mAmountPerDelta;
    }

    void Finish()
    {
        mFactor = Numbers.Clamp01(mFactor);
        Sample(mFactor, true);
        // Disabled before the message goes out, so that a listener can play it again without its
        // being stopped afterwards. While current is this tweener, a finish caused by its own
        // message sends no second one.
        Enabled = false;
        if (current == this || !eventReceiver.IsAlive() || string.IsNullOrEmpty(finishMessage))
            return;

        // Kept and put back in the finally block, so that another tweener finishing inside a
        // listener hands current back, even when a listener throws.
        var last = current;
        current = this;
        try
        {
            foreach (var listener in eventReceiver.Components.ToArray())
                Messages.Send(listener, finishMessage, this);
        }
        finally
        {
            current = last;
        }
    }

    float Ease(float v)
    {
        // Up to rounding, each method leads 0 to 0 and 1 to 1. At 0.5 EaseIn gives about 0.29 and
        // EaseOut about 0.71; sharperCurves moves them to about 0.09 and 0.91.
        switch (method)
        {
            case Method.EaseIn:
                v = 1 - MathF.Sin(Quarter * (1 - v));
                return sharperCurves ? v * v : v;
            case Method.EaseOut:
                v = MathF.Sin(Quarter * v);
                return sharperCurves ? 1 - (1 - v) * (1 - v) : v;
            case Method.EaseInOut:
                v -= MathF.Sin(v * Whole) / Whole;
                return sharperCurves ? Sharpen(v * 2 - 1) : v;
            case Method.BounceIn:
                return Bounce(v);
            case Method.BounceOut:
                return 1 - Bounce(1 - v);
            default:
                return v;
        }
    }

    static float Sharpen(float v)
    {
        // Takes -1 to 1 and returns 0 to 1, pressed towards the nearer end: -0.5 gives 0.125 in
        // place of 0.25.
        var rest = 1 - MathF.Abs(v);
        return MathF.CopySign(1 - rest * rest, v) * 0.5f + 0.5f;
    }

    /// <summary>
    /// Rises to about 1, then dips to 0.75, 0.9375 and 0.984375, coming back to about 1 after each.
    /// So BounceIn hops near its end and BounceOut, its mirror, near its start.
    /// </summary>
    static float Bounce(float v) => v switch
    {
        < 0.363636f => 7.5685f * v * v,
        < 0.727272f => Hop(v - 0.545454f, 0.75f),
        < 0.90909f => Hop(v - 0.818181f, 0.9375f),
        _ => Hop(v - 0.9545454f, 0.984375f),
    };

    static float Hop(float v, float height) => 7.5625f * v * v + height;
}
