namespace Motor;

public sealed class LineGroup : LayoutGroup
{
    public bool Vertical { get; set; }
    public bool ResizeChildren { get; set; }
}
