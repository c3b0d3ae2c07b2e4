namespace Brenk;

// Where rows lie. The content hangs by its upper left corner on the middle of the view, each child by its middle on that
// corner. A line is a row of a vertical grid or a column of a horizontal one.
public sealed partial class WrapContent
{
    const int Smallest = 2;     // a cell that is smaller has no size at all
    const int Suspicious = 10;

    bool mHorizontal;
    int mLines;
    float mExtents, mAllPageHeightOrWidth;
    Vector2 mScrollSize, mSizeDelta, mFirstItemPos, mStartGridRootPos;

    /// <summary>From one child to the next.</summary>
    public int _cellWidth { get; set; }
    public int _cellHeight { get; set; }
    public int _maxPerLine { get; set; } = 1;

    // Scripts may write anything into the sizes.
    int Pitch => Math.Max(1, mHorizontal ? _cellWidth : _cellHeight);

    /// <summary>Where the content's upper left corner is, seen from the middle of the view.</summary>
    Vector2 Root
    {
        get => Owner.Rect!.AnchoredPosition;
        set => Owner.Rect!.AnchoredPosition = value;
    }

    /// <summary>For the next template; <see cref="SetCellSize(float, float)"/> takes effect at once.</summary>
    internal void SetCellSize(Vector2 cellSize) => config.CellSize = cellSize;

    public void SetCellSize(float width, float height)
    {
        config.CellSize = new Vector2(width, height);
        if (!mInitSuccess || width < Smallest || height < Smallest)
            return;

        (_cellWidth, _cellHeight) = ((int)width, (int)height);
        CountLines();
        setSize();
        SetFirstItemPos();
        Resetposition(true, true);
        if (IsChildMissing && Owner.ActiveInHierarchy)
            StartCreation(false);
    }

    /// <summary>Where all rows lie in the view: the box around the first and the last one.</summary>
    internal Box? Items(Vector2 size)
    {
        if (!mInitSuccess || mCellCount < 1)
            return null;

        var area = mScroll!.View.Area;
        var middle = (area.Min + area.Max) / 2 + Root;
        var (first, last) = (middle + GetPosByIndex(0), middle + GetPosByIndex(mCellCount - 1));
        return new Box(Vector2.Min(first, last) - size / 2, Vector2.Max(first, last) + size / 2);
    }

    // From now on there is a template; children of an earlier one go.
    void DoInit()
    {
        if (mChildModel == null || mScroll == null)
            return;

        StopRoutines();
        UtilGameObject.ClearChildren(Owner);
        mChildTrans.Clear();
        mInitSuccess = false;
        if (!FindPitch(mChildModel.Rect))
            return;

        mHorizontal = mScroll.horizontal;
        mLines = 0;
        Fit();
        mInitSuccess = true;
        SetFirstItemPos();
        SetCellCount(mCellCount, false, true);
        MoveToIndex(mMoveToIndex);
    }

    bool FindPitch(UIRect? template)
    {
        RefreshCellSize();
        if (config.maxPerLine >= 1)
            _maxPerLine = config.maxPerLine;
        _maxPerLine = Math.Max(_maxPerLine, 1);

        if (_cellWidth <= 1)
        {
            (_cellWidth, _cellHeight) = ((int)(template?.Width ?? 0), (int)(template?.Height ?? 0));
            if (_cellWidth <= Suspicious)
                Logger.LogError("滑动条缺少WrapPrefabSize配置组件");
        }

        return _cellWidth >= Smallest && _cellHeight >= Smallest;
    }

    void RefreshCellSize()
    {
        _cellWidth = (int)(config.CellSize.X + config.Spacing.X * 0.5f);
        _cellHeight = (int)(config.CellSize.Y + config.Spacing.Y * 0.5f);
    }

    // Takes the size of the view.
    void Fit()
    {
        var (view, rect) = (mScroll!.View, Owner.Rect!);
        mScrollSize = mSizeDelta = new Vector2(view.Width, view.Height);
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.Pivot = new Vector2(0, 1);
        rect.SizeDelta = mSizeDelta;
        Root = mStartGridRootPos = new Vector2(-mScrollSize.X, mScrollSize.Y) / 2;
        CountLines();
    }

    // There are never fewer than before, because the children stay.
    void CountLines()
    {
        var seen = (int)MathF.Ceiling((mHorizontal ? mScrollSize.X : mScrollSize.Y) / Pitch) + 1;
        mLines = config.ForceChildCount != -1 ? config.ForceChildCount : Math.Max(mLines, seen);
        mAllPageHeightOrWidth = Pitch * mLines;
        mExtents = mAllPageHeightOrWidth * 0.5f;
    }

    // The window or the screen around it has another size.
    void FitAgain()
    {
        var (wasAtStart, index) = (Root == mStartGridRootPos, IndexAtTarget());
        Fit();
        SetCellCount(mCellCount, false, true);
        if (!wasAtStart)
            MoveToIndex(index);
    }

    void SetFirstItemPos()
    {
        if (!mInitSuccess)
            return;

        var cell = new Vector2(_cellWidth, _cellHeight);
        var (lines, widest) = (LinesInUse, Math.Min(mCellCount, _maxPerLine));
        var used = cell * (mHorizontal ? new Vector2(lines, widest) : new Vector2(widest, lines));
        var full = cell * _maxPerLine;
        var first = config.CenterAlignment && Along(mScrollSize) >= lines * Pitch ? (mScrollSize + cell - used) / 2
            : mHorizontal ? new Vector2(cell.X, mScrollSize.Y + cell.Y - full.Y) / 2
            : new Vector2(mScrollSize.X + cell.X - full.X, cell.Y) / 2;
        mFirstItemPos = first with { Y = -first.Y };
    }

    int LinesInUse => (mCellCount + _maxPerLine - 1) / _maxPerLine;

    void setSize()
    {
        float length = Pitch * LinesInUse;
        if (config.CenterAlignment)
            length = MathF.Max(length, Along(mScrollSize));

        var old = mSizeDelta;
        mSizeDelta = mHorizontal ? mSizeDelta with { X = length } : mSizeDelta with { Y = length };
        Owner.Rect!.SizeDelta = mSizeDelta;
        if (mSizeDelta != old)
            OnPosChange();
    }

    float Along(Vector2 size) => mHorizontal ? size.X : size.Y;

    Vector2 GetPosByIndex(int index)
    {
        var (line, place) = Math.DivRem(index, _maxPerLine);
        var (column, row) = mHorizontal ? (line, place) : (place, line);
        return mFirstItemPos + new Vector2(column * _cellWidth, -row * _cellHeight);
    }

    // Sums of fractions may fall a hair short of the next cell.
    int GetIndex(Vector2 position)
    {
        var way = position - mFirstItemPos;
        var column = (int)(Math.Round((double)way.X, 2) / _cellWidth);
        var row = (int)(-Math.Round((double)way.Y, 2) / _cellHeight);
        return mHorizontal ? row + _maxPerLine * column : column + _maxPerLine * row;
    }

    bool IsRow(int index) => index >= 0 && index < mCellCount;
}
