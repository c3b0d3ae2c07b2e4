/*
 * Moving onto a child is no exit, since parents stay on the path.
 */
namespace Motor;

public interface IPointerExit
{
    void OnPointerExit(PointerEvent e);
}
