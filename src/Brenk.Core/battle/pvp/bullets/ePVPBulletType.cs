/*
 * Numbers the kinds of bullet from 1; 0 names none.
 */
namespace Brenk;

public enum ePVPBulletType
{
    Attack = 1,
    Heal = 2,
    MissileAttack = 3,
    Scrape = 4,
    Sticky = 5,
    Through = 6,
    Bounce = 7,
}
