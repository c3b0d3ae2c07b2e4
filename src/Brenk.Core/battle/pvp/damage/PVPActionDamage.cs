namespace Brenk;

/// <summary>A bullet strikes all whom it has chosen.</summary>
public static class PVPActionDamage
{
    /// <summary>An action for the lists of bullets.</summary>
    public static bool Run(PVPEntity en, PVPDatas datas) => true;
    public static int AlterDamageBySkill(int skillId, int damage) => damage;

    /// <summary>The struck one strikes back; the damage is below 0.</summary>
    public static void AntiAttack(int damage, PVPEntity atk, PVPEntity def, PVPDatas datas, PVPSkillBase? skill) { }
}
