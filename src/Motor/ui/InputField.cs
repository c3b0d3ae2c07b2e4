namespace Motor;

public class InputField : Selectable, IPointerClick
{
    public string Text { get; set; } = "";
    public int Limit { get; set; }
    public Label? Label { get; set; }
    public Graphic? Placeholder { get; set; }
    public Signal<string> Changed => throw new NotImplementedException();
    public Signal<string> Ended => throw new NotImplementedException();

    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}
