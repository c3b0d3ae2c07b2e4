namespace Motor;

/// <summary>Shows a value between two others as a bar, and lets it be dragged.</summary>
public class Slider : Selectable, IDrag
{
    float wish, shown;

    /// <summary>Always within <see cref="Min"/> and <see cref="Max"/>.</summary>
    public float Value
    {
        get => shown;
        set
        {
            wish = value;
            Apply();
        }
    }

    public float Min { get; set => Set(ref field, value); }
    public float Max { get; set => Set(ref field, value); } = 1;
    public bool WholeNumbers { get; set => Set(ref field, value); }

    /// <summary>Reaches from the left of its parent as far as the value does; an image that is filled is filled so far instead.</summary>
    public UIRect? Fill { get; set => Set(ref field, value); }

    /// <summary>Stands in its parent where the value is.</summary>
    public UIRect? Handle { get; set => Set(ref field, value); }

    public Signal<float> Changed { get; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    internal override void Activated()
    {
        base.Activated();
        Show();
    }

    void Follow(PointerEvent e)
    {
        var track = (Handle.OrNull() ?? Fill.OrNull())?.Owner.Parent?.Rect ?? Owner.Rect;
        if (IsPrimary(e) && track != null && Track.Find(track, e, out var share))
            Value = Min + (Max - Min) * Numbers.Clamp01(share.X);
    }

    // The wish is kept, because a file may set the value before the limits.
    void Apply()
    {
        var value = wish >= Min ? Math.Min(wish, Math.Max(Min, Max)) : Min;
        if (WholeNumbers)
            value = Math.Min(MathF.Round(value), MathF.Floor(Max));
        if (value == shown)
            return;

        shown = value;
        Show();
        Changed.Raise(value);
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        Apply();
        Show();
    }

    void Show()
    {
        var share = Numbers.Unlerp(Min, Max, shown);
        if (Fill.OrNull() is { } fill)
        {
            if (fill.Owner.Get<Image>() is { Filling: not FillWay.None } image)
                image.FillAmount = share;
            else
                (fill.AnchorMin, fill.AnchorMax) = (fill.AnchorMin with { X = 0 }, fill.AnchorMax with { X = share });
        }

        if (Handle.OrNull() is { } handle)
            (handle.AnchorMin, handle.AnchorMax) = (handle.AnchorMin with { X = share }, handle.AnchorMax with { X = share });
    }
}
