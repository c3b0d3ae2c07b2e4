/*
 * Builds a bullet from its config row, its skill and whoever shoots it, then hands it to PVPDatas
 * together with a delay. CreateBullet picks the entity class through Create, fills in place,
 * speed, attack data and range, and then aims it. CheckBulletSpecialEffect deals with somebody a
 * bullet is meant for: by the row's spList it rolls for buffs, or calls CreateBullet again for a
 * sticky bullet and adds to it the numbers of its later damage.
 */
namespace Brenk;

/// <summary>Makes every bullet of the contest.</summary>
public static class PVPBulletUtil
{
    /// <summary>It leaves after so many frames of its maker's time. Null: a row is missing, which is logged.</summary>
    public static PVPEntityBullet? CreateBullet(PVPEntity attack, int targetId, int bulletID, PVPSkillBase skill, ePVPBulletType bulletType,
        int hangingPoint, BulletRenderConfig? bulletRenderConfig, PVPDatas datas, int addDelay)
    {
        // Both rows are looked up before anything is created, so a missing one leaves no half-made
        // bullet behind.
        if (ConfigMgr.GetBulletConfig().GetItem(bulletID) is not { } row || skill.Config is not { } skillRow)
            return null;

        var target = datas.Get(targetId);
        var bullet = Create(bulletType, row, datas);
        bullet.SetData(attack, hangingPoint);
        bullet.SetSkill(skill);
        bullet.BaseData.IsMoveing = true;
        bullet.SetUpInitPosition(attack, target, row, datas);
        bullet.ConfigId = bulletID;
        bullet.GetComp<ComShakeCamera>()!.CameraShakeID = row.cameraShakeID;
        bullet.bulletType = (BulletRangeType)row.isAOE;
        bullet.BaseData.Path = bulletRenderConfig != null ? UtilBattle.GetBulletPathByResId(bulletRenderConfig.Res) : UtilBattle.GetBulletPath(bulletID);
        bullet.SetBaseData((bulletRenderConfig?.MoveSpeed ?? row.moveSpeed) * ConstApp.PVP_BULLET_MOVE_FACTOR, eAttribute.MoveSpeed);

        var data = bullet.AttackData;
        data.AttackId = attack.ID;
        data.SkillId = skill.SkillConfigId;
        data.BulletId = bulletID;
        data.SplitDamageCount = skillRow.splitDamage;
        // A buff ratio above 0 replaces the usual sum and is not added to it: with 0.5 from buffs,
        // 0.1 from the skill and 0.2 of his own, the factor is 0.5.
        data.CritFactor = attack.BuffCriticRatio is > 0 and var ratio ? ratio : skillRow.crit_rate + attack.CriticFactor;

        bullet.TargetData!.SetRange((eRangeType)row.aoeRangeType, row.aoeRangeWidth, row.aoeRangeHeight);
        bullet.TargetData.AOEConfigId = row.explodeTarget;
        bullet.Aim(attack, target, skill);
        // If the shooter has a Source itself, the bullet gets that one, not the shooter between.
        bullet.Source = attack.Source ?? attack;

        var delay = addDelay + (bulletRenderConfig == null ? 0 : UtilBattle.GetFrameByTime(bulletRenderConfig.DelayTime * skill.RenderFactor));
        datas.AddDelayOtherEntity(bullet, delay);
        UtilBattle.Debug($"【bullet】 frame  {datas.Now} skill: {skill.SkillConfigId} {bullet} delay {delay} bullet.MoveSpeed {bullet.MoveSpeed} " +
            $"attack {attack.ID} {attack.BaseData.Position} defense {targetId} BulletData.TotalMoveFrames {bullet.BulletData!.TotalMoveFrames}");
        return bullet;
    }

    static PVPEntityBullet Create(ePVPBulletType type, ConfigItemCfgBullet row, PVPDatas datas)
    {
        switch (type)
        {
            case ePVPBulletType.Heal: return datas.CreateEntity<PVPEntityBulletHeal>();
            case ePVPBulletType.MissileAttack: return datas.CreateEntity<PVPEntityMissileBullet>();
            case ePVPBulletType.Scrape: return datas.CreateEntity<PVPEntityScrapeBullet>();
            case ePVPBulletType.Sticky: return datas.CreateEntity<PVPEntityStickyBullet>();
            case ePVPBulletType.Through: return datas.CreateEntity<PVPEntityBulletThrough>();
            case ePVPBulletType.Bounce:
                var bounce = datas.CreateEntity<PVPEntityBulletBounce>();
                bounce.BounceCount = row.ejectionTarget;
                return bounce;
            // Attack, and whatever has no case above, flies as the plain bullet.
            default: return datas.CreateEntity<PVPEntityBullet>();
        }
    }

    /// <summary>An id that is none finds no row, which is logged, and the hit goes on.</summary>
    static int Whole(float value) => (int)MathF.Round(value);

    /// <summary>What a bullet of this kind does besides: with some luck it brings buffs, or it leaves one that sticks.</summary>
    public static void CheckBulletSpecialEffect(PVPEntity attack, PVPEntity defense, ConfigItemCfgBullet bulletConfig, PVPSkillBase skill, PVPDatas datas)
    {
        // The first number picks the case. Another first number, or a list too short for its
        // pattern, does nothing.
        switch (bulletConfig.spList)
        {
            case [0, var chance, ..] buffs:
                UtilBattle.Debug($"[DoDamage] CheckBulletSpecialEffect ");
                // An equal roll still succeeds: a chance of 30 passes with 30 and fails with 31.
                if (MathF.Round(chance) < PVPRndUtil.GetNumber())
                    break;

                // One roll decides for all of them: [0, 30, 101, 102] tries both 101 and 102, or
                // neither.
                for (var i = 2; i < buffs.Count; i++)
                {
                    UtilBattle.Debug($"[CheckBulletSpecialEffect] ");
                    BuffMgr.AddBuff(Whole(buffs[i]), attack, defense, skill, datas);
                }

                break;

            case [1, var bulletId, var interval, var percent, var explodeInterval, var explodePercent, var explodeMost, ..] when !defense.HasStickyBullet:
                if (CreateBullet(attack, defense.ID, Whole(bulletId), skill, ePVPBulletType.Sticky, (int)eHangingPoint.Bottom, null, datas, 0) is not { } sticky)
                    break;

                var host = sticky.AddComp<PVPComDamageHost>();
                host.DamageInterval = UtilBattle.GetFrameByTime(interval);
                // Percent become a share: 20 gives 0.2.
                host.DamagePercent = percent * 0.01f;
                // At least one frame, even where the time comes to 0.
                host.ExplodeAddDamageInterval = Math.Max(1, UtilBattle.GetFrameByTime(explodeInterval));
                host.ExplodeDamagePercent = explodePercent * 0.01f;
                host.MaxExplodeAddDamageCount = Whole(explodeMost);
                // Set only once the bullet exists; from then on the guard of this case keeps a
                // second one off him.
                defense.HasStickyBullet = true;
                break;
        }
    }
}
