namespace Brenk;

// What kinds of skills need to send bullets by themselves.
public abstract partial class PVPSkillBase
{
    /// <summary>By the clock of the caster, unless he falls before. What he does as he falls goes on.</summary>
    internal void Later(PVPEntity owner, int frames, Action work) =>
        BattleModel.Instance.RunFrameWithSelfTimer(frames, _ =>
        {
            if (!owner.IsDeleteFun && (!owner.IsDead || OutlivesOwner))
                work();
        }, null, owner);

    protected PVPEntityBullet? CreateBullet(PVPEntity owner, int targetId, ePVPBulletType type, int point, PVPDatas datas, int delay = 0) =>
        PVPBulletUtil.CreateBullet(owner, targetId, Row.buttleId, this, type, point, GetMainBulletRenderData(), datas, delay);

    /// <summary>One bullet of a series, from the caster to a place.</summary>
    protected PVPEntityBullet? Shoot(PVPEntity owner, int targetId, int index, Vector3 place, PVPDatas datas)
    {
        var delay = index * UtilBattle.GetFrameByTime(Row.attackInterval);
        if (CreateBullet(owner, targetId, ePVPBulletType.Attack, GetMainBulletHangPoint(), datas, delay) is not { } bullet)
            return null;

        Place(bullet, owner.BaseData.Position, place);
        bullet.Index = index;
        return bullet;
    }

    protected static void Place(PVPEntityBullet bullet, Vector3 start, Vector3 end)
    {
        bullet.mInitPos = start;
        bullet.InitPos(start);
        bullet.BaseData.TargetPosition = bullet.BaseData.NextTargetPos = end;
    }

    /// <summary>As many draws as its row says, each of anybody. No targets: no draws.</summary>
    protected void ChooseRandomTargets(List<int> targets, List<int> chosen)
    {
        chosen.Clear();
        for (var i = 0; i < Count && targets.Count > 0; i++)
            chosen.Add(targets[PVPRndUtil.RangeIncludeEnd(0, targets.Count - 1)]);
    }
}
