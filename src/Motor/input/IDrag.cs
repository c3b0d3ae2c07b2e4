/*
 * UIFinger calls this for each movement it finds once the drag has begun.
 */
namespace Motor;

public interface IDrag
{
    void OnDrag(PointerEvent e);
}
