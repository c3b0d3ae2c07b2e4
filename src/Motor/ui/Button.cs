namespace Motor;

public class Button : Selectable, IPointerClick
{
    public Signal Clicked => throw new NotImplementedException();

    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}
