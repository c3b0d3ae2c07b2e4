namespace Motor;

public class Toggle : Selectable, IPointerClick
{
    public bool IsOn { get; set; }
    public ToggleGroup? Group { get; set; }
    public Graphic? Mark { get; set; }
    public Signal<bool> Changed => throw new NotImplementedException();

    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}
