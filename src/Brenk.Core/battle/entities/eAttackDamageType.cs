/*
 * Tells IBattleData.GetDamage by which kind of damage to reckon a hit.
 */
namespace Brenk;

public enum eAttackDamageType
{
    None = 0,
    PhysicalAttack = 1,
    MagicAttack = 2,
    PhyCombineMag = 3,
    IgnoreDefense = 4,
    BaseOnDefense = 5,
    PhyTrueDamage = 6,
    MagTrueDamage = 7,
}
