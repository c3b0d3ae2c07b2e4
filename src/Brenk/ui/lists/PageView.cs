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

    readonly Dictionary<SceneObject, int> indexDic = [];
    readonly List<LuaFunction> mFunctions = [];
    readonly List<Resource> mResources = [];
    PageViewConfig pageViewConfig = null!;
    WrapContent? wrap;
    ScrollRectEx? scrollRect;
    SceneObject? childModel;
    LuaFunction? onCreateSubItem, onFillSubItem;
    WrapContent.OnCenterItem? mOnCenter;
    int count, mRequest, moveToIndex = None, lastIndex = None;
    bool mHasPages;

    /// <summary>How many items there are on all pages.</summary>
    internal int Count
    {
        get => count;
        set => SetCellCount(value, true);
    }

    int EachPageCount => Math.Max(1, pageViewConfig.EachPageCount);
    int Axis => scrollRect!.horizontal ? 0 : 1;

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
        (childModel, onCreateSubItem, onFillSubItem) = (template, onCreateItem, onFillItem);
        mFunctions.RemoveAll(IsOld);
        if (wrap != null)
            ShowPages();
    }

    // Lets go of those that came with earlier templates.
    bool IsOld(LuaFunction function)
    {
        var isOld = function != onCreateSubItem && function != onFillSubItem;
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
        count = Math.Max(0, cellCount);
        if (isRePosition)
            moveToIndex = 0;
        if (wrap != null)
            ShowCount(isRePosition);
    }

    /// <summary>Jumps to the page of an item.</summary>
    internal void MoveToIndex(int index)
    {
        if (!mHasPages)
            moveToIndex = index;
        else
            wrap!.MoveToIndex(index / EachPageCount);
    }

    /// <summary>Glides there.</summary>
    internal void ScollTo(int index)
    {
        if (!mHasPages)
            moveToIndex = index;
        else
            wrap!.ScrollToIndex(index / EachPageCount, -1);
    }

    /// <summary>The page in the middle, -1 when there is none.</summary>
    internal int GetIndex() => wrap?.CurIndex() ?? None;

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
        scrollRect = Owner.GetInParents<ScrollRectEx>();
        if (scrollRect == null)
        {
            Logger.LogError($"{Owner.FullPath}: a page view lies in a scroll view.");
            return;
        }

        pageViewConfig = UtilGameObject.AddComponetIfNone<PageViewConfig>(Owner);
        scrollRect.movementType = MovementType.Center;
        wrap = UtilGameObject.AddComponetIfNone<WrapContent>(Owner);
        (wrap.config.Spacing, wrap.config.maxPerLine) = (pageViewConfig.Spacing, 1);
        if (pageViewConfig.IsFullSize)
            wrap.SetCellSize(ViewSize);
        wrap.AddCenterListener(OnCenterIndex);

        var drags = UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(scrollRect.Owner);
        drags.onBeginDrag.Add(OnBeginDrag);
        drags.onEndDrag.Add(OnEndDrag);
        drags.onWheel.Add(OnWheel);
        if (childModel != null)
            ShowPages();
    }

    Vector2 ViewSize => new(scrollRect!.Owner.Rect!.Width, scrollRect.Owner.Rect.Height);

    // The pages are made anew: those that are there hold items of another template.
    void ShowPages()
    {
        if (pageViewConfig.CellSize == Vector2.Zero)
        {
            pageViewConfig.CellSize = new Vector2(childModel!.Rect!.Width, childModel.Rect.Height);
            if (!pageViewConfig.IsFullSize)
                wrap!.SetCellSize(pageViewConfig.CellSize);
        }

        indexDic.Clear();
        Load(PageTemplate, page =>
        {
            wrap!.Set(page, OnCreatePage, OnFillPage);
            mHasPages = true;
            ShowCount(false);
            if (moveToIndex > 0)
                MoveToIndex(moveToIndex);
            moveToIndex = None;
        });
    }

    void ShowCount(bool isRePosition)
    {
        var pages = (count + EachPageCount - 1) / EachPageCount;
        pageViewConfig.pageIndex.OrNull()?.Count = pages;
        if (childModel != null)
            wrap!.SetCellCount(pages, true, isRePosition);
    }

    void OnCreatePage(SceneObject page)
    {
        Arrange(page.Add<GridGroup>());
        ReloadChildCompoent.Get(
            page,
            (item, place) => onCreateSubItem.Tell(item, place),
            (item, place) => onFillSubItem.Tell(item, place + EachPageCount * indexDic[page]),
            "", childModel, null);
    }

    void OnFillPage(SceneObject page, int index)
    {
        indexDic[page] = index;
        AllReloadChildComponent.GetComponent(page)!.SetCount(Math.Clamp(count - EachPageCount * index, 0, EachPageCount));
    }

    void Arrange(GridGroup grid)
    {
        var isAcross = scrollRect!.horizontal;
        grid.Align = Align.MiddleCenter;
        (grid.Limit, grid.ColumnsFirst) = (isAcross ? GridLimit.Rows : GridLimit.Columns, isAcross);
        (grid.Count, grid.CellSize, grid.Spacing) = (pageViewConfig.maxPerLine, pageViewConfig.CellSize, pageViewConfig.Spacing);
    }

    void OnCenterIndex(SceneObject page, int index)
    {
        pageViewConfig.pageIndex.OrNull()?.OnPage(index);
        mOnCenter?.Invoke(page, index);
    }

    void OnBeginDrag(PointerEvent e) => lastIndex = GetIndex();

    // A short pull is enough for the next page, if it was long or quick enough.
    void OnEndDrag(PointerEvent e)
    {
        var page = GetIndex();
        if (page == lastIndex)
            page += pageViewConfig.MoveType == PageViewConfig.eMoveType.Distance
                ? Step(FromMiddle, pageViewConfig.MoveDistance)
                : Step(scrollRect!.velocity[Axis], pageViewConfig.move2NextSpeed);
        wrap!.ScrollToIndex(page, -1);
    }

    // Pulled to the right or down, the earlier pages come.
    int Step(float pull, float least) => MathF.Abs(pull) <= least ? 0 : pull > 0 == scrollRect!.horizontal ? -1 : 1;

    float FromMiddle => Owner.Rect!.AnchoredPosition[Axis] + (wrap!.CurCenterChild?.Rect!.AnchoredPosition[Axis] ?? 0);

    void OnWheel(PointerEvent e) => wrap!.ScrollToIndex(GetIndex() + (e.Scroll > 0 ? -1 : 1), -1);

    // With the window the pages have changed their size, too.
    protected override void OnRectChanged()
    {
        if (wrap == null || !pageViewConfig.IsFullSize || wrap.config.CellSize == ViewSize)
            return;

        var page = GetIndex();
        wrap.SetCellSize(ViewSize.X, ViewSize.Y);
        if (page > 0)
            wrap.MoveToIndex(page);
    }

    // Also when it was never switched on.
    protected override void Removed()
    {
        mFunctions.Release();
        mResources.ForEach(res => res.Release());
    }

    protected override void OnDestroy()
    {
        if (scrollRect.OrNull()?.Owner.Get<ScrollRectDragEvent>() is not { } drags)
            return;

        drags.onBeginDrag.Remove(OnBeginDrag);
        drags.onEndDrag.Remove(OnEndDrag);
        drags.onWheel.Remove(OnWheel);
    }
}
