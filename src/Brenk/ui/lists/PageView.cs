using Brenk;

/// <summary>
/// A list that turns page by page: a grid with one page a line, each page with its own small grid of items. Scripts know
/// it without a namespace and reach it through their view loader.
/// </summary>
[Lua]
public sealed class PageView : Behaviour
{
    const string PageTemplate = "UI/Common/prefab_common_empty.tmpl";
    const int None = -1;

    readonly Dictionary<SceneObject, int> mIndexDic = [];
    readonly List<LuaFunction> mFunctions = [];
    readonly List<Resource> mResources = [];
    PageViewConfig mPageViewConfig = null!;
    WrapContent? mWrap;
    ScrollRectEx? mScrollRect;
    SceneObject? mChildModel;
    LuaFunction? mOnCreateSubItem, mOnFillSubItem;
    WrapContent.OnCenterItem? mOnCenter;
    int mCount, mRequest, mMoveToIndex = None, mLastIndex = None;
    bool mHasPages;

    /// <summary>How many items there are on all pages.</summary>
    internal int Count
    {
        get => mCount;
        set => SetCellCount(value, true);
    }

    int EachPageCount => Math.Max(1, mPageViewConfig.EachPageCount);
    int Axis => mScrollRect!.horizontal ? 0 : 1;

    /// <summary>The functions get each new item with its place on the page, then the item and its number. The view owns them.</summary>
    internal void Set(string path, LuaFunction? onCreateItem, LuaFunction? onFillItem)
    {
        var request = ++mRequest;
        mFunctions.Own(onCreateItem, onFillItem);
        Load(path, template =>
        {
            // Of several templates the one asked for last counts, whichever comes first.
            if (request == mRequest)
                Set(template, onCreateItem, onFillItem);
        });
    }

    void Set(SceneObject template, LuaFunction? onCreateItem, LuaFunction? onFillItem)
    {
        (mChildModel, mOnCreateSubItem, mOnFillSubItem) = (template, onCreateItem, onFillItem);
        mFunctions.RemoveAll(IsOld);
        if (mWrap != null)
            ShowPages();
    }

    // Lets go of those that came with earlier templates.
    bool IsOld(LuaFunction function)
    {
        var isOld = function != mOnCreateSubItem && function != mOnFillSubItem;
        if (isOld)
            function.Dispose();
        return isOld;
    }

    /// <summary>Keeps the file for as long as the view lives.</summary>
    void Load(string path, Action<SceneObject> use) => GameMgr.Loader.LoadAsyncAsset(path, (res, _) =>
    {
        if (!this.IsAlive())
            return;

        if (res.Prefab is not { } template)
        {
            Logger.LogError($"{Owner.FullPath}: there is no template {path}.");
            return;
        }

        if (!mResources.Contains(res))
        {
            res.Retain();
            mResources.Add(res);
        }

        use(template);
    });

    internal void SetCellCount(int cellCount, bool isRePosition)
    {
        mCount = Math.Max(0, cellCount);
        if (isRePosition)
            mMoveToIndex = 0;
        if (mWrap != null)
            ShowCount(isRePosition);
    }

    /// <summary>Jumps to the page of an item.</summary>
    internal void MoveToIndex(int index)
    {
        if (!mHasPages)
            mMoveToIndex = index;
        else
            mWrap!.MoveToIndex(index / EachPageCount);
    }

    /// <summary>Glides there.</summary>
    internal void ScollTo(int index)
    {
        if (!mHasPages)
            mMoveToIndex = index;
        else
            mWrap!.ScrollToIndex(index / EachPageCount, -1);
    }

    /// <summary>The page in the middle, -1 when there is none.</summary>
    internal int GetIndex() => mWrap?.CurIndex() ?? None;

    /// <summary>Tells whenever another page comes into the middle.</summary>
    internal void AddCenterListener(WrapContent.OnCenterItem onCenter) => mOnCenter += onCenter;

    /// <summary>Its settings have changed.</summary>
    internal void RefreshConfig()
    {
        foreach (var page in Owner.Children)
        {
            if (page.Get<GridGroup>() is { } grid)
                Arrange(grid);
        }
    }

    protected override void OnCreate()
    {
        mScrollRect = Owner.GetInParents<ScrollRectEx>();
        if (mScrollRect == null)
        {
            Logger.LogError($"{Owner.FullPath}: a page view lies in a scroll view.");
            return;
        }

        mPageViewConfig = UtilGameObject.AddComponetIfNone<PageViewConfig>(Owner);
        mScrollRect.movementType = MovementType.Center;
        mWrap = UtilGameObject.AddComponetIfNone<WrapContent>(Owner);
        (mWrap.config.Spacing, mWrap.config.maxPerLine) = (mPageViewConfig.Spacing, 1);
        if (mPageViewConfig.IsFullSize)
            mWrap.SetCellSize(ViewSize);
        mWrap.AddCenterListener(OnCenterIndex);

        var drags = UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(mScrollRect.Owner);
        drags.onBeginDrag.Add(OnBeginDrag);
        drags.onEndDrag.Add(OnEndDrag);
        drags.onWheel.Add(OnWheel);
        if (mChildModel != null)
            ShowPages();
    }

