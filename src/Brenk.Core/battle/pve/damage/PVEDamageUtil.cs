namespace Brenk;

/// <summary>How much a hit takes.</summary>
public static class PVEDamageUtil
{
    /// <summary>What an attack does before skills, luck and the rest; at least 1.</summary>
    public static int GetDamage(eAttackDamageType damageType, AttributeBase atk, AttributeBase def, float defenseRatio) => throw new NotImplementedException();

    /// <summary>The most that one hit may take from this one.</summary>
    public static int FixedDamageByDef(AttributeEntity def, int damage) => throw new NotImplementedException();

    /// <summary>Deals the hit that waits in the <see cref="ComDamage"/> of the one who is hit.</summary>
    public static void Damage(AttributeEntity def, BattleDatas datas) => throw new NotImplementedException();
}
