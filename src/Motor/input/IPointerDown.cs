/*
 * The object found through this interface is also the one that hears OnPointerUp.
 */
namespace Motor;

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}
