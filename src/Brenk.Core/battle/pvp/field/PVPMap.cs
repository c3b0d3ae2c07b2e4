namespace Brenk;

/// <summary>Which cells of the field are taken, and by whom.</summary>
public sealed class PVPMap : IMap
{
    PVPMapItem?[,] mItems = new PVPMapItem?[0, 0];

    /// <summary>From where to where it goes, along x and along z.</summary>
    public Vector2 HorizontalMinMax { get; private set; }
    public Vector2 VerticalMinMax { get; private set; }

    public PVPMapItem? Get(int x, int y) => mItems[x, y];
    public PVPMapItem?[,] GetData() => mItems;

    public void SetMapSize(int x, int y)
    {
        UtilGrid.MaxCellX = x;
        UtilGrid.MaxCellY = y;
        mItems = new PVPMapItem?[x, y];
        HorizontalMinMax = new Vector2(UtilGrid.CellToWorldX(0), UtilGrid.CellToWorldX(x));
        VerticalMinMax = new Vector2(UtilGrid.CellToWorldY(0), UtilGrid.CellToWorldY(y));
    }

    public bool IsInside(int x, int y) => x >= 0 && x < UtilGrid.MaxCellX && y >= 0 && y < UtilGrid.MaxCellY;

    public bool IsWorldPosInMap(float x, float y) =>
        x > HorizontalMinMax.X && x < HorizontalMinMax.Y && y > VerticalMinMax.X && y < VerticalMinMax.Y;

    public bool IsWalkableAt(int x, int y, UserContext context) =>
        mItems[x, y] is not { } item || item.ID == PVPMapItem.NullId || item.ID == context.TargetId || item.ID == context.ID;

    public void FillCell(int x, int y, int size, UserContext context) { }
    public void ClearCell(int x, int y, int size, UserContext context) { }

    public void Clear()
    {
        foreach (var item in mItems)
            item?.ID = PVPMapItem.NullId;
    }

    public void Build() { }
}
