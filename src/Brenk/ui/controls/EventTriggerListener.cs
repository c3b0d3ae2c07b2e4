namespace Brenk;

/// <summary>Tells which object was touched.</summary>
public sealed class EventTriggerListener : Behaviour, IPointerClick, IPointerDown, IPointerEnter, IPointerExit
{
    public delegate void VoidDelegate(SceneObject go);

    public VoidDelegate? onClick { get; set; }
    public VoidDelegate? onDown { get; set; }
    public VoidDelegate? onEnter { get; set; }
    public VoidDelegate? onExit { get; set; }
    public VoidDelegate? onUp { get; set; }
    public VoidDelegate? onSelect { get; set; }
    public VoidDelegate? onUpdateSelect { get; set; }

    /// <summary>That of the object, which gets one when it has none.</summary>
    public static EventTriggerListener Get(SceneObject go) => UtilGameObject.AddComponetIfNone<EventTriggerListener>(go);

    public void OnPointerClick(PointerEvent e) => onClick?.Invoke(Owner);
    public void OnPointerDown(PointerEvent e) => onDown?.Invoke(Owner);
    public void OnPointerEnter(PointerEvent e) => onEnter?.Invoke(Owner);
    public void OnPointerExit(PointerEvent e) => onExit?.Invoke(Owner);

    // The engine does not tell these three: whoever knows calls them.
    public void OnPointerUp(PointerEvent e) => onUp?.Invoke(Owner);
    public void OnSelect(PointerEvent e) => onSelect?.Invoke(Owner);
    public void OnUpdateSelected(PointerEvent e) => onUpdateSelect?.Invoke(Owner);
}
