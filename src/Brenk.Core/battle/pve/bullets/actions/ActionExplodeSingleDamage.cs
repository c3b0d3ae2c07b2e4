/*
 * Puts the chased target, if there is still one, on the damage list and then applies the row's
 * spread effect. Bullets flagged when fired also split into the skill's bulletList.
 */
namespace Brenk;

/// <summary>Finds the one whom a bullet hits, and who stands beside him.</summary>
public sealed class ActionExplodeSingleDamage : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeBullet)entity;
        if (datas.GetChaseTarget(bullet) is { } target)
            bullet.GetComp<ComAttack>()!.AddDamageTarget(target);
        if (bullet.IsSplitBullectWithFirstHit)
            Split(bullet);
        if (ConfigMgr.GetBulletConfig().GetItem(bullet.ConfigId) is { } row)
            BulletSpread.Spread(bullet, row, datas);
    }

    /// <summary>Others fly on from there, in a fan.</summary>
    static void Split(AttributeBullet bullet)
    {
        if (bullet.Source is not { } source || bullet.SourceSkill is not { Config.bulletList: { } others } skill)
            return;

        // Taking the source's height for both points keeps the fan level.
        var ahead = Vec.Normalize(bullet.PosNext with { Y = source.PosCurrent.Y } - source.PosCurrent);
        for (var i = 0; i < others.Count; i++)
        {
            // Three bullets leave at 30, 0 and -30 degrees, two at 0 and -30. They start from
            // PosNext with no added delay.
            UtilBullet.CreateScrapeBullet<AttributeScraperByDirectionBullet>(
                source, skill, others[i], bullet.PosNext, Vec.TurnY(ahead, Fan.Yaw(i, others.Count)), skill.GetMainBulletRenderData(), 0);
        }
    }
}
