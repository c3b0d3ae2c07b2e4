namespace Brenk;

/// <summary>Each bullet sweeps to where its target is by then.</summary>
public sealed class SkillScrapeByTarget(int id) : SkillScrapeByDirection(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        Select(owner, datas);
        return AttackTarget != null;
    }

    protected override void CreateByDelay(AttributeEntity owner, int delayFrames)
    {
        if (AttackTarget is { } target)
            Sweep(owner, target.PosCurrent, delayFrames);
    }
}

/// <summary>They come back.</summary>
public sealed class SkillBoomerangScrape(int id) : SkillScrapeByDirection(id)
{
    /// <summary>Where the player has not aimed it, it goes to its target.</summary>
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        Select(owner, datas);
        return IsActiveSkillSelectTheTarget(owner) ? AttackTarget != null : AimAtTarget();
    }

    protected override void CreateByDelay(AttributeEntity owner, int delayFrames) => Launch<AttributeBoomerang>(
        owner, owner.PosCurrent with { Y = OverGround }, Vec.Normalize(ActivePos - owner.PosCurrent), delayFrames);
}
