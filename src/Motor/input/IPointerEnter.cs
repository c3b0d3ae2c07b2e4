/*
 * Goes to the hit object and its parents, after the exits are told.
 */
namespace Motor;

public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent e);
}
