namespace Brenk;

// Skills that send their bullets at the cast itself.

/// <summary>Sweeps out and back through each target.</summary>
public sealed class PVPSkillScrapeBullet(int configId) : PVPSkillBase(configId)
{
    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        foreach (var id in TargetList)
            CreateBullet(owner, id, ePVPBulletType.Scrape, HitPoint, datas);
    }
}

/// <summary>So many bullets, each at anybody.</summary>
public sealed class PVPSkillAttackFixBulletCount(int configId) : PVPSkillBase(configId)
{
    readonly List<int> mShots = [];

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        ChooseRandomTargets(TargetList, mShots);
        base.Cast(owner, datas);
        BulletCount = mShots.Count;
        for (var i = 0; i < mShots.Count; i++)
        {
            if (datas.Get(mShots[i]) is { } target && Shoot(owner, target.ID, i, target.BaseData.Position, datas) is { } bullet)
                FaceWhenItLeaves(owner, bullet, target.ID, datas);
        }
    }

    static void FaceWhenItLeaves(PVPEntity owner, PVPEntityBullet bullet, int target, PVPDatas datas) =>
        BattleModel.Instance.RunFrame(bullet.AppearFrame - owner.Now, _ =>
        {
            if (!owner.IsDead && !owner.IsDeleteFun)
                PVPRenderCtrl.Instance.FaceToTarget(owner, target, datas);
        });
}

/// <summary>The more bullets he holds around himself, the more fly into the middle of the others. He keeps those he holds.</summary>
public sealed class PVPSkillAOEBulletByBulletCollection(int configId) : PVPSkillBase(configId)
{
    const int Nobody = -1;

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        base.Cast(owner, datas);
        var middle = datas.GetCenterPos(owner, (int)eEffectChaseType.EnemySideCenter);
        var count = GetCount(owner.GetComp<PVPComBulletCollection>()?.GetBulletCount() ?? 0);
        for (var i = 0; i < count; i++)
            Shoot(owner, Nobody, i, middle, datas)?.CalMoveFrame(Vec.Distance(owner.BaseData.Position, middle), 0);
    }

    /// <summary>Its numbers are pairs: who holds so many, sends so many.</summary>
    int GetCount(int held)
    {
        for (var i = 0; i + 1 < CDPointDataCount; i += 2)
        {
            if (GetCDPointValue(i) <= held)
                return Math.Min(GetCDPointValue(i + 1), MostAtOnce);
        }

        return 0;
    }
}

/// <summary>Gathers bullets around himself with one cast and throws them with the next.</summary>
public sealed class PVPSkillCreateOrThrowBullet(int configId) : PVPSkillBase(configId)
{
    bool mIsThrowBullet;

    public override string GetSkillAnimName() => mIsThrowBullet ? ConfigSkillName : Row.action ?? "";

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        mIsThrowBullet = true;
        base.Cast(owner, datas);
        BulletCount = 0;

        var held = owner.CheckAndAddComp<PVPComBulletCollection>();
        if (held.GetBulletCount() > 0)
        {
            held.ThrowCollection(owner, this, datas);
            return;
        }

        // Its numbers are triples: effect, bullet, how long it is held.
        mIsThrowBullet = false;
        for (var i = 0; i + 2 < CDPointDataCount && held.GetBulletCount() < CDPointDataCount / 3; i += 3)
            held.AddBullet(GetCDPointValue(i), GetCDPointValue(i + 1), GetCDPointValue(i + 2), owner, datas, this);
    }
}

/// <summary>Missiles that leave from beside him, some at each target, the backmost first.</summary>
public sealed class PVPSkillSpecialAttack(int configId) : PVPSkillBase(configId)
{
    const float WAIT_TIME = 0.2f;

    readonly List<int> mPending = [];

    public override void Cast(PVPEntity owner, PVPDatas datas)
    {
        PVPSkillMgr.SelectTargetsByCastSkill(TargetList, GetTargetID(owner), owner, datas);
        base.Cast(owner, datas);
        if (GetRenderConfig() is not { Points: [var point, ..] } look)
        {
            Logger.LogErrorOnce($"技能{SkillConfigId}表现配置没有配子弹起始点");
            return;
        }

        var start = owner.GetRelativePos(new Vector3(point.X, point.Y, point.Z), datas);
        var direction = owner.GetFacceDir(datas);
        mPending.Clear();
        mPending.AddRange(TargetList);

        // One target for each point.
        for (var i = 0; i < look.Points.Count && mPending.Count > 0; i++)
        {
            var target = TakeBackmost(owner, datas);
            for (var k = 0; k < Count; k++)
            {
                var delay = Row.attackInterval * (mPending.Count * k) + look.MainBullet.DelayTime;
                Later(owner, UtilBattle.GetFrameByTime(delay), () => Shoot(owner, target, start, direction, datas));
            }
        }
    }

    /// <summary>In one row, the one nearer to the column of the caster.</summary>
    int TakeBackmost(PVPEntity owner, PVPDatas datas)
    {
        var (best, bestPlace) = (mPending[0], default(Vector3?));
        foreach (var id in mPending)
        {
            if (datas.Get(id)?.BaseData.Position is not { } place)
                continue;

            if (bestPlace is not { } other || place.Z > other.Z ||
                place.Z == other.Z && MathF.Abs(place.X - owner.BaseData.Position.X) < MathF.Abs(other.X - place.X))
                (best, bestPlace) = (id, place);
        }

        mPending.Remove(best);
        return best;
    }

    void Shoot(PVPEntity owner, int id, Vector3 start, Vector3 direction, PVPDatas datas)
    {
        if (datas.Get(id) is not { } target ||
            CreateBullet(owner, id, ePVPBulletType.MissileAttack, GetMainBulletHangPoint(), datas) is not PVPEntityMissileBullet bullet)
            return;

        Place(bullet, start, target.BaseData.Position);
        bullet.BulletData!.DelayFrames += UtilBattle.GetFrameByTime(WAIT_TIME);
        bullet.IsSpecialLookAt = true;
        bullet.InitDir = direction;
    }
}
