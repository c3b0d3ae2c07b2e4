namespace Brenk;

/// <summary>Hurts everybody whom a bullet has found.</summary>
public sealed class ActionDamageEnemy : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();

    /// <summary>One hit on one target, whatever brought it there. Beams have no bullet.</summary>
    public static void DamageBy(
        int targetCount, int defenseId, AttributeEntity? bullet, AttributeEntity attacker, bool knockDamage, int skillId, PVESkill? skill, BattleDatas datas) =>
        throw new NotImplementedException();
}
