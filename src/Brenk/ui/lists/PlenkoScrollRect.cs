namespace Brenk;

/// <summary>
/// A list that makes only the cells that are seen and uses them again. It may have no end, and its cells may differ in
/// length. Rows are counted along the list: to the right or down.
/// </summary>
public abstract class PlenkoScrollRect : ScrollView
{
    const float threshold = 100;        // how far beyond the view there are cells
    const float Endless = 1e6f;

    readonly List<UIRect> mCells = [];
    LuaFunction? mOnInit, mOnFill;
    Resource? mTemplate;
    string mPrefabName = "";
    Vector2 mItemSize = new(100);
    int mCount, mItemTypeStart, mItemTypeEnd;
    float mFrom, mTo;                   // where the cells begin and where the next one would, from the edge of the content

    protected PlenkoScrollRect(int axis) => (Axis, horizontal, vertical) = (axis, axis == 0, axis == 1);

    /// <summary>The last row is there first, at the far edge, and earlier ones before it.</summary>
    public bool reverseDirection { get; set; }

    /// <summary>Negative: without end. It counts from the next time on that cells are filled.</summary>
    public int totalCount { get; set; }

    /// <summary>0 for a list that runs to the right, 1 for one that runs down.</summary>
    int Axis { get; }

    int Direction => Axis == 0 ? 1 : -1;
    bool HasNext => mCount < 0 || mItemTypeEnd < mCount;
    bool HasPrevious => mCount < 0 || mItemTypeStart > 0;
    float Spacing => (Config?.Spacing ?? Vector2.Zero)[Axis];
    WrapPrefabSize? Config => field ??= Owner.Get<WrapPrefabSize>();

    protected override Vector2 ItemSize => mItemSize;

    /// <summary>The list owns the functions; they get the cell, and the cell with its row. Without a rectangle nothing is shown.</summary>
    public void Set(string prefabPath, LuaFunction? onInit, LuaFunction? onFill, Component? comp)
    {
        ReturnCells(0);
        mCount = mItemTypeStart = mItemTypeEnd = 0;
        ClearLuafunction();
        (mOnInit, mOnFill) = (onInit, onFill);
        content = comp as UIRect;
        if (prefabPath == mPrefabName)
            return;

        mPrefabName = prefabPath;
        GameMgr.Loader.LoadAsyncAsset(prefabPath, (res, _) =>
        {
            if (!this.IsAlive() || mPrefabName != prefabPath)
                return;

            res.Retain();
            mTemplate?.Release();
            mTemplate = res;
        });
    }

    /// <summary>Fills the cells that are seen again.</summary>
    public void RefreshCells()
    {
        if (!IsActive)
            return;

        mCount = totalCount;
        mItemTypeStart = WithinBounds(mItemTypeStart);
        FillAgain();
    }

    /// <summary>Begins anew at a row. Not while it is dragged.</summary>
    public void RefillCells(int startIdx = 0)
    {
        if (IsDragging || !content.IsAlive())
            return;

        StopMovement();
        mCount = totalCount;
        mItemTypeStart = WithinBounds(reverseDirection ? totalCount - startIdx : startIdx);
        FillAgain();

        mFrom = 0;
        var position = content.AnchoredPosition;
        position[Axis] = 0;
        PutContent(position);
        PutContent(content.AnchoredPosition + CalculateOffset(Vector2.Zero));
    }

    int WithinBounds(int row) => mCount < 0 ? row : Math.Clamp(row, 0, mCount);

    // Also when it was never switched on.
    protected override void Removed()
    {
        ClearLuafunction();
        mTemplate?.Release();
        mTemplate = null;
    }

    protected override void LateUpdate(float seconds)
    {
        if (content.IsAlive())
            Supply();
        base.LateUpdate(seconds);
    }

    protected override void PutContent(Vector2 position)
    {
        base.PutContent(position);
        Supply();
        UpdateBounds();         // new cells tell how long the rows are
    }

