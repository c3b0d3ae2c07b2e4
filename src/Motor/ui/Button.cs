namespace Motor;

/// <summary>Does something when it is clicked.</summary>
public class Button : Selectable, IPointerClick
{
    /// <summary>Clicked with the primary button while it can be used.</summary>
    public Signal Clicked { get; } = new();

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (IsPrimary(e))
            Clicked.Raise();
    }
}
