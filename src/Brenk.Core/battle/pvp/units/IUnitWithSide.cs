/*
 * Lets a caller ask a unit for its battle side.
 */
namespace Brenk;

public interface IUnitWithSide
{
    eBattleSide GetSide();
}
