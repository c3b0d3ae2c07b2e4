namespace Motor;

public abstract class LayoutGroup : Component, ILayoutSize
{
    public Vector4 Padding { get; set; }
    public Vector2 Spacing { get; set; }
    public Align Align { get; set; }

    public virtual float Min(int axis) => throw new NotImplementedException();
    public virtual float Preferred(int axis) => throw new NotImplementedException();
    public virtual float Flexible(int axis) => throw new NotImplementedException();
    public virtual int Priority => throw new NotImplementedException();
}
