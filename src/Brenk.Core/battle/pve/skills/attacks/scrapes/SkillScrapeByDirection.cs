namespace Brenk;

/// <summary>Sends bullets over the field that hit whatever they sweep over, one after the other.</summary>
public class SkillScrapeByDirection(int id) : SkillAttack(id)
{
    /// <summary>How high they start.</summary>
    protected const float OverGround = 0.1f;

    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas) => true;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        var result = base.Cast(owner, datas);
        ActivePos = ActivePos with { Y = owner.PosCurrent.Y };
        CreateBullet(owner);
        ShowAttack(owner);
        return result;
    }

    /// <summary>All bullets of one cast.</summary>
    protected virtual void CreateBullet(AttributeEntity owner)
    {
        var interval = UtilBattle.GetFrameByTime(Config?.attackInterval ?? 0);
        for (var i = 0; i < Math.Max(1, Count); i++)
            CreateByDelay(owner, i * interval);
    }

    /// <summary>One of them.</summary>
    protected virtual void CreateByDelay(AttributeEntity owner, int delayFrames) => Sweep(owner, ActivePos, delayFrames);

    protected void Sweep(AttributeEntity owner, Vector3 towards, int delayFrames) =>
        Launch<AttributeScraperByDirectionBullet>(owner, owner.PosCurrent with { Y = OverGround }, Vec.Normalize(towards - owner.PosCurrent), delayFrames);

    protected T Launch<T>(AttributeEntity owner, Vector3 from, Vector3 direction, int delayFrames = 0) where T : AttributeScraperByDirectionBullet, new() =>
        UtilBullet.CreateScrapeBullet<T>(owner, this, GetBulletId(), from, direction, GetMainBulletRenderData(), delayFrames);

    /// <summary>Looks for somebody and remembers where he is.</summary>
    protected bool AimAtTarget()
    {
        if (AttackTarget is not { } target)
            return false;

        ActivePos = target.PosCurrent;
        return true;
    }
}
