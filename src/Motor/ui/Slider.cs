namespace Motor;

public class Slider : Selectable, IDrag
{
    public float Value { get; set; }
    public float Min { get; set; }
    public float Max { get; set; }
    public bool WholeNumbers { get; set; }
    public UIRect? Fill { get; set; }
    public UIRect? Handle { get; set; }
    public Signal<float> Changed => throw new NotImplementedException();

    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
}
