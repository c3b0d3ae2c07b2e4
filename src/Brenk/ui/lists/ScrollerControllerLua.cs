namespace Brenk;

/// <summary>Lets a script give and fill the cells of a <see cref="RecycleScroller"/>. It owns the functions.</summary>
public sealed class ScrollerControllerLua
{
    readonly RecycleScroller mTarget;
    LuaFunction? mOnInitFunc, mOnFillFunc, mOnAdjustPosFunc;
    float mAdjustPosMin, mAdjustPosMax;

    /// <summary>The table is that of the view.</summary>
    public ScrollerControllerLua(RecycleScroller target, LuaTable? table, string resPath, LuaFunction? onInit, LuaFunction? onFill)
    {
        (mTarget, ResPath, mOnInitFunc, mOnFillFunc) = (target, resPath, onInit, onFill);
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
            mOnFillFunc.Tell(cell, dataIndex, cellIndex);
        return cell;
    }

    /// <summary>Called once for each cell that is made.</summary>
    public void OnCellInit(RecycleScroller scroller, SceneObject cellView) => mOnInitFunc.Tell(cellView);

    /// <summary>Shows so many cells, from the start.</summary>
    public void SetData(int count)
    {
        Count = Math.Max(0, count);
        mTarget.Reload();
    }

    public void JumpToIndex(int index) => mTarget.JumpToDataIndex(index);

    /// <summary>Whenever the list has moved, the script hears for each cell how far from the middle it is, from min to max.</summary>
    public void SetAdjustPosCall(LuaFunction? call, float min, float max)
    {
        if (mOnAdjustPosFunc != call)
            mOnAdjustPosFunc?.Dispose();
        (mOnAdjustPosFunc, mAdjustPosMin, mAdjustPosMax) = (call, min, max);
    }

    public void _onScrolled(RecycleScroller scroller, Vector2 val, float scrollPosition)
    {
        if (mOnAdjustPosFunc != null)
            scroller.ReportCellCentreDistance(mAdjustPosMin, mAdjustPosMax, mOnAdjustPosFunc);
    }

    public void Clear()
    {
        mOnInitFunc?.Dispose();
        mOnFillFunc?.Dispose();
        mOnAdjustPosFunc?.Dispose();
        mOnInitFunc = mOnFillFunc = mOnAdjustPosFunc = null;
    }
}
