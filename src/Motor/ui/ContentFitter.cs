namespace Motor;

/// <summary>Makes an object as large as its contents.</summary>
public sealed class ContentFitter : Component
{
    public Fit Horizontal { get; set => Set(ref field, value); }
    public Fit Vertical { get; set => Set(ref field, value); }

    /// <summary>The size that an object's fitter gives it along an axis; null when there is none, or it leaves that alone.</summary>
    internal static float? SizeOf(UIRect rect, int axis)
    {
        if (rect.Owner.Get<ContentFitter>() is not { IsActive: true } fitter)
            return null;

        return (axis == 0 ? fitter.Horizontal : fitter.Vertical) switch
        {
            Fit.Min => Layout.Min(rect, axis),
            Fit.Preferred => Layout.Preferred(rect, axis),
            _ => null
        };
    }

    internal override void Added() => UIRect.Ensure(Owner);

    internal override void Activated() => Layout.Touch(Owner);

    void Set(ref Fit field, Fit value) => Layout.Set(this, ref field, value);
}
