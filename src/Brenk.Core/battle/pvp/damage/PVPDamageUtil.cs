namespace Brenk;

/// <summary>What a hit takes, and who has done how much.</summary>
public sealed class PVPDamageUtil : QSingleton<PVPDamageUtil>
{
    public void Reset() { }

    /// <summary>Every change of health in the contest is booked here; above 0, it heals.</summary>
    public void Note(PVPEntity? atk, PVPEntity def, int value, ISkillAdpator? sourceSkill, bool isFromSelf) { }
    public int GetTotalDamage(eBattleSide side) => 0;

    public static int Damage(eAttackDamageType damegeType, int atk, PVPEntity attackItem, PVPEntity defenseItem, bool isRealDamage) => 0;
    public static int GetDamageAfterShareDamage(PVPEntity attack, PVPEntity defense, int damage, PVPDatas datas, PVPSkillBase? sourceSkill) => damage;
    public static void AddDamageToEntity(AttributeBase? atk, AttributeBase def, int damage, bool isShowUI, PVPDatas datas, ISkillAdpator? sourceSkill, bool isFromSelf) { }
}
