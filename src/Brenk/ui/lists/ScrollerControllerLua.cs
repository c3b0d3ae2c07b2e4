namespace Brenk;

/// <summary>Lets a script give and fill the cells of a <see cref="RecycleScroller"/>. It owns the functions.</summary>
public sealed class ScrollerControllerLua
{
    readonly RecycleScroller _target;
    LuaFunction? _onInitFunc, _onFillFunc, _onAdjustPosFunc;
    float _adjustPosMin, _adjustPosMax;

    /// <summary>The table is that of the view.</summary>
    public ScrollerControllerLua(RecycleScroller target, LuaTable? table, string resPath, LuaFunction? onInit, LuaFunction? onFill)
    {
        (_target, ResPath, _onInitFunc, _onFillFunc) = (target, resPath, onInit, onFill);
        CellSize = target.CellSize;
        target.Controller = this;
    }

    /// <summary>The template of its cells.</summary>
    public string ResPath { get; }

    public float CellSize { get; }
    public int Count { get; private set; }

    public int GetNumberOfCells(RecycleScroller scroller) => Count;
    public float GetCellViewSize(RecycleScroller scroller, int dataIndex) => CellSize;

    /// <summary>Tells the script to fill a cell; null while there is no template.</summary>
    public SceneObject? GetCellView(RecycleScroller scroller, int dataIndex, int cellIndex)
    {
        var cell = scroller.GetCell();
        if (cell != null)
            _onFillFunc.Tell(cell, dataIndex, cellIndex);
        return cell;
    }

    /// <summary>Called once for each cell that is made.</summary>
    public void OnCellInit(RecycleScroller scroller, SceneObject cellView) => _onInitFunc.Tell(cellView);

    /// <summary>Shows so many cells, from the start.</summary>
    public void SetData(int count)
    {
        Count = Math.Max(0, count);
        _target.Reload();
    }

    public void JumpToIndex(int index) => _target.JumpToDataIndex(index);

    /// <summary>Whenever the list has moved, the script hears for each cell how far from the middle it is, from min to max.</summary>
    public void SetAdjustPosCall(LuaFunction? call, float min, float max)
    {
        if (_onAdjustPosFunc != call)
            _onAdjustPosFunc?.Dispose();
        (_onAdjustPosFunc, _adjustPosMin, _adjustPosMax) = (call, min, max);
    }

    public void _onScrolled(RecycleScroller scroller, Vector2 val, float scrollPosition)
    {
        if (_onAdjustPosFunc != null)
            scroller.ReportCellCentreDistance(_adjustPosMin, _adjustPosMax, _onAdjustPosFunc);
    }

    public void Clear()
    {
        _onInitFunc?.Dispose();
        _onFillFunc?.Dispose();
        _onAdjustPosFunc?.Dispose();
        _onInitFunc = _onFillFunc = _onAdjustPosFunc = null;
    }
}
