namespace Motor;

public class Dropdown : Selectable, IPointerClick
{
    public List<string> Options => throw new NotImplementedException();
    public int Index { get; set; }
    public Label? Caption { get; set; }
    public Signal<int> Changed => throw new NotImplementedException();

    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}
