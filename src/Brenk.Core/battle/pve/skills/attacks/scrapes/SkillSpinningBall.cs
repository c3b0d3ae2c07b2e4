namespace Brenk;

/// <summary>Balls that circle the owner, on their way out and back.</summary>
public sealed class SkillSpinningBall(int id) : SkillScrapeByDirection(id)
{
    protected override void CreateBullet(AttributeEntity owner)
    {
        for (var i = 1; i <= Count; i++)
            Launch<AttributeSpinningBall>(owner, owner.PosCurrent, Vec.TurnY(Vector3.UnitX, 360 / Count * i));
    }
}
