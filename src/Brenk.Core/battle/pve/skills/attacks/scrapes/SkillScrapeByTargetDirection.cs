/*
 * Both skills store the target's position in ActivePos while selecting, and aim at that position
 * when they cast. The target itself is let go before the base Cast runs. Selection therefore has
 * to precede the cast, or ActivePos would be out of date.
 */
namespace Brenk;

/// <summary>Sweeps to where its target was.</summary>
public sealed class SkillScrapeByTargetDirection(int id) : SkillScrapeByDirection(id)
{
    /// <summary>
    /// The order matters: AimAtTarget reads the AttackTarget that the first call has chosen.
    /// </summary>
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas) => JustDoSelectTarget(owner, datas) && AimAtTarget();

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        ClearAttackTargets();
        return base.Cast(owner, datas);
    }
}

/// <summary>Sweeps to where its target was, in a fan.</summary>
public sealed class SkillFanScrapeByTargetDirection(int id) : SkillScrapeByDirection(id)
{
    public override bool SelectTarget(AttributeEntity owner, BattleDatas datas)
    {
        Select(owner, datas);
        return AimAtTarget();
    }

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        ClearAttackTargets();
        return base.Cast(owner, datas);
    }

    protected override void CreateBullet(AttributeEntity owner)
    {
        var ahead = Vec.Normalize(ActivePos - owner.PosCurrent);
        // The whole fan leaves at once, without delays. A Count of 0 sends nothing, whereas the
        // base CreateBullet sends at least one.
        for (var i = 0; i < Count; i++)
            Launch<AttributeScraperByDirectionBullet>(owner, owner.PosCurrent, Vec.TurnY(ahead, Fan.Yaw(i, Count)));
    }
}
