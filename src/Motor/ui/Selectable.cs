namespace Motor;

/// <summary>A control: something that can be pressed, switched off and given the focus, and shows it.</summary>
public abstract class Selectable : Behaviour, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    bool isPressed, isUnderPointer;

    public bool Interactable { get; set => Set(ref field, value); } = true;

    /// <summary>It is active and interactable, and no canvas group speaks against it.</summary>
    public bool CanUse
    {
        get
        {
            if (!IsActive || !Interactable)
                return false;

            for (var o = Owner; o != null; o = o.Parent)
                if (o.Get<CanvasGroup>() is { IsActive: true, Interactable: false })
                    return false;
            return true;
        }
    }

    /// <summary>What shows its state; unless set, the graphic on its own object.</summary>
    public Graphic? TargetGraphic
    {
        get => field.OrNull() ?? (IsActive ? Owner.Get<Graphic>() : null);
        set => Set(ref field, value);
    }

    /// <summary>Factors on the graphic's colour.</summary>
    public Color PressedColor { get; set => Set(ref field, value); } = new(0.78f, 0.78f, 0.78f);
    public Color DisabledColor { get; set => Set(ref field, value); } = new(1, 1, 1, 0.5f);

    /// <summary>Shown in place of an image's own sprite, then without the factor.</summary>
    public Sprite? PressedSprite { get; set => Set(ref field, value); }
    public Sprite? DisabledSprite { get; set => Set(ref field, value); }

    /// <summary>Takes the focus.</summary>
    public void Select()
    {
        if (EventSystem.Current is { } events)
            events.Selected = Owner;
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        isPressed = e.Button == 0;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        isPressed = false;
        ShowState();
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        isUnderPointer = true;
        ShowState();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        isUnderPointer = false;
        ShowState();
    }

    internal void ShowState()
    {
        if (!IsActive || TargetGraphic is not { } graphic)
            return;

        var (color, sprite) = !CanUse ? (DisabledColor, DisabledSprite.OrNull())
            : isPressed && isUnderPointer ? (PressedColor, PressedSprite.OrNull())
            : (Color.White, null);
        if (graphic is Image image)
            image.StateSprite = sprite;
        graphic.StateColor = sprite != null && graphic is Image ? Color.White : color;
    }

    internal override void Activated()
    {
        (isPressed, isUnderPointer) = (false, false);
        ShowState();
    }

    internal override void Deactivated()
    {
        if (EventSystem.Current is { } events && events.Selected == Owner)
            events.Selected = null;
    }

    internal override void ParentChanged()
    {
        base.ParentChanged();
        ShowState();    // other canvas groups may lie above it now
    }

    private protected bool IsPrimary(PointerEvent e) => e.Button == 0 && CanUse;

    void Set<T>(ref T field, T value)
    {
        field = value;
        ShowState();
    }
}
