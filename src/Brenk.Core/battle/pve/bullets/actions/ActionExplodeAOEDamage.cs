/*
 * Fills the bullet's damage list with the targets in its range, using the target rule of its
 * config row, then spreads the row's extra effect to those nearby.
 */
namespace Brenk;

/// <summary>Finds all whom a bullet hits around the place where it lands.</summary>
public sealed class ActionExplodeAOEDamage : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        var bullet = (AttributeAOEBullet)entity;
        var attack = bullet.GetComp<ComAttack>()!;
        // Cleared before the row is looked up, so a missing row leaves nobody to damage.
        attack.Clear();
        if (ConfigMgr.GetBulletConfig().GetItem(bullet.ConfigId) is not { } row)
            return;

        var number = ConfigMgr.GetTargetConfig().GetItem(row.explodeTarget)?.num ?? 0;
        var found = NewTargetMgr.Instance.GetTargets(
            bullet, datas, row.explodeTarget, number, bullet.RangeWidth, bullet.RangeHeight, bullet.RangeType, bullet.PosCurrent, false);
        foreach (var target in found)
            attack.AddDamageTarget(target);
        BulletSpread.Spread(bullet, row, datas);
    }
}
