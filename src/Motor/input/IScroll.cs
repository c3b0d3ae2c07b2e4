/*
 * The event's Scroll holds the steps during this call and is zeroed afterwards.
 */
namespace Motor;

public interface IScroll
{
    void OnScroll(PointerEvent e);
}
