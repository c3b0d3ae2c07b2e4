namespace Brenk;

/// <summary>A button that tells when the finger that pressed it leaves it and comes back.</summary>
public sealed class DragButton : Button, IDrag
{
    bool _isPointerDown;
    DragState _state;

    enum DragState
    {
        None,
        In,
        Out,
    }

    [TemplateField] public Signal onDragEnter { get; } = new();
    [TemplateField] public Signal onDragExit { get; } = new();
    [TemplateField] public DragEvent onDragInside { get; } = new();
    [TemplateField] public DragEvent onDragOutside { get; } = new();

    public sealed class DragEvent : Signal<PointerEvent>;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        _isPointerDown = true;
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        _isPointerDown = false;
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        if (_isPointerDown)
            onDragEnter.Raise();
        _state = DragState.In;
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        if (_isPointerDown)
            onDragExit.Raise();
        _state = DragState.Out;
    }

    public void OnDrag(PointerEvent e)
    {
        if (_isPointerDown && _state != DragState.None)
            (_state == DragState.In ? onDragInside : onDragOutside).Raise(e);
    }

    protected override void OnDisable() => _isPointerDown = false;
}
