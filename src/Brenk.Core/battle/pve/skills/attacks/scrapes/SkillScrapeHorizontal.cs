namespace Brenk;

/// <summary>Sweeps over the whole field from its left edge, as far up as it was aimed.</summary>
public sealed class SkillScrapeHorizontal(int id) : SkillScrapeByDirection(id)
{
    const float LeftEdge = -31;

    protected override void CreateBullet(AttributeEntity owner)
    {
        ActivePos = new Vector3(LeftEdge, OverGround, ActivePos.Z);
        Launch<AttributeScraperByDirectionBullet>(owner, ActivePos, Vector3.UnitX);
    }
}

/// <summary>Sweeps to where the owner looks.</summary>
public sealed class SkillScrapeByFaceToDirection(int id) : SkillScrapeByDirection(id)
{
    protected override void CreateByDelay(AttributeEntity owner, int delayFrames)
    {
        ActivePos = owner.PosCurrent;
        Launch<AttributeScraperByDirectionBullet>(owner, ActivePos, Vec.Normalize((owner.FaceDst ?? owner.PosDst) - ActivePos), delayFrames);
    }
}
