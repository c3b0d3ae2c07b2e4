/*
 * Told at the press, after OnPointerDown, to the object found through IDrag.
 */
namespace Motor;

public interface IDragInit
{
    void OnDragInit(PointerEvent e);
}
