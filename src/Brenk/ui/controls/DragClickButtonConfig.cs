namespace Brenk;

/// <summary>Tells the buttons of a scroll view that a drag has ended.</summary>
public sealed class DragClickButtonConfig : SBehaviour, IDragEnd
{
    readonly Signal<PointerEvent> mMyEvents = new();

    /// <summary>So many pixels a finger may move and still click.</summary>
    [TemplateField] public float dragDistance { get; set; } = 10;

    public void AddListener(Action<PointerEvent> callback) => mMyEvents.Add(callback);
    public void RemoveListener(Action<PointerEvent> callback) => mMyEvents.Remove(callback);

    public void OnDragEnd(PointerEvent e) => mMyEvents.Raise(e);

    protected override void InitMono() { }
    protected override void DestroyMono() { }
}
