namespace Brenk;

/// <summary>Tells any number of listeners about the drags of the scroll view beside it, and about the wheel.</summary>
public sealed class ScrollRectDragEvent : Behaviour, IDragInit, IDragBegin, IDrag, IDragEnd, IScroll
{
    public Signal<PointerEvent> onInitDrag { get; } = new();
    public Signal<PointerEvent> onBeginDrag { get; } = new();
    public Signal<PointerEvent> onDrag { get; } = new();
    public Signal<PointerEvent> onEndDrag { get; } = new();
    public Signal<PointerEvent> onWheel { get; } = new();

    public void OnDragInit(PointerEvent e) => onInitDrag.Raise(e);
    public void OnDragBegin(PointerEvent e) => onBeginDrag.Raise(e);
    public void OnDrag(PointerEvent e) => onDrag.Raise(e);
    public void OnDragEnd(PointerEvent e) => onEndDrag.Raise(e);
    public void OnScroll(PointerEvent e) => onWheel.Raise(e);
}
