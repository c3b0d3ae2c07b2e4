/*
 * Reaches only the object found through IDrag, once the press has moved DragDistance.
 */
namespace Motor;

public interface IDragBegin
{
    void OnDragBegin(PointerEvent e);
}
