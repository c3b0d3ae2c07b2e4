/*
 * Spreads Count shots over AttackTargets in turn, one interval apart, with each shot's target
 * fixed at the cast.
 */
namespace Brenk;

/// <summary>A burst of shots, shared out among its targets.</summary>
public sealed class SkillMultipleBullet(int id) : SkillAttack(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        // Focus fire and aiming by hand have settled the target already, so Select must not choose
        // again.
        if (CheckFocusFireLogic(owner, datas) || IsAimedByHand(owner))
            return true;

        Select(owner, datas);
        return AttackTargets.Count > 0;
    }

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        var result = base.Cast(owner, datas);
        var interval = UtilBattle.GetFrameByTime(Config?.attackInterval ?? 0);
        // Five shots at targets A and B go A, B, A, B, A. The test for an empty list also keeps
        // the remainder below from dividing by zero.
        for (var i = 0; i < Count && AttackTargets.Count > 0; i++)
        {
            var target = new EntityRef<AttributeEntity>(datas.GetEntity(AttackTargets[i % AttackTargets.Count]));
            Later(i * interval, owner, stillThere =>
            {
                // A shot whose target is gone by its turn is dropped, not passed on to another.
                if (target.Value is { } aim)
                    Fire(stillThere, aim, bulletType);
            });
        }

        ShowAttack(owner);
        return result;
    }
}
