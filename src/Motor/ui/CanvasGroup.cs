namespace Motor;

/// <summary>Fades everything on its object and below, and can take it out of the player's reach.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha { get; set; } = 1;
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (IsActive)
                TellControls();
        }
    } = true;

    /// <summary>False lets points through to whatever lies behind.</summary>
    public bool BlocksRaycasts { get; set; } = true;

    /// <summary>The next active group above it, as of the last change of the tree.</summary>
    internal CanvasGroup? Outer;

    /// <summary>Its alpha times that of all groups around it.</summary>
    internal float TotalAlpha => Outer == null ? Alpha : Alpha * Outer.TotalAlpha;

    /// <summary>Whether neither it nor a group around it lets points through.</summary>
    internal bool TakesPoints => BlocksRaycasts && (Outer?.TakesPoints ?? true);

    internal override void Activated()
    {
        Canvases.TreeChanged(Owner);
        TellControls();
    }

    internal override void Deactivated()
    {
        Canvases.TreeChanged(Owner);
        TellControls();
    }

    // They show whether they can be used.
    void TellControls()
    {
        var controls = Owner.GetAllInChildren(inactive: false, Scratch<Selectable>.Rent());
        foreach (var control in controls)
            control.ShowState();
        Scratch<Selectable>.Return(controls);
    }
}
