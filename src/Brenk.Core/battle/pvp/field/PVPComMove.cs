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

    public void SetCellByWorld(float x, float y) { }
    public void FillCurrentCell(int cx, int cy) { }
    public void Clear(int cx, int cy) { }
    public void Clear() { }

    /// <summary>It was moved by something else than its own way.</summary>
    public void UpdatePos(float wx, float wy) { }
    public bool IsCanMoveTo(float x, float y) => mMap?.IsWorldPosInMap(x, y) == true;

    public bool Search(int ex, int ey, int now)
    {
        mSearchTime = now;
        mReturnPos = mPath?.FindPath(CX, CY, ex, ey);
        if (mReturnPos is not { Count: > 0 })
            return false;

        mNextIndex = 1;
        return true;
    }

    public Vector2 GetNextPosByCell() => mReturnPos![Math.Min(mNextIndex, mReturnPos.Count - 1)];
    public Vector3 GetNextPosByWorld() => UtilGrid.CellToWorld(GetNextPosByCell());
    public void FillNext() { }
    public bool IsVaild() => false;
    public bool IsOverMoveTime(int now) => now - mSearchTime >= ConstPVP.MaxSearchTime;
    public bool IsUpdateSearchNear(int now) => now - mSearchTime >= 2 * ConstPVP.MaxSearchTime;
    public void ClearMoveCount() => mSearchTime = Never;
    public List<Vector2>? GetPos() => mReturnPos;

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
