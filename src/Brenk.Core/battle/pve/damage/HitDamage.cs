/*
 * Takes one hit from the dodge to its consequences. Deal writes the result of Get into the
 * ComDamage of the target, and PVEDamageUtil.Damage then reads it from there, so Prepare must run
 * first. Get starts from attack and defence and applies skill, crit, formula, bullet, attacker,
 * lost health and softening in turn. Kill news and further effects follow only if the battle is
 * still the same.
 */
namespace Brenk;

/// <summary>Works out what a hit takes, and takes it.</summary>
static class HitDamage
{
    const float PerTenThousand = 0.0001f;

    /// <summary>Unless it misses, the target loses health, and the skill brings what it has for a hit and for a kill.</summary>
    public static void Deal(in Hit hit, BattleDatas datas)
    {
        var (attacker, target) = (hit.Attacker, hit.Target);
        // A missing or deleted source ends the hit before the dice are thrown; a dodge ends it
        // before anything is written.
        if (attacker.Source is not { IsDeleteFun: false } source || UtilBattle.Random.CalcPVEDodge(source.HitRate, target.Dodge) ||
            target.GetComp<ComDamage>() is not { } damage)
            return;

        // The scripts hear of the hit and of the death, and they may end the battle then.
        var battle = BattleModel.Instance.Battle;
        Prepare(damage, hit, source);
        // Has to come before Damage, which can set the number back to 0.
        CountInTotal(hit, damage.damage);
        PVEDamageUtil.Damage(target, datas);
        if (BattleModel.Instance.Battle == battle && target.Hp <= 0)
            Facade.CtrlChannel.AnnounceCSAndLua(ConstCtrl.MonsterDeadBySkillIdEvent, new PVEMonsterDeadInfo(hit.SkillId, target.ConfigId));
        if (BattleModel.Instance.Battle == battle)
            BringMore(hit, datas);
    }

    static void Prepare(ComDamage damage, in Hit hit, AttributeEntity source)
    {
        damage.IsDamage = true;
        // The cap of the target comes after all factors, so not even the extra damage of a tower
        // gets past it.
        damage.damage = PVEDamageUtil.FixedDamageByDef(hit.Target, Get(hit, out var isCrit));
        damage.IsCrit = isCrit;
        damage.AtkId = source.ID;
        damage.IsArtifact = source is AttributeArtifactSkill;
        damage.IsTalent = hit.Skill is { IsTalentSkill: true };
        damage.IsTrueDamage = hit.DamageType is eAttackDamageType.PhyTrueDamage or eAttackDamageType.MagTrueDamage;
    }

    /// <summary>For skills whose hits are shown as one number in the end.</summary>
    static void CountInTotal(in Hit hit, int damage)
    {
        // A hit without a skill gives null here, which also counts as no.
        if (hit.Skill?.IsCheckTotalDamage() != true)
            return;

        var place = hit.Target.TopPoint;
        if (hit.Attacker.NeedShowTotalDamage)
            hit.Attacker.GetComp<SkillDamageTracker>()?.AddSkillDamage(hit.SkillId, damage, place);
        (hit.Attacker as AttributeAffect)?.AddDamage(place, damage);
    }

    static void BringMore(in Hit hit, BattleDatas datas)
    {
        var (attacker, target) = (hit.Attacker, hit.Target);
        if (hit.Row.hitAffect >= 1 && UtilAffect.CreateAffectByAffectId(hit.Skill, attacker, target, target.PosCurrent, hit.Row.hitAffect) is { } affect)
            affect.ChaseTarget = target;

        (attacker as AttributeAffect)?.Add(target.ID);
        if (target.IsDead)
            BuffMgr.AddBuffByKillMonster(hit.SkillId, attacker, target, hit.Skill, datas);
    }

    // After every factor the damage is cut to a whole number, so their order is a part of the rule.
    static int Get(in Hit hit, out bool isCrit)
    {
        var (row, attacker, target) = (hit.Row, hit.Attacker, hit.Target);
        // Without a damage row the defence counts in full, by a ratio of 1.
        var damageRow = row.damageId >= 1 ? ConfigMgr.GetDamage().GetItem(row.damageId) : null;
        var damage = PVEDamageUtil.GetDamage(hit.DamageType, attacker, target, damageRow?.defenseRatio ?? 1);
        // Base 101 with a skill factor of 1.5 is cut from 151.5 to 151; a firm 20 then makes 171.
        damage = DamageFormulas.Add((int)(hit.SkillDamage * damage), hit.FirmDamage);
        // Here consumehp is a percentage of the damage: 150 makes 200 into 300.
        if (hit.Brings(eAttackCountTrigger.AddDamageByRatio))
            damage = (int)(row.consumehp * damage / 100);

        isCrit = IsCrit(hit);
        // Despite its name, crit_rate is no chance but the factor: 1.5 and a growth of 0.5 double
        // the damage.
        if (isCrit)
            damage = (int)((row.crit_rate + attacker.GetCritGrowRatio()) * damage);

        damage = PVEDamageUtil.CheckDamageFormulation(hit, damage);
        damage = hit.Bullet?.CalculateTargetDamage(damage, target) ?? damage;
        damage = attacker.ModifyTargetDamageAsAttacker(damage, target, damageRow);
        damage = AddForLostHp(hit, damage);
        damage = Soften(hit, damage);
        // Added after the factors, so none of them scales it.
        return hit.Tower is { ExtraDamage: > 0 and var extra } ? DamageFormulas.Add(damage, extra) : damage;
    }

    /// <summary>The dice are thrown for everybody, also for those who never have luck.</summary>
    static bool IsCrit(in Hit hit)
    {
        var tower = hit.Tower;
        // A Critic of 2500 is a chance of 0.25. Without a tower only the skill can bring a crit.
        var chance = tower == null ? 0 : tower.Critic * PerTenThousand + tower.CritChangeRatio;
        // If the cast brings the crit, no dice are thrown. The flags below are asked afterwards,
        // so a forbidden crit has still used its throw.
        var isCrit = hit.Brings(eAttackCountTrigger.Crit) || UtilBattle.Random.CalcCrit(chance);
        return isCrit && BattleProxy.Instance is { IsForceNoCrit: false, IsGuideRunning: false };
    }

    static int AddForLostHp(in Hit hit, int damage)
    {
        var (ratio, step) = (hit.Row.addDamageByRatio, hit.Row.addDamageStep);
        if (ratio < 1 || step < 1)
            return damage;

        var max = hit.Target.MaxHp;
        // The float division matters: whole numbers would give 0 for any loss short of everything.
        var lostPercent = (int)((float)Math.Max(0, max - hit.Target.Hp) / max * 100);
        // The steps are not cut to whole ones. With ratio 10, step 20 and half the health lost,
        // 200 grows by 10% times 2.5, which is 50.
        return DamageFormulas.Add(damage, ratio * 0.01 * damage * ((double)lostPercent / step));
    }

    static int Soften(in Hit hit, int damage)
    {
        var immune = BattleProxy.Instance.MonsterImmuneSkillDamage;
        // A hit without a skill is reduced too. With 0.25, 200 becomes 150.
        if (immune > 0 && hit.Skill is not { IsTowerNormalSkill: true })
            damage -= (int)(immune * damage);
        if (!hit.Target.UseDamageTypeFactor)
            return damage;

        return hit.DamageType switch
        {
            eAttackDamageType.PhysicalAttack => (int)(hit.Target.TakePhyDamageRatio() * damage),
            eAttackDamageType.MagicAttack => (int)(hit.Target.TakeMagDamageRatio() * damage),
            _ => damage,
        };
    }
}
