namespace Brenk;

/// <summary>The game's scroll view. It can rest with an item in the middle, and has scrollbars and arrows.</summary>
public class ScrollRectEx : ScrollView
{
    const float Longer = 0.01f;     // a content that is longer than its view by less needs no scrollbar

    readonly ScrollbarLink mAcross, mUp;
    Routine? mScrolling;

    public ScrollRectEx() => (mAcross, mUp) = (new ScrollbarLink(this, 0), new ScrollbarLink(this, 1));

    [TemplateField] public Scrollbar? horizontalScrollbar { get; set; }
    [TemplateField] public Scrollbar? verticalScrollbar { get; set; }
    [TemplateField] public ScrollbarVisibility horizontalScrollbarVisibility { get; set; } = ScrollbarVisibility.AutoHide;
    [TemplateField] public ScrollbarVisibility verticalScrollbarVisibility { get; set; } = ScrollbarVisibility.AutoHide;

    /// <summary>Between the bar and a view that makes room for it.</summary>
    [TemplateField] public float horizontalScrollbarSpacing { get; set; }
    [TemplateField] public float verticalScrollbarSpacing { get; set; }

    /// <summary>Bars fade instead of being switched.</summary>
    [TemplateField] public bool IsBarHideWithAlpha { get; set; }

    /// <summary>Bars are seen only while the list is dragged.</summary>
    [TemplateField] public bool IsBarHideWithDrag { get; set; }

    [TemplateField] public float TimeBarHide { get; set; } = 0.8f;

    /// <summary>The length of the bars' handles; -1: as the content has it.</summary>
    [TemplateField] public float ForceBarSizeRate { get; set; } = -1;

    /// <summary>How far the content can be pulled beyond its ends, in shares of the view.</summary>
    [TemplateField] public Vector2 ElasticLimitRate { get; set; } = Vector2.One;

    /// <summary>Seen while there is more to their side.</summary>
    [TemplateField] public SceneObject? GOArrowLeft { get; set; }
    [TemplateField] public SceneObject? GOArrowRight { get; set; }

    /// <summary>Whether drags and their speed move the content.</summary>
    [TemplateField] public bool contentMoveEnable { get; set; } = true;

    /// <summary>Another control hands its drags over and keeps the content in bounds itself.</summary>
    public bool IsDragByOther { get; set; }

    /// <summary>For controls that end a drag in its place; it does not raise this itself.</summary>
    public Signal<Vector2> onEndDrag { get; } = new();

    /// <summary>What was last asked for. The list scrolls either way.</summary>
    public bool IsEnable { get; private set; } = true;

    WrapPrefabSize? Config => field ??= Owner.GetInChildren<WrapPrefabSize>(inactive: true);

    protected override Vector2 ItemSize => Config is { } config ? config.CellSize + config.Spacing : Vector2.Zero;

    protected override Vector2 StretchLimit => movementType == MovementType.Elastic ? base.StretchLimit * ElasticLimitRate : base.StretchLimit;

    public void SetEnable(bool enable) => IsEnable = enable;

    public override Vector2 CalculateOffset(Vector2 delta) => IsDragByOther ? Vector2.Zero : base.CalculateOffset(delta);

    /// <summary>Moves there in so many seconds.</summary>
    public void ScrolllToHorizontalPercent(float endValue, float time)
    {
        StopMovement();
        mScrolling = MotorFunction.InvokeStart(this, ScrollAcross(endValue, time));
    }

    public override void StopMovement()
    {
        base.StopMovement();
        mScrolling?.Stop();
    }

    IEnumerator<Wait?> ScrollAcross(float end, float seconds)
    {
        var start = horizontalNormalizedPosition;
        for (var t = 0f; t < seconds; t += Clock.RealDelta)
        {
            horizontalNormalizedPosition = float.Lerp(start, end, t / seconds);
            yield return null;
        }

        horizontalNormalizedPosition = end;
    }

    // Most lists never have all of their rows as children; their grid knows where the others would be.
    private protected override Box Items() => content!.Owner.Get<WrapContent>()?.Items(ItemSize) ?? base.Items();

    protected override void PutContent(Vector2 position)
    {
        if (contentMoveEnable)
            base.PutContent(position);
    }

    protected override void LateUpdate(float seconds)
    {
        if (!content.IsAlive())
            return;

        FollowBars();
        ShowBars();
        base.LateUpdate(seconds);
        PlaceBars();
        ShowArrows();
    }

    void FollowBars()
    {
        if (mAcross.IsMoved(out var across))
            horizontalNormalizedPosition = across;
        if (mUp.IsMoved(out var up))
            verticalNormalizedPosition = up;
    }

    void ShowBars()
    {
        if (horizontalScrollbar == null && verticalScrollbar == null)
            return;

        UpdateBounds();
        mAcross.Show(horizontalScrollbar, horizontalScrollbarVisibility == ScrollbarVisibility.Permanent || IsBarNeeded(0));
        mUp.Show(verticalScrollbar, verticalScrollbarVisibility == ScrollbarVisibility.Permanent || IsBarNeeded(1));

        if (!viewport.IsAlive())
            return;
        if (horizontalScrollbarVisibility == ScrollbarVisibility.AutoHideAndExpandViewport)
            viewport.OffsetMin = viewport.OffsetMin with { Y = mAcross.Room(horizontalScrollbarSpacing) };
        if (verticalScrollbarVisibility == ScrollbarVisibility.AutoHideAndExpandViewport)
            viewport.OffsetMax = viewport.OffsetMax with { X = -mUp.Room(verticalScrollbarSpacing) };
    }

    bool IsBarNeeded(int axis) => Content.Size[axis] > Seen.Size[axis] + Longer && (!IsBarHideWithDrag || IsDragging);

    void PlaceBars()
    {
        mAcross.Place(horizontalNormalizedPosition, InSight(0));
        mUp.Place(verticalNormalizedPosition, InSight(1));
    }

    // The handle shrinks while the content is pulled beyond its end.
    float InSight(int axis) =>
        Content.Size[axis] > 0 ? (Seen.Size[axis] - MathF.Abs(CalculateOffset(Vector2.Zero)[axis])) / Content.Size[axis] : 1;

    void ShowArrows()
    {
        if (!horizontal || (GOArrowLeft == null && GOArrowRight == null))
            return;

        var (share, isLonger) = (horizontalNormalizedPosition, Content.Size.X > Seen.Size.X + Longer);
        if (GOArrowLeft.IsAlive())
            GOArrowLeft.Active = isLonger && share > 0;
        if (GOArrowRight.IsAlive())
            GOArrowRight.Active = isLonger && share < 1;
    }
}
