namespace Motor;

public sealed class GridGroup : LayoutGroup
{
    public Vector2 CellSize { get; set; }
    public GridLimit Limit { get; set; }
    public int Count { get; set; }
    public bool ColumnsFirst { get; set; }
}
