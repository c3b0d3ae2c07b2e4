/*
 * Hands each pointer callback on to the signal of its kind, with the same event object, and keeps
 * no state in between. Listeners therefore have to match a press with its release, or a drag's
 * begin with its end, themselves.
 */
namespace Brenk;

/// <summary>Tells any number of listeners about presses and drags on its object.</summary>
public sealed class BrenkEventTrigger : Behaviour, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    public ButtonEx.EventDataEvent onDrag { get; } = new();
    public ButtonEx.EventDataEvent onDragBegin { get; } = new();
    public ButtonEx.EventDataEvent onDragEnd { get; } = new();
    public ButtonEx.EventDataEvent onDown { get; } = new();
    public ButtonEx.EventDataEvent onUp { get; } = new();

    public void OnDrag(PointerEvent e) => onDrag.Raise(e);
    public void OnDragBegin(PointerEvent e) => onDragBegin.Raise(e);
    public void OnDragEnd(PointerEvent e) => onDragEnd.Raise(e);
    public void OnPointerDown(PointerEvent e) => onDown.Raise(e);
    public void OnPointerUp(PointerEvent e) => onUp.Raise(e);
}