    // All rows, also those without a cell: as long as the ones that are there.
    private protected override Box FindContent()
    {
        var row = mItemSize[Axis] + Spacing;
        var from = mFrom - (mCount < 0 ? Endless : mItemTypeStart * row);
        var to = mTo - Spacing + (mCount < 0 ? Endless : (mCount - mItemTypeEnd) * row);
        var (start, end) = (Edge + Direction * from, Edge + Direction * to);

        var (min, max) = Box.Around(content!, View.Owner);
        (min[Axis], max[Axis]) = (MathF.Min(start, end), MathF.Max(start, end));
        return new Box(min, max);
    }

    private protected override Box Items() => FindContent();

    /// <summary>Where the list begins, as the view sees it.</summary>
    float Edge
    {
        get
        {
            var (min, max) = Box.Around(content!, View.Owner);
            return reverseDirection == (Axis == 0) ? max[Axis] : min[Axis];
        }
    }

    void ClearLuafunction()
    {
        mOnInit?.Dispose();
        mOnFill?.Dispose();
        mOnInit = mOnFill = null;
    }

    void FillAgain()
    {
        mItemTypeEnd = mItemTypeStart;
        var used = 0;
        for (; used < mCells.Count && HasNext; used++)
            mOnFill.Tell(mCells[used].Owner, mItemTypeEnd++);
        ReturnCells(used);
        Arrange();
    }

    // Gives the view as many cells as it needs.
    void Supply()
    {
        if (mTemplate?.Prefab == null || !IsActive)
            return;

        Arrange();
        var area = View.Area;
        var near = Direction * ((Axis == 0 ? area.Min.X : area.Max.Y) - Edge) - threshold;
        var far = near + (Axis == 0 ? area.Width : area.Height) + 2 * threshold;

        while (mCells.Count > 0 && mFrom + Length(mCells[0]) < near)
        {
            mFrom += Length(mCells[0]) + Spacing;
            mItemTypeStart++;
            Return(0);
        }

        while (mCells.Count > 0 && mTo - Spacing - Length(mCells[^1]) > far)
        {
            mTo -= Length(mCells[^1]) + Spacing;
            mItemTypeEnd--;
            Return(mCells.Count - 1);
        }

        while (mTo < far && HasNext && Take(mCells.Count, mItemTypeEnd) is { } cell)
        {
            mItemTypeEnd++;
            mTo += Length(cell) + Spacing;
        }

        while (mFrom - Spacing > near && HasPrevious && Take(0, mItemTypeStart - 1) is { } cell)
        {
            mItemTypeStart--;
            mFrom -= Length(cell) + Spacing;
        }

        Arrange();
    }

    UIRect? Take(int place, int row)
    {
        if (ModelPoolMgr.Instance.LoadSync(mPrefabName, ResourceRefType.LookScrollRect) is not { } cell)
            return null;

        cell.SetParent(content!.Owner, keepWorld: false);
        cell.LocalScale = mTemplate!.Prefab!.LocalScale;        // in the pool it had another one
        cell.SiblingIndex = place;
        cell.Active = true;
        var rect = cell.Rect ?? cell.Add<UIRect>();
        mCells.Insert(place, rect);
        mOnInit.Tell(cell);
        mOnFill.Tell(cell, row);
        mItemSize = new Vector2(rect.Width, rect.Height);
        return rect;
    }

    void ReturnCells(int from)
    {
        while (mCells.Count > from)
            Return(mCells.Count - 1);
    }

    void Return(int place)
    {
        ModelPoolMgr.Instance.UnLoad(mCells[place].Owner);
        mCells.RemoveAt(place);
    }

    // A cell may have changed its length when it was filled.
    void Arrange()
    {
        mTo = mFrom;
        if (mCells.Count == 0)
            return;

        var area = content!.Area;
        var edge = reverseDirection == (Axis == 0) ? area.Max[Axis] : area.Min[Axis];
        foreach (var cell in mCells)
        {
            var place = (area.Min + area.Max - cell.Area.Min - cell.Area.Max) / 2;
            place[Axis] = edge + Direction * mTo - (Axis == 0 ? cell.Area.Min.X : cell.Area.Max.Y);
            cell.Owner.LocalPosition = new Vector3(place, 0);
            mTo += Length(cell) + Spacing;
        }
    }

    // Cells without any length would never fill the view.
    float Length(UIRect cell) => MathF.Max(1, Axis == 0 ? cell.Width : cell.Height);
}
