namespace Brenk;

/// <summary>
/// Gives a part of a screen a sorting order of its own: a canvas within it, or effects that fly between two layers. The
/// tutorial lifts it above everything for a while.
/// </summary>
public class UIDepth : Behaviour
{
    readonly List<Renderer> mRenders = [];
    Canvas? mCanvas;
    Raycaster? mRaycaster;
    bool mIsOrigHasCavas, mIsStarted;
    int mOrigCanvasOrder;
    int? mGuideOrder;

    /// <summary>Its own order, unless the tutorial gives it one.</summary>
    [TemplateField] public int Order { get => mGuideOrder ?? field; set; }

    /// <summary>Whether the order counts from the canvas around it.</summary>
    [TemplateField] public bool IsDynamicCalcOrder { get => field && mGuideOrder == null; set; }

    /// <summary>Whether it orders renderers only, also on an object of the interface.</summary>
    [TemplateField] public bool IsForceUseRender { get; set; }

    /// <summary>Whether the canvas that it makes takes input.</summary>
    [TemplateField] public bool IsNeedEvent { get; set; }

    /// <summary>Looks for what it orders. Renderers that come later are not ordered before this is called again.</summary>
    public void InitCacheComponent()
    {
        if (!IsForceUseRender && Owner.Rect != null && mCanvas == null)
            TakeCanvas();
        Owner.GetAllInChildren(inactive: true, mRenders);
    }

    void TakeCanvas()
    {
        mCanvas = Owner.Get<Canvas>();
        mIsOrigHasCavas = mCanvas != null;
        mOrigCanvasOrder = mCanvas?.SortingOrder ?? 0;
        if (mIsOrigHasCavas)
            return;

        mCanvas = Owner.Add(new Canvas { OverrideSorting = true });
        if (IsNeedEvent)
            mRaycaster = Owner.Add<Raycaster>();
    }

    /// <summary>Applies the order that holds now.</summary>
    public virtual void ResetOrder()
    {
        if (!mIsStarted)
            return;

        var order = Order;
        if (IsDynamicCalcOrder && Owner.Parent?.GetInParents<Canvas>() is { } outer)
            order = outer.SortingOrder + order + 1;

        if (!IsForceUseRender && mCanvas.IsAlive())
            mCanvas.SortingOrder = order;
        foreach (var renderer in mRenders)
        {
            if (renderer.IsAlive())
                renderer.SortingOrder = order;
        }
    }

    public void TotalRefresh()
    {
        InitCacheComponent();
        ResetOrder();
    }

    public void SetEnable(bool enable)
    {
        if (enable)
            ResetOrder();
    }

    public void SetGuideOrder(int order)
    {
        mGuideOrder = order;
        ResetOrder();
    }

    public void ClearGuideOrder()
    {
        mGuideOrder = null;
        ResetOrder();
    }

    protected override void Start()
    {
        mIsStarted = true;
        TotalRefresh();
    }

    protected override void OnEnable()
    {
        ResetOrder();
        UIDepthMgr.Instance.AddUIDepth(this);
    }

    protected override void OnDisable() => UIDepthMgr.Instance.RemoveUIDepth(this);

    protected override void OnDestroy()
    {
        if (!mCanvas.IsAlive())
            return;

        if (mIsOrigHasCavas)
        {
            mCanvas.SortingOrder = mOrigCanvasOrder;
            return;
        }

        mCanvas.Destroy();
        mRaycaster?.Destroy();
    }
}
