/*
 * Follows only a drag that began; at a release it comes after any click.
 */
namespace Motor;

public interface IDragEnd
{
    void OnDragEnd(PointerEvent e);
}
