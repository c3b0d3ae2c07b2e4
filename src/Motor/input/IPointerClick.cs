/*
 * Follows OnPointerUp when press and release find the same object.
 */
namespace Motor;

public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}
