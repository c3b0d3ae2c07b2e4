/*
 * The axis that a grid scrolls along, chosen by its template in WrapPrefabSize.
 */
namespace Brenk;

public enum eScrollType
{
    Horizontal,
    Verticle,
}
