/*
 * Tells apart five ways for a bullet to move.
 */
namespace Brenk;

public enum eBulletMoveWay
{
    Liner = 0,
    Curve = 1,
    ChaseTarget = 2,
    MissileChase = 3,
    ScrapeByDirection = 4,
}
