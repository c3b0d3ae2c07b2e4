/*
 * Moves one general over the grid: it claims his cells in the map, searches a way from his centre
 * cell and carries the claim along it corner by corner. Init must come first, for without a map
 * nothing is claimed and Search fails. After a Search, IsVaild tells whether the next corner is
 * free and FillNext takes it. Claims and AStarPath share one context, so a new TargetId reaches
 * both.
 */
namespace Brenk;

/// <summary>Where a general stands on the field, and his way over it.</summary>
public sealed class PVPComMove : ICom
{
    const int Never = 99_999_999;

    readonly UserContext mContext = new();
    AStarPath? mPath;
    IMap? mMap;
    List<Vector2>? mReturnPos;
    int mNextIndex = -1;
    int mSearchTime;

    public int CX { get; private set; }
    public int CY { get; private set; }

    /// <summary>Whom it goes to; his cells are no obstacle.</summary>
    public int TargetId { set => mContext.TargetId = value; }

    public void Init(int id, IMap map)
    {
        mContext.ID = id;
        mMap = map;
        mPath = new AStarPath(mContext, map);
    }

    // The cells he holds.
    public void SetCellByWorld(float x, float y) => FillCurrentCell(UtilGrid.WorldToCellX(x), UtilGrid.WorldToCellY(y));

    public void FillCurrentCell(int cx, int cy)
    {
        (CX, CY) = (cx, cy);
        // RoleSize 2 makes the map claim one cell to each side, 3 by 3 around this one, less those
        // that somebody else holds.
        mMap?.FillCell(cx, cy, UtilGrid.RoleSize, mContext);
    }

    public void Clear(int cx, int cy) => mMap?.ClearCell(cx, cy, UtilGrid.RoleSize, mContext);
    public void Clear() => Clear(CX, CY);

    /// <summary>He is somewhere else now, by his way or not.</summary>
    public void UpdatePos(float wx, float wy)
    {
        var (cx, cy) = (UtilGrid.WorldToCellX(wx), UtilGrid.WorldToCellY(wy));
        // The old cells are given back while CX and CY still name them, for FillCurrentCell
        // overwrites both. Within the same cell the claim is only renewed.
        if ((cx, cy) != (CX, CY))
            Clear();
        FillCurrentCell(cx, cy);
    }

    public bool IsCanMoveTo(float x, float y) =>
        mMap?.IsWorldPosInMap(x, y) == true && IsWalkable(UtilGrid.WorldToCellX(x), UtilGrid.WorldToCellY(y));

    bool IsWalkable(int cx, int cy) => mMap!.IsInside(cx, cy) && mMap.IsWalkableAt(cx, cy, mContext);

    // His way.
    public bool Search(int ex, int ey, int now)
    {
        mSearchTime = now;
        mReturnPos = mPath?.FindPath(CX, CY, ex, ey);
        if (mReturnPos is not { Count: > 0 })
            return false;

        // Entry 0 is passed over, so a way of one entry is found but does not count as going on in
        // IsVaild.
        mNextIndex = 1;
        return true;
    }

    public List<Vector2>? GetPos() => mReturnPos;
    public string CellPos() => string.Concat((mReturnPos ?? []).Select(cell => $"{cell} "));
    public string WorldPos() => string.Concat((mReturnPos ?? []).Select(cell => $"{UtilGrid.CellToWorld(cell)} "));
    /// <summary>
    /// Needs a way that was found. Past the end it stays at the last cell: with 3 entries, index 3
    /// gives entry 2.
    /// </summary>
    public Vector2 GetNextPosByCell() => mReturnPos![Math.Min(mNextIndex, mReturnPos.Count - 1)];
    public Vector3 GetNextPosByWorld() => UtilGrid.CellToWorld(GetNextPosByCell());

    /// <summary>He has come to the next corner.</summary>
    public void FillNext()
    {
        var next = GetNextPosByCell();
        Clear();
        FillCurrentCell((int)next.X, (int)next.Y);
        mNextIndex++;
    }

    /// <summary>It goes on, and nobody stands at its next corner.</summary>
    public bool IsVaild() =>
        mReturnPos != null && mNextIndex > 0 && mNextIndex < mReturnPos.Count && GetNextPosByCell() is var next && IsWalkable((int)next.X, (int)next.Y);

    public bool IsOverMoveTime(int now) => now - mSearchTime >= ConstPVP.MaxSearchTime;
    public bool IsUpdateSearchNear(int now) => now - mSearchTime >= 2 * ConstPVP.MaxSearchTime;
    /// <summary>
    /// The difference to now becomes far less than zero, so both time checks say no until the next
    /// Search notes a real time.
    /// </summary>
    public void ClearMoveCount() => mSearchTime = Never;

    protected override void OnDispose()
    {
        mContext.ID = mContext.TargetId = 0;
        mPath = null;
        mMap = null;
        mReturnPos = null;
        mNextIndex = -1;
        mSearchTime = 0;
        CX = CY = 0;
    }
}
