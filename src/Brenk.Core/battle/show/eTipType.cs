/*
 * Tells which kind of tip the untyped Data of a TipQueueInfo belongs to.
 */
namespace Brenk;

public enum eTipType
{
    Damage = 0,
    Buff = 1,
    InvinsibleText = 2,
}
