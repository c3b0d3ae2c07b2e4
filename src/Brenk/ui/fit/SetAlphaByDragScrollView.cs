namespace Brenk;

/// <summary>Shows something, a scrollbar for example, only while its list is dragged.</summary>
public sealed class SetAlphaByDragScrollView : SBehaviour
{
    float mStart, mTarget, mStartTime, mTweenTime;

    [TemplateField] public ScrollRectEx? _scrollView { get; set; }

    /// <summary>Whether it begins hidden each time it is switched on.</summary>
    [TemplateField] public bool ResetForEnable { get; set; } = true;

    /// <summary>Whether the list is looked for above it.</summary>
    [TemplateField] public bool InitInParent { get; set; }

    [TemplateField] public Graphic? Graphic { get; set; }

    /// <summary>At rest, and while the list is dragged.</summary>
    [TemplateField] public float MinAlpha { get; set; }
    [TemplateField] public float MaxAlpha { get; set; } = 1;

    /// <summary>Seconds to go when a drag has ended, and to come when one begins.</summary>
    [TemplateField] public float FadeTime { get; set; } = 0.5f;
    [TemplateField] public float FadeBackTime { get; set; } = 0.1f;

    protected override void InitMono()
    {
        if (InitInParent)
            _scrollView = Owner.GetInParents<ScrollRectEx>();
        if (_scrollView == null)
            return;

        var drags = UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(_scrollView.Owner);
        drags.onBeginDrag.Add(OnBeginDrag);
        drags.onEndDrag.Add(OnEndDrag);
    }

    protected override void DestroyMono()
    {
        if (_scrollView.OrNull()?.Owner.Get<ScrollRectDragEvent>() is not { } drags)
            return;

        drags.onBeginDrag.Remove(OnBeginDrag);
        drags.onEndDrag.Remove(OnEndDrag);
    }

    void OnBeginDrag(PointerEvent e) => Fade(MaxAlpha, FadeBackTime);
    void OnEndDrag(PointerEvent e) => Fade(MinAlpha, FadeTime);

    void Fade(float alpha, float seconds) =>
        (mStart, mTarget, mStartTime, mTweenTime) = (Graphic.OrNull()?.Color.A ?? 0, alpha, Clock.Real, seconds);

    protected override void OnEnable()
    {
        if (ResetForEnable && Graphic.IsAlive())
            ViewTool.SetAlpha(Graphic, MinAlpha);

        // A drag that ended while the list was hidden told nobody.
        if (mTarget != MinAlpha && _scrollView.OrNull() is not { IsDragging: true })
            Fade(MinAlpha, FadeTime);
    }

    protected override void Update(float seconds)
    {
        if (!Graphic.IsAlive())
            return;

        var share = mTweenTime > 0 ? (Clock.Real - mStartTime) / mTweenTime : 1;
        var alpha = Numbers.Lerp(mStart, mTarget, share);
        if (alpha != Graphic.Color.A)
            ViewTool.SetAlpha(Graphic, alpha);
    }
}
