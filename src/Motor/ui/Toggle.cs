namespace Motor;

/// <summary>Is on or off, and changes with each click.</summary>
public class Toggle : Selectable, IPointerClick
{
    public bool IsOn
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            ShowMark();
            if (value)
                Group.OrNull()?.SwitchOffOthers(this);
            if (field == value)     // one of the others may have insisted
                Changed.Raise(value);
        }
    }

    /// <summary>At most one toggle of a group is on.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            if (field == value)
                return;

            field?.Remove(this);
            field = value;
            value?.Add(this);
        }
    }

    /// <summary>Shown while it is on.</summary>
    public Graphic? Mark
    {
        get;
        set
        {
            field = value;
            ShowMark();
        }
    }

    public Signal<bool> Changed { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsPrimary(e) && (!IsOn || Group.OrNull()?.AllowNone != false))
            IsOn = !IsOn;
    }

    protected internal override void Removed() => Group = null;

    void ShowMark()
    {
        if (Mark.OrNull() is { } mark)
            mark.Enabled = IsOn;
    }
}
