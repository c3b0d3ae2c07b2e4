namespace Brenk;

/// <summary>One place of a wheel. Whoever pulls or presses it, pulls or presses the wheel.</summary>
public sealed class CircleLoopItemBase : Behaviour, IDragBegin, IDrag, IDragEnd, IPointerDown, IPointerClick
{
    /// <summary>What it shows.</summary>
    public int SelectIndex { get; set; }

    /// <summary>Its place on the wheel.</summary>
    public int GoIndex { get; set; }

    public CircleLoop? parent { get; set; }

    public void OnDragBegin(PointerEvent e) => parent.OrNull()?.OnBeginDrag(e);
    public void OnDrag(PointerEvent e) => parent.OrNull()?.OnDrag(e);
    public void OnDragEnd(PointerEvent e) => parent.OrNull()?.OnEndDrag(e);
    public void OnPointerDown(PointerEvent e) => parent.OrNull()?.OnPress(e);
    public void OnPointerClick(PointerEvent e) => parent.OrNull()?.OnClick(this);
}
