namespace Motor;

public abstract class Selectable : Behaviour, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public bool Interactable { get; set; } = true;
    public bool CanUse => throw new NotImplementedException();
    public void Select() => throw new NotImplementedException();
    public Graphic? TargetGraphic { get; set; }
    public Color PressedColor { get; set; } = Color.White;
    public Color DisabledColor { get; set; } = Color.White;
    public Sprite? PressedSprite { get; set; }
    public Sprite? DisabledSprite { get; set; }

    public virtual void OnPointerDown(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerUp(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerEnter(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnPointerExit(PointerEvent e) => throw new NotImplementedException();
}
