/*
 * Remembers the ally it has called: while he is there, a cast only restarts his time, otherwise it
 * sets off the row's bullet, if there is one, and creates a new ally.
 */
namespace Brenk;

/// <summary>Calls a friend. While he is there, the next cast lets him stay longer.</summary>
public sealed class SkillSummonAlly(int id) : SkillAttack(id)
{
    EntityRef<AttributeAlly> mCreatedAlly;

    public override bool IsVaildTarget(AttributeEntity owner) => true;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        if (mCreatedAlly.Value is { IsDeleteFun: false } ally)
        {
            ally.ResetLiveTime();
            return true;
        }

        if (Config is not { } row)
            return true;

        if (row.buttleId != 0)
            UtilBullet.CreateAOEBullet(owner, null, this, owner.PosDst, GetMainBulletRenderData());

        // Without a movePoint he appears at the owner. Otherwise only the first entry is read, and
        // only then is returnStartEffect shown.
        var place = owner.PosCurrent;
        if (row.movePoint is { Count: > 0 } points)
        {
            place = BattleProxy.Instance.Map.GetBirthPoint(points[0]);
            UtilEffect.CreateEffectAtPos(row.returnStartEffect, place);
        }

        mCreatedAlly = new(UtilAffect.CreateSummonAlly(place, SkillConfigId, owner.PhysicalAttack, UtilBattle.GetFrameByTime(row.delayTime)));
        ShowAttack(owner);
        return true;
    }
}
