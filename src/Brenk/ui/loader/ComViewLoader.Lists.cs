namespace Brenk;

// Grids and other lists: scripts make a child once and fill it whenever it shows another row, counted from 0.
public sealed partial class ComViewLoader
{
    /// <summary>The script gets each new child, then the child and its row.</summary>
    public void SetGrid(int name, string path, LuaFunction? onInit, LuaFunction? onFill, int maxPerLine)
    {
        var grid = Grid(name);
        grid._maxPerLine = maxPerLine;
        AddFunction(onInit, path);
        AddFunction(onFill, path);
        grid.Set(path, child => onInit.Tell(child), (child, index) => onFill.Tell(child, index));
    }

    public void SetGrid(string name, string path, LuaFunction? onInit, LuaFunction? onFill, int maxPerLine) =>
        SetGrid(GetHash(name), path, onInit, onFill, maxPerLine);

    public void SetGridCount(int name, int count, bool reposition) => Grid(name).SetCellCount(count, true, reposition);

    /// <summary>Fills every child that is seen again.</summary>
    public void SetGriUpdate(int name) => Grid(name).UpdateData();
    public void UpdateGrid(int name) => Grid(name).UpdateData();

    /// <summary>Brings a row into view at once.</summary>
    public void SetGridIndex(int name, int index) => Grid(name).MoveToIndex(index);

    /// <summary>Glides to a row, as fast as the grid's settings say.</summary>
    public void SetGridScollIndex(int name, int index) => Grid(name).ScrollToIndex(index, -1);
    public void SetGridScollIndexAndSpeed(int name, int index, float speed) => Grid(name).ScrollWithSpeed(index, speed);
    public void SetGridScollSpeed(int name, float speed) => Grid(name).config.speed = speed;

    /// <summary>The row nearest the middle, -1 when there is none.</summary>
    public int GetGridIndex(int name) => Grid(name).CurIndex();

    /// <summary>Called whenever the grid has moved, and when a drag begins or ends.</summary>
    public void SetGridMoveCall(int name, LuaFunction? function)
    {
        AddFunction(function);
        View(name).onValueChanged.Add(_ => function.Tell());
    }

    public void SetGridMoveBeginCall(int name, LuaFunction? function)
    {
        AddFunction(function);
        UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(View(name).Owner).onBeginDrag.Add(_ => function.Tell());
    }

    public void SetGridMoveEndCall(int name, LuaFunction? function)
    {
        AddFunction(function);
        UtilGameObject.AddComponetIfNone<ScrollRectDragEvent>(View(name).Owner).onEndDrag.Add(_ => function.Tell());
    }

    /// <summary>Called when all children of a new count are there. The grid owns it.</summary>
    public void SetGridCreateFinish(int name, LuaFunction? function) => Grid(name).OnCreateFinish = function;

    /// <summary>Lets a grid or page list come to rest with one child in the middle, and tells which.</summary>
    public void AddCenterComp(int name, LuaFunction? function, float speed)
    {
        if (function != null)
            AddFunction(function);

        var list = TryGetComp(eUIWidgetName.grid_, name) ?? GetComp(eUIWidgetName.pageView_, name);
        var view = ViewAround(list.Owner);
        var grid = list as WrapContent ?? view.Owner.GetInChildren<WrapContent>(inactive: false) ??
            throw new InvalidOperationException($"{view.Owner.FullPath} has no grid.");
        if (grid.Owner.Get<PageView>() == null && view.Owner.Get<CenterChild>() == null)
            view.Owner.Add(new CenterChild { centerSpeed = speed });
        grid.AddCenterListener((child, index) => function.Tell(child, index));
    }

    /// <summary>The script gets each new item with its place on the page, then the item and its number. The last value says nothing.</summary>
    public void SetPageView(int name, string path, LuaFunction? onInit, LuaFunction? onFill, int maxPerLine = 1) => Pages(name).Set(path, onInit, onFill);

    /// <summary>How many items there are; it can go back to the first page.</summary>
    public void SetPageViewCount(int name, int count, bool reposition) => Pages(name).SetCellCount(count, reposition);

    /// <summary>Jumps, or glides, to the page of an item.</summary>
    public void SetPageViewIndex(int name, int index) => Pages(name).MoveToIndex(index);
    public void SetPageViewScrollIndex(int name, int index) => Pages(name).ScollTo(index);

    /// <summary>The page in the middle, -1 when there is none.</summary>
    public int GetPageIndex(int name) => Pages(name).GetIndex();

    /// <summary>Called with each page that comes into the middle, and its number.</summary>
    public void AddPageViewCenter(int name, LuaFunction? function)
    {
        AddFunction(function);
        Pages(name).AddCenterListener((page, index) => function.Tell(page, index));
    }

    // Scripts may call these; they have no effect.
    public void SetGridCenter(int name, bool isCenter = false) { }
    public void SetGridCoroutine(int name, bool isCoroutine = false) { }

    /// <summary>The list owns the functions. Nothing is shown before <see cref="SetLoopRectIndex"/>.</summary>
    public void SetLoopRect(int name, string path, LuaFunction? onInit, LuaFunction? onFill, Component? content)
    {
        AddFunction(onInit, path);
        AddFunction(onFill, path);
        LoopRect(name).Set(path, onInit, onFill, content);
    }

    /// <summary>Negative: without end.</summary>
    public void SetLoopRectCount(int name, int count) => LoopRect(name).totalCount = count;
    public void SetLoopRectIndex(int name, int startIndex) => LoopRect(name).RefillCells(startIndex);
    public void SetLoopRectRefresh(int name) => LoopRect(name).RefreshCells();

    /// <summary>The fill function gets the cell, its row, and its place, which differs from the row in a list without end.</summary>
    public void SetRecycleSCVController(int name, string path, LuaFunction? onInit, LuaFunction? onFill)
    {
        var scroller = Scroller(name);
        scroller.Controller = new ScrollerControllerLua(scroller, mTable, path, onInit, onFill);
    }

    public void SetRecycleSCVCount(int name, int count) => Controller(name).SetData(count);
    public void SetRecycleSCVIndex(int name, int index) => Controller(name).JumpToIndex(index);
    public void SetRecycleSCVLoop(int name, bool isLoop) => Scroller(name).Loop = isLoop;
    public void SetAdjustPosCall(int name, LuaFunction? function, float min, float max) => Controller(name).SetAdjustPosCall(function, min, max);

    WrapContent Grid(int name) => Need<WrapContent>(eUIWidgetName.grid_, name);
    PageView Pages(int name) => Need<PageView>(eUIWidgetName.pageView_, name);
    PlenkoScrollRect LoopRect(int name) => Need<PlenkoScrollRect>(eUIWidgetName.loop_rect_, name);
    RecycleScroller Scroller(int name) => Need<RecycleScroller>(eUIWidgetName.recycle_scv_, name);

    ScrollerControllerLua Controller(int name) => Scroller(name).Controller ?? throw new InvalidOperationException($"{Scroller(name).Owner.FullPath} has no controller yet.");

    ScrollRectEx View(int name) => ViewAround(Grid(name).Owner);

    static ScrollRectEx ViewAround(SceneObject list) =>
        list.GetInParents<ScrollRectEx>() ?? throw new InvalidOperationException($"{list.FullPath} lies in no scroll view.");
}
