namespace Motor;

/// <summary>Makes an object as large as its contents.</summary>
public sealed class ContentFitter : Component
{
    public Fit Horizontal { get; set => Set(ref field, value); }
    public Fit Vertical { get; set => Set(ref field, value); }

    /// <summary>The size it gives along an axis; null when it leaves that alone.</summary>
    internal float? Wish(int axis) => (axis == 0 ? Horizontal : Vertical) switch
    {
        Fit.Min => Layout.Min(Owner.Rect!, axis),
        Fit.Preferred => Layout.Preferred(Owner.Rect!, axis),
        _ => null
    };

    internal override void Added() => UIRect.Ensure(Owner);

    internal override void Activated() => Layout.Touch(Owner);

    void Set(ref Fit field, Fit value)
    {
        if (field == value)
            return;

        field = value;
        if (IsActive)
            Layout.Touch(Owner);
    }
}
