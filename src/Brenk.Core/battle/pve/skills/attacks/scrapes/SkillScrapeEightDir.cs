namespace Brenk;

/// <summary>Sweeps out of one place in all eight directions. Nobody is hit twice.</summary>
public sealed class SkillScrapeEightDir(int id) : SkillScrapeByDirection(id)
{
    protected override void CreateBullet(AttributeEntity owner)
    {
        var all = new List<EntityRef<AttributeScraperByDirectionBullet>>(8);
        var direction = -Vector3.UnitX;
        for (var i = 0; i < 8; i++)
        {
            // Each one turns further than the last. In the end there is one for each direction.
            direction = Vec.TurnY(direction, 45 * i);
            var bullet = Launch<AttributeScraperByDirectionBullet>(owner, ActivePos, direction);
            bullet.linkBullets = all;
            all.Add(new(bullet));
        }
    }
}
