/*
 * Keeps the id of the holder for each cell and answers whether somebody may enter it. Claims and
 * releases both go through Claim, which picks the cells, and Give, which writes the holder and
 * counts the change. SetMapSize sets the grid and its borders in the world together and drops all
 * claims. Before it runs, the borders are zero and no place counts as in the map.
 */
namespace Brenk;

/// <summary>Which cells of the field are taken, and by whom.</summary>
public sealed class PVPMap : IMap
{
    PVPMapItem[,] mItems = Make(UtilGrid.MaxCellX, UtilGrid.MaxCellY);

    /// <summary>From where to where it goes, along x and along z.</summary>
    public Vector2 HorizontalMinMax { get; private set; }
    public Vector2 VerticalMinMax { get; private set; }

    /// <summary>
    /// Rises on a resize and when Give really changes a holder. An equal number means equal cells
    /// only as long as nobody writes to an item got from Get or GetData.
    /// </summary>
    public int Changes { get; private set; }

    public PVPMapItem Get(int x, int y) => mItems[x, y];
    public PVPMapItem[,] GetData() => mItems;

    public void SetMapSize(int x, int y)
    {
        UtilGrid.MaxCellX = x;
        UtilGrid.MaxCellY = y;
        mItems = Make(x, y);
        Changes++;
        // With 25 cells the borders are 2 * 0 - 25 = -25 and 2 * 25 - 25 = 25.
        HorizontalMinMax = new Vector2(UtilGrid.CellToWorldX(0), UtilGrid.CellToWorldX(x));
        VerticalMinMax = new Vector2(UtilGrid.CellToWorldY(0), UtilGrid.CellToWorldY(y));
    }

    static PVPMapItem[,] Make(int width, int height)
    {
        var items = new PVPMapItem[width, height];
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
                items[x, y] = new PVPMapItem();
        }

        return items;
    }

    /// <summary>
    /// A negative index turns into a huge unsigned one, so one comparison covers both ends.
    /// </summary>
    public bool IsInside(int x, int y) => (uint)x < (uint)mItems.GetLength(0) && (uint)y < (uint)mItems.GetLength(1);

    /// <summary>The place itself, or the one at the edge that is nearest to it.</summary>
    public Vector3 Nearest(Vector3 place) => place with
    {
        X = Math.Clamp(place.X, HorizontalMinMax.X, HorizontalMinMax.Y),
        Z = Math.Clamp(place.Z, VerticalMinMax.X, VerticalMinMax.Y),
    };

    public bool IsWorldPosInMap(float x, float y) =>
        x > HorizontalMinMax.X && x < HorizontalMinMax.Y && y > VerticalMinMax.X && y < VerticalMinMax.Y;

    /// <summary>
    /// Indexes the cells without a check, so the caller must know that the cell is inside.
    /// </summary>
    public bool IsWalkableAt(int x, int y, UserContext context)
    {
        var id = mItems[x, y].ID;
        return id == PVPMapItem.NullId || id == context.TargetId || id == context.ID || id == context.HostId;
    }

    public int GetHolder(int x, int y) => IsInside(x, y) ? mItems[x, y].ID : 0;

    public UInt128 GetWalkableLine(int x, UserContext context)
    {
        var line = UInt128.Zero;
        // Going down from the top row leaves row y at bit y: rows 0 and 2 free and row 1 taken
        // give binary 101. There is room for 128 rows.
        for (var y = mItems.GetLength(1) - 1; y >= 0; y--)
            line = line << 1 | (IsWalkableAt(x, y, context) ? 1u : 0u);
        return line;
    }

    /// <summary>Takes the cells around this one, but none that somebody else has.</summary>
    public void FillCell(int x, int y, int size, UserContext context) => Claim(x, y, size, context.ID, context.ID);
    public void ClearCell(int x, int y, int size, UserContext context) => Claim(x, y, size, PVPMapItem.NullId, context.ID);

    void Claim(int centerX, int centerY, int size, int id, int asker)
    {
        // A single cell is taken from whoever has it.
        if (size <= 1)
        {
            if (IsInside(centerX, centerY))
                Give(mItems[centerX, centerY], id);
            return;
        }

        // Whole division: sizes 2 and 3 both reach one cell and cover 3 by 3.
        var reach = size / 2;
        for (var x = centerX - reach; x <= centerX + reach; x++)
        {
            for (var y = centerY - reach; y <= centerY + reach; y++)
            {
                if (IsInside(x, y) && (mItems[x, y].ID == PVPMapItem.NullId || mItems[x, y].ID == asker))
                    Give(mItems[x, y], id);
            }
        }
    }

    void Give(PVPMapItem item, int id)
    {
        if (item.ID == id)
            return;

        item.ID = id;
        Changes++;
    }

    public void Clear()
    {
        foreach (var item in mItems)
            Give(item, PVPMapItem.NullId);
    }

    public void Build() { }
}
