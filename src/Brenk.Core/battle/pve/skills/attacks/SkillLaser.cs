/*
 * Shows a beam at once and deals its damage through a delayed call. Cast fixes the target, so a
 * change of AttackTarget during the delay does not move the hit. Execute keeps the owner's
 * animation in step with whether there is a target.
 */
namespace Brenk;

/// <summary>A beam, which burns its target a moment after the cast.</summary>
public sealed class SkillLaser(int id) : SkillAttack(id)
{
    const int FramesToHit = 6;

    /// <summary>What the beam looks like.</summary>
    string EffectPath => UtilBattle.GetPVE_SkillRenderConfig(SkillConfigId) is { FxList: { Count: > 0 } looks }
        ? UtilBattle.GetEffectPathByResId(looks[0].Res)
        : UtilBattle.GetEffectPath(Config?.effect is { Count: > 0 } effects ? effects[0] : 0);

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        Stage.Current.Laser(owner, EffectPath, this);
        // Without a target the beam is still drawn and the cast still succeeds, but nothing is
        // scheduled to hurt anybody.
        if (AttackTarget is not { } target)
            return true;

        Record_Attack_Target(target.ID);
        // The target may be gone when the delay of 6 frames ends. The reference is looked up only
        // then, and the damage is skipped if it yields nothing.
        var aim = new EntityRef<AttributeEntity>(target);
        Later(FramesToHit, owner, stillThere =>
        {
            if (aim.Value is { } hit)
                ActionDamageEnemy.DamageBy(1, hit.ID, null, stillThere, true, SkillConfigId, this, datas);
        });
        return true;
    }

    public override void Execute(AttributeEntity owner, BattleDatas datas)
    {
        base.Execute(owner, datas);
        if (AttackTarget != null)
            ChangeAnimation(owner);
        else
            owner.ForceChangeAnimation(eAnimationState.Idle);
    }

    public override void ChangeAnimation(AttributeEntity owner)
    {
        // An attack animation that is already running is left alone, so repeated Execute calls do
        // not start it over.
        if (owner.AnimationState != eAnimationState.Attack)
            base.ChangeAnimation(owner);
    }
}
