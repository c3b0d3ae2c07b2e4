namespace Brenk;

/// <summary>The square cells of the contest's field. The middle of the world lies inside the grid.</summary>
public static class UtilGrid
{
    /// <summary>Bits of a column in the number of a cell.</summary>
    public const int D1 = 7;
    public const float GridSizeX = 2;
    public const float GridSizeY = 2;
    public const int MapOffsetX = 25;
    public const int MapOffsetY = 25;

    /// <summary>Cells that one role takes to each side.</summary>
    public const int RoleSize = 2;

    // How many cells there are. The map of a contest sets both.
    public static int MaxCellX { get; set; } = 5;
    public static int MaxCellY { get; set; } = 5;

    public static int GetIndex(int x, int y) => x | y << D1;
    public static int GetIndex(Vector2 cell) => GetIndex((int)cell.X, (int)cell.Y);

    public static int WorldToCellX(float x) => UtilBattle.MathFloor((MapOffsetX + x) / GridSizeX);
    public static int WorldToCellY(float y) => UtilBattle.MathFloor((MapOffsetY + y) / GridSizeY);
    public static Vector2 WorldToCell(float wx, float wy) => new(WorldToCellX(wx), WorldToCellY(wy));
    public static Vector2 WorldToCell(Vector2 point) => WorldToCell(point.X, point.Y);
    public static Vector2 WorldToCell(Vector3 point) => WorldToCell(point.X, point.Z);

    public static float CellToWorldX(int c) => GridSizeX * c - MapOffsetX;
    public static float CellToWorldY(int c) => GridSizeY * c - MapOffsetY;
    public static Vector3 CellToWorld(int x, int y) => new(CellToWorldX(x), 0, CellToWorldY(y));
    public static Vector3 CellToWorld(Vector2 cell) => CellToWorld((int)cell.X, (int)cell.Y);

    public static int WorldSizeToCell(float size) => (int)(size / GridSizeX);
}
