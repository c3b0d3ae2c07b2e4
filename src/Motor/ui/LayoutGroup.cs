namespace Motor;

/// <summary>Places its active children; what it places hangs on its upper left corner.</summary>
public abstract class LayoutGroup : Component, ILayoutSize
{
    readonly List<UIRect> members = [];

    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 Padding { get; set => Set(ref field, value); }

    public Vector2 Spacing { get; set => Set(ref field, value); }
    public Align Align { get; set => Set(ref field, value); }

    public virtual int Priority => 0;

    public abstract float Min(int axis);
    public abstract float Preferred(int axis);
    public abstract float Flexible(int axis);

    /// <summary>Gives its members their places and sizes along one axis.</summary>
    internal abstract void Arrange(int axis);

    internal override void Added() => UIRect.Ensure(Owner);

    internal override void Activated() => Layout.Touch(Owner);

    /// <summary>The children it places. The list is good until the next call.</summary>
    private protected List<UIRect> Members
    {
        get
        {
            members.Clear();
            var children = Owner.Children;
            for (var i = 0; i < children.Count; i++)
                if (children[i] is { Active: true, Rect: { } rect } && children[i].Get<LayoutElement>() is not { IsActive: true, Ignore: true })
                    members.Add(rect);
            return members;
        }
    }

    private protected float PaddingAlong(int axis) => axis == 0 ? Padding.X + Padding.Z : Padding.Y + Padding.W;

    /// <summary>Where contents of a length begin, counted from the left or from the top.</summary>
    private protected float Begin(int axis, float length)
    {
        var share = axis == 0 ? (int)Align % 3 : (int)Align / 3;
        var free = Owner.Rect!.Size(axis) - PaddingAlong(axis) - length;
        return (axis == 0 ? Padding.X : Padding.W) + free * share / 2;
    }

    /// <summary>Puts a member so far from the left or from the top.</summary>
    private protected static void Place(UIRect member, int axis, float at, float size)
    {
        var (min, max, place) = (member.AnchorMin, member.AnchorMax, member.AnchoredPosition);
        min[axis] = max[axis] = axis;
        (member.AnchorMin, member.AnchorMax) = (min, max);
        member.SetSize(axis, size);
        place[axis] = axis == 0 ? at + size * member.Pivot.X : -at - size * (1 - member.Pivot.Y);
        member.AnchoredPosition = place;
    }

    private protected void Set<T>(ref T field, T value) => Layout.Set(this, ref field, value);
}
