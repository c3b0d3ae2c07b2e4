namespace Motor;

/// <summary>Shows which part of something long is in view, and moves it.</summary>
public class Scrollbar : Selectable, IDrag
{
    float grip;

    /// <summary>From 0, the left or lower end, to 1.</summary>
    public float Value
    {
        get;
        set
        {
            value = Numbers.Clamp01(value);
            if (field == value)
                return;

            field = value;
            Show();
            Changed.Raise(value);
        }
    }

    /// <summary>The share of the whole that is in view: so long is the handle.</summary>
    public float Size
    {
        get;
        set
        {
            field = Numbers.Clamp01(value);
            Show();
        }
    }

    public bool Vertical
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public UIRect? Handle
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public Signal<float> Changed { get; } = new();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!TryFind(e, out var at))
            return;

        // The handle is held where it was pressed; beside it, its middle jumps to the pointer.
        var start = Value * (1 - Size);
        grip = at >= start && at <= start + Size ? at - start : Size / 2;
        MoveTo(at);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (TryFind(e, out var at))
            MoveTo(at);
    }

    internal override void Activated()
    {
        base.Activated();
        Show();
    }

    bool TryFind(PointerEvent e, out float at)
    {
        at = 0;
        if (!IsPrimary(e) || (Handle.OrNull()?.Owner.Parent?.Rect ?? Owner.Rect) is not { } track || !Track.Find(track, e, out var share))
            return false;

        at = Vertical ? share.Y : share.X;
        return true;
    }

    void MoveTo(float at)
    {
        if (Size < 1)
            Value = (at - grip) / (1 - Size);
    }

    void Show()
    {
        if (Handle.OrNull() is not { } handle)
            return;

        var start = Value * (1 - Size);
        (handle.AnchorMin, handle.AnchorMax) = Vertical
            ? (new Vector2(0, start), new Vector2(1, start + Size))
            : (new Vector2(start, 0), new Vector2(start + Size, 1));
    }
}
