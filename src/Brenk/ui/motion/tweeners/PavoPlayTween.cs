/*
 * Starts the PavoTweeners of a target object when the event chosen in trigger reaches this
 * component. Events pass through PlayOn, React, OnDragOut or OnEnable into Play(bool), which wakes
 * the target if allowed, gathers the tweeners of the wanted set into mTweens and sets each going.
 * Update then watches that same list until none is running, and may switch the target off.
 */
namespace Brenk;

public enum TweenDirection
{
    Reverse = -1,
    Toggle,
    Forward,
    Backward,
}

/// <summary>Plays the tweeners of an object when something happens to its own: a press, the pointer, the focus.</summary>
public sealed class PavoPlayTween : Behaviour, IPointerClick, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelect
{
    const float DoubleClick = 0.3f;         // seconds between two clicks

    readonly List<PavoTweener> mTweens = [];
    float mLastClick = float.MinValue;
    /// <summary>
    /// mStarted keeps OnEnable quiet until Start has run, mActivated remembers for OnDragOut that a
    /// two-way trigger was last switched on, and mIsPlaying tells Update that a run still waits for
    /// its end.
    /// </summary>
    bool mStarted, mActivated, mIsPlaying;

    /// <summary>Its own object when there is none.</summary>
    [TemplateField] public SceneObject? tweenTarget { get; set; }

    /// <summary>Which of its tweeners.</summary>
    [TemplateField] public int tweenSet { get; set; }

    [TemplateField] public PavoTweener.Trigger trigger { get; set; }
    [TemplateField] public TweenDirection playDirection { get; set; } = TweenDirection.Forward;
    [TemplateField] public bool resetOnPlay { get; set; }
    [TemplateField] public bool resetIfDisabled { get; set; }

    /// <summary>What to do when the target is switched off.</summary>
    [TemplateField] public PavoTweener.EnableCondition ifDisabledOnPlay { get; set; }

    /// <summary>Whether the target is switched off at the end.</summary>
    [TemplateField] public PavoTweener.DisableCondition disableWhenFinished { get; set; }

    [TemplateField] public bool includeChildren { get; set; }

    SceneObject Target => tweenTarget.OrNull() ?? Owner;

    public void Play(bool forward)
    {
        var target = Target;
        if (!target.ActiveInHierarchy)
        {
            // Only EnableThenPlay wakes an inactive target; with either other value the call ends
            // here and an earlier run stays as it was.
            if (ifDisabledOnPlay != PavoTweener.EnableCondition.EnableThenPlay)
                return;
            target.Active = true;
        }

        FindTweens(target);
        if (mTweens.Count == 0)
        {
            // With no tweener to wait for, the target goes at once, whichever end
            // disableWhenFinished names.
            if (disableWhenFinished != PavoTweener.DisableCondition.DoNotDisable)
                target.Active = false;
            return;
        }

        mIsPlaying = true;
        // Reverse swaps the two ways: Play(true) runs the tweeners back and Play(false) runs them
        // forward.
        forward ^= playDirection == TweenDirection.Reverse;
        foreach (var tween in mTweens)
            Play(tween, forward);
    }

    void FindTweens(SceneObject target)
    {
        if (includeChildren)
            target.GetAllInChildren(inactive: false, mTweens);
        else
            mTweens.Clear();
        if (!includeChildren)
            mTweens.AddRange(target.Components.OfType<PavoTweener>());
        mTweens.RemoveAll(tween => tween.tweenSet != tweenSet);
    }

    void Play(PavoTweener tween, bool forward)
    {
        if (playDirection == TweenDirection.Toggle)
        {
            tween.Toggle();
            return;
        }

        // The first Play gives the tweener its direction, which ResetToBeginning reads to choose 0
        // or 1 as the beginning. The second enables it again in case the first finished it, and
        // starts the delay anew.
        if (resetOnPlay || (resetIfDisabled && !tween.Enabled))
        {
            tween.Play(forward);
            tween.ResetToBeginning();
        }

        tween.Play(forward);
    }

    public void OnClick() => PlayOn(PavoTweener.Trigger.OnClick);
    public void OnDoubleClick() => PlayOn(PavoTweener.Trigger.OnDoubleClick);

    public void OnHover(bool isOver) =>
        React(isOver, PavoTweener.Trigger.OnHover, PavoTweener.Trigger.OnHoverTrue, PavoTweener.Trigger.OnHoverFalse);

    public void OnPress(bool isPressed) =>
        React(isPressed, PavoTweener.Trigger.OnPress, PavoTweener.Trigger.OnPressTrue, PavoTweener.Trigger.OnPressFalse);

    public void OnSelect(bool isSelected) =>
        React(isSelected, PavoTweener.Trigger.OnSelect, PavoTweener.Trigger.OnSelectTrue, PavoTweener.Trigger.OnSelectFalse);

    public void OnDragOver()
    {
        if (trigger == PavoTweener.Trigger.OnHover)
            OnHover(true);
    }

    public void OnDragOut()
    {
        // Plays back only what a two-way trigger switched on; clearing mActivated keeps a second
        // drag out from doing it again.
        if (!Enabled || !mActivated)
            return;

        mActivated = false;
        Play(false);
    }

    public void OnPointerClick(PointerEvent e)
    {
        OnClick();
        // Clicks at 10.0, 10.2 and 10.4 seconds give one double click, at 10.2: the pair clears
        // mLastClick, so the third click starts a new pair. OnClick has run for all three.
        var isSecond = Clock.Real - mLastClick < DoubleClick;
        mLastClick = isSecond ? float.MinValue : Clock.Real;
        if (isSecond)
            OnDoubleClick();
    }

    public void OnPointerEnter(PointerEvent e) => OnHover(true);
    public void OnPointerExit(PointerEvent e) => OnHover(false);
    public void OnPointerDown(PointerEvent e) => OnPress(true);
    public void OnPointerUp(PointerEvent e) => OnPress(false);

    void PlayOn(PavoTweener.Trigger wanted)
    {
        if (Enabled && trigger == wanted)
            Play(true);
    }

    // One trigger for both ways, or one for either.
    void React(bool isOn, PavoTweener.Trigger both, PavoTweener.Trigger on, PavoTweener.Trigger off)
    {
        // With OnHoverTrue only the pointer's coming passes; with OnHover its leaving passes too
        // and plays with false.
        if (!Enabled || (trigger != both && trigger != (isOn ? on : off)))
            return;

        mActivated = isOn && trigger == both;
        Play(isOn);
    }

    protected override void Start() => mStarted = true;

    protected override void OnEnable()
    {
        if (!mStarted)
            return;

        // Enabled again, it takes the present focus for its hover, as no pointer event may come to
        // tell it.
        OnHover(PavoTweener.IsSelect(Owner));
        if (trigger != PavoTweener.Trigger.OnActivate)
            return;

        Play(true);
        Play(playDirection == TweenDirection.Forward);
    }

    // When all have arrived, the target may go.
    protected override void Update(float seconds)
    {
        if (!mIsPlaying || disableWhenFinished == PavoTweener.DisableCondition.DoNotDisable)
            return;

        var hasArrived = true;
        foreach (var tween in mTweens)
        {
            if (tween.IsAlive() && tween.Enabled)
                return;
            // The two enums are compared by number, forward being 1 and reverse -1 in both. One
            // tweener that ended the other way keeps the target on.
            hasArrived &= (int)tween.direction == (int)disableWhenFinished;
        }

        mIsPlaying = false;
        if (hasArrived)
            Target.Active = false;
    }
}
