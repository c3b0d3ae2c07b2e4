namespace Motor;

public sealed class LayoutElement : Component, ILayoutSize
{
    public float MinWidth { get; set; }
    public float MinHeight { get; set; }
    public float PreferredWidth { get; set; }
    public float PreferredHeight { get; set; }
    public float FlexibleWidth { get; set; }
    public float FlexibleHeight { get; set; }
    public bool Ignore { get; set; }

    public float Min(int axis) => throw new NotImplementedException();
    public float Preferred(int axis) => throw new NotImplementedException();
    public float Flexible(int axis) => throw new NotImplementedException();
    public int Priority => throw new NotImplementedException();
}
