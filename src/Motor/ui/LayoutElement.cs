namespace Motor;

/// <summary>Tells groups and fitters a size by hand; it counts more than what the contents say.</summary>
public sealed class LayoutElement : Component, ILayoutSize
{
    public float MinWidth { get; set => Set(ref field, value); } = -1;
    public float MinHeight { get; set => Set(ref field, value); } = -1;
    public float PreferredWidth { get; set => Set(ref field, value); } = -1;
    public float PreferredHeight { get; set => Set(ref field, value); } = -1;
    public float FlexibleWidth { get; set => Set(ref field, value); } = -1;
    public float FlexibleHeight { get; set => Set(ref field, value); } = -1;

    /// <summary>The group above leaves it where it is.</summary>
    public bool Ignore { get; set => Set(ref field, value); }

    public int Priority => 1;

    public float Min(int axis) => axis == 0 ? MinWidth : MinHeight;
    public float Preferred(int axis) => axis == 0 ? PreferredWidth : PreferredHeight;
    public float Flexible(int axis) => axis == 0 ? FlexibleWidth : FlexibleHeight;

    internal override void Activated() => Layout.Touch(Owner);
    internal override void Deactivated() => Layout.Touch(Owner);

    void Set<T>(ref T field, T value) => Layout.Set(this, ref field, value);
}
