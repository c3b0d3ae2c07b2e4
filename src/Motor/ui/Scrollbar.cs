namespace Motor;

public class Scrollbar : Selectable, IDrag
{
    public float Value { get; set; }
    public float Size { get; set; }
    public bool Vertical { get; set; }
    public UIRect? Handle { get; set; }
    public Signal<float> Changed => throw new NotImplementedException();

    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
}
