/*
 * Goes to the object found through IPointerDown, even if the finger is elsewhere.
 */
namespace Motor;

public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}
