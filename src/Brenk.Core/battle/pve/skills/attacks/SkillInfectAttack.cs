/*
 * Keeps to one target while it is valid, then picks the next and makes the owner chase it, and
 * Cast fires at whatever SelectTarget left in AttackTarget.
 */
namespace Brenk;

/// <summary>Hunts one after the other, and fades away when nobody is left.</summary>
public sealed class SkillInfectAttack(int id) : SkillAttack(id)
{
    const float SecondsForAKill = 2;

    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        var last = AttackTarget;
        if (IsVaildTarget(owner, last))
            return true;

        // Only a dead target earns the owner more time, not one that became invalid in another
        // way. Clearing the targets afterwards keeps the same death from being paid for again.
        if (last is { IsDead: true })
        {
            owner.AddDisappearTime(UtilBattle.GetFrameByTime(SecondsForAKill));
            ClearAttackTargets();
        }

        if (base.SelectTarget(owner, datas))
        {
            owner.ChaseTarget = AttackTarget;
            return true;
        }

        // Nobody is left to chase, so the time gained by earlier kills is dropped.
        owner.ClearDisappearTime();
        return false;
    }

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        if (bulletType == BulletRangeType.AOE)
            Fire(owner, AttackTarget, BulletRangeType.AOE);
        else
            FireAt(owner, AttackTarget);
        ShowAttack(owner);
        return true;
    }
}