    Vector2 ViewSize => new(mScrollRect!.Owner.Rect!.Width, mScrollRect.Owner.Rect.Height);

    // The pages are made anew: those that are there hold items of another template.
    void ShowPages()
    {
        if (mPageViewConfig.CellSize == Vector2.Zero)
        {
            mPageViewConfig.CellSize = new Vector2(mChildModel!.Rect!.Width, mChildModel.Rect.Height);
            if (!mPageViewConfig.IsFullSize)
                mWrap!.SetCellSize(mPageViewConfig.CellSize);
        }

        mIndexDic.Clear();
        Load(PageTemplate, page =>
        {
            mWrap!.Set(page, OnCreatePage, OnFillPage);
            mHasPages = true;
            ShowCount(false);
            if (mMoveToIndex > 0)
                MoveToIndex(mMoveToIndex);
            mMoveToIndex = None;
        });
    }

    void ShowCount(bool isRePosition)
    {
        var pages = (mCount + EachPageCount - 1) / EachPageCount;
        mPageViewConfig.pageIndex.OrNull()?.Count = pages;
        if (mChildModel != null)
            mWrap!.SetCellCount(pages, true, isRePosition);
    }

    void OnCreatePage(SceneObject page)
    {
        Arrange(page.Add<GridGroup>());
        ReloadChildCompoent.Get(
            page,
            (item, place) => mOnCreateSubItem.Tell(item, place),
            (item, place) => mOnFillSubItem.Tell(item, place + EachPageCount * mIndexDic[page]),
            "", mChildModel, null);
    }

    void OnFillPage(SceneObject page, int index)
    {
        mIndexDic[page] = index;
        AllReloadChildComponent.GetComponent(page)!.SetCount(Math.Clamp(mCount - EachPageCount * index, 0, EachPageCount));
    }

    void Arrange(GridGroup grid)
    {
        var isAcross = mScrollRect!.horizontal;
        grid.Align = Align.MiddleCenter;
        (grid.Limit, grid.ColumnsFirst) = (isAcross ? GridLimit.Rows : GridLimit.Columns, isAcross);
        (grid.Count, grid.CellSize, grid.Spacing) = (mPageViewConfig.maxPerLine, mPageViewConfig.CellSize, mPageViewConfig.Spacing);
    }

    void OnCenterIndex(SceneObject page, int index)
    {
        mPageViewConfig.pageIndex.OrNull()?.OnPage(index);
        mOnCenter?.Invoke(page, index);
    }

    void OnBeginDrag(PointerEvent e) => mLastIndex = GetIndex();

    // A short pull is enough for the next page, if it was long or quick enough.
    void OnEndDrag(PointerEvent e)
    {
        var page = GetIndex();
        if (page == mLastIndex)
            page += mPageViewConfig.MoveType == PageViewConfig.eMoveType.Distance
                ? Step(FromMiddle, mPageViewConfig.MoveDistance)
                : Step(mScrollRect!.velocity[Axis], mPageViewConfig.move2NextSpeed);
        mWrap!.ScrollToIndex(page, -1);
    }

    // Pulled to the right or down, the earlier pages come.
    int Step(float pull, float least) => MathF.Abs(pull) <= least ? 0 : pull > 0 == mScrollRect!.horizontal ? -1 : 1;

    float FromMiddle => Owner.Rect!.AnchoredPosition[Axis] + (mWrap!.CurCenterChild?.Rect!.AnchoredPosition[Axis] ?? 0);

    void OnWheel(PointerEvent e) => mWrap!.ScrollToIndex(GetIndex() + (e.Scroll > 0 ? -1 : 1), -1);

    // With the window the pages have changed their size, too.
    protected override void OnRectChanged()
    {
        if (mWrap == null || !mPageViewConfig.IsFullSize || mWrap.config.CellSize == ViewSize)
            return;

        var page = GetIndex();
        mWrap.SetCellSize(ViewSize.X, ViewSize.Y);
        if (page > 0)
            mWrap.MoveToIndex(page);
    }

    // Also when it was never switched on.
    protected override void Removed()
    {
        mFunctions.Release();
        mResources.ForEach(res => res.Release());
    }

    protected override void OnDestroy()
    {
        if (mScrollRect.OrNull()?.Owner.Get<ScrollRectDragEvent>() is not { } drags)
            return;

        drags.onBeginDrag.Remove(OnBeginDrag);
        drags.onEndDrag.Remove(OnEndDrag);
        drags.onWheel.Remove(OnWheel);
    }
}
