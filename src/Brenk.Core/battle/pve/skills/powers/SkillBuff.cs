/*
 * Collects target IDs in SelectTarget and hands out the buffs in Cast, looking each entity up
 * again by its ID.
 */
namespace Brenk;

/// <summary>Gives its buffs to everybody whom it chooses.</summary>
public class SkillBuff(int id) : PVESkill(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        if (IsAimedByHand(owner))
            return true;

        ClearAttackTargets();
        foreach (var target in GetTargetsAround(owner, datas))
            AttackTargets.Add(target.ID);
        return AttackTargets.Count > 0;
    }

    /// <summary>
    /// This check is not a mere question: unless aimed by hand, it chooses anew and replaces
    /// AttackTargets.
    /// </summary>
    public override bool IsVaildTarget(AttributeEntity owner, BattleDatas datas) => SelectTarget(owner, datas);

    /// <summary>The owner stays as it is.</summary>
    public override void SetOrientation(AttributeEntity owner) => owner.SetPosDst(owner.PosCurrent);

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        for (var i = 0; i < AttackTargets.Count; i++)
        {
            // Whoever has died or gone since the choice gets no buff. SkillResurrection relies on
            // this, as it revives the dead of the same list only after this Cast.
            if (datas.GetEntity(AttackTargets[i]) is { IsDead: false } target)
                BuffMgr.AddBuffByCastTarget(SkillConfigId, owner, target, this, datas);
        }

        UtilEffect.CreateAttackEffect(owner, AttackTarget, this);
        return true;
    }
}
