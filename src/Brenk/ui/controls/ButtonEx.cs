namespace Brenk;

/// <summary>A button that can also tell where it was clicked.</summary>
public class ButtonEx : Button
{
    readonly EventDataEvent mOnPointerClick = new();

    /// <summary>Tells its listeners about a pointer.</summary>
    public sealed class EventDataEvent : Signal<PointerEvent>;

    public void AddListener(Action call) => Clicked.Add(call);

    /// <summary>Those of <see cref="AddPointerClick"/> stay.</summary>
    public virtual void RemoveAllListeners() => Clicked.Clear();

    /// <summary>Runs at every click that reaches the button, also while it cannot be used.</summary>
    public void AddPointerClick(Action<PointerEvent> action) => mOnPointerClick.Add(action);

    public override void OnPointerClick(PointerEvent e)
    {
        base.OnPointerClick(e);
        mOnPointerClick.Raise(e);
    }
}
