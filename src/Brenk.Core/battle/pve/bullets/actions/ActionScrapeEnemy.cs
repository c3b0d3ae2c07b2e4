using System.Buffers;

namespace Brenk;

/// <summary>Sweeps over the field and hits whatever is in the way.</summary>
public class ActionScrapeEnemy : PVE_ActionBase
{
    const float Edge = 40;

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeScraperByDirectionBullet)entity;
        if (bullet.GetComp<ComScrapeBulletData>() is not { } turns)
            return;

        if (turns.CurrentNeedWaitFrame >= 1)
        {
            turns.CurrentNeedWaitFrame--;
            return;
        }

        // Whoever stands where it starts is hit as well.
        var life = bullet.Life;
        if (bullet.PosCurrent == bullet.PosStart)
            Sweep(bullet, datas);
        if (bullet.Life != life)
            return;

        // Aimed at the place where it starts, it has nowhere to go.
        if (bullet.MoveDir is { X: 0, Z: 0 })
        {
            bullet.ClearDisappearTime();
            return;
        }

        CheckEdge(bullet, turns);
        datas.MoveTo(bullet, bullet.PosCurrent + bullet.MoveDir * bullet.MoveSpeed);
        Sweep(bullet, datas);
    }

    /// <summary>At the edge of the field it waits and comes back, as often as its row allows. Everybody can then be hit again.</summary>
    static void CheckEdge(AttributeScraperByDirectionBullet bullet, ComScrapeBulletData turns)
    {
        if (MathF.Abs(bullet.PosCurrent.X) <= Edge || ConfigMgr.GetBulletConfig().GetItem(bullet.ConfigId) is not { } row ||
            turns.CurrentCount >= row.boomerangNumber)
            return;

        bullet.AttackedEntities.Clear();
        turns.CurrentCount++;
        bullet.MoveDir = bullet.MoveDir with { X = bullet.MoveDir.X * turns.DirX };
        turns.CurrentNeedWaitFrame = UtilBattle.GetFrameByTime(row.boomerangtime);
    }

    protected static void Sweep(AttributeScraperByDirectionBullet bullet, BattleDatas datas)
    {
        var length = Vec.Distance(bullet.PosStart, bullet.PosDst);
        var done = length == 0 ? 1 : Vec.Distance(bullet.PosCurrent, bullet.PosStart) / length;
        bullet.RangeWidth = Numbers.Lerp(bullet.RangeMin, bullet.RangeMax, done);
        bullet.RangeHeight = bullet.RangeWidth;
        Hit(bullet, datas);
    }

    static void Hit(AttributeScraperByDirectionBullet bullet, BattleDatas datas)
    {
        var found = NewTargetMgr.Instance.GetTargets(
            bullet, datas, bullet.targetId, -1, bullet.RangeWidth, bullet.RangeHeight, eRangeType.RectByScrape, bullet.PosCurrent, false);
        if (found.Count == 0 || bullet.Source is not { } source)
            return;

        // A hit may lead to the next choice of targets, which uses the same list, and the scripts may end the battle with it.
        var battle = BattleModel.Instance.Battle;
        var targets = ArrayPool<AttributeEntity>.Shared.Rent(found.Count);
        var count = found.Count;
        found.Results.CopyTo(targets);
        for (var i = 0; i < count && BattleModel.Instance.Battle == battle; i++)
        {
            var target = targets[i];
            if (bullet.IsAttacked(target) || !NewTargetMgr.CanSelect(target))
                continue;

            bullet.AttackedEntities.Add(target.ID);
            if (target is AttributeAffect affect)
                ActionDamageAffect.DamageAffect(affect);
            else
                ActionDamageEnemy.DamageBy(1, target.ID, bullet, source, false, bullet.SourceSkill?.SkillConfigId ?? 0, bullet.SourceSkill, datas);
        }

        ArrayPool<AttributeEntity>.Shared.Return(targets, clearArray: true);
    }
}
