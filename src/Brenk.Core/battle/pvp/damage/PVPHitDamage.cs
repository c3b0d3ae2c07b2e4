/*
 * Carries one hit from the check of its target to the news of a death. Deal runs the whole way and
 * hands the damage from step to step as a whole number; the private methods do the single steps. A
 * target that can't be hit or a dodge ends it early, the overload guard later, before any health
 * is lost. Three amounts stay apart: baseHit before the crit, damage before the shield, and rest,
 * which gets past it. The target's record is shared with the trigger effects, so Deal reads the
 * damage back from it after they have run.
 */
namespace Brenk;

/// <summary>
/// What one hit does, from the first die to the last buff. The damage is rounded after every factor, and the dice are
/// drawn on the way: the order of the steps is a part of the rules.
/// </summary>
static class PVPHitDamage
{
    const int MostMarkLevels = 20;

    public static void Deal(in PVPHit hit)
    {
        var (attacker, target, skill, datas) = (hit.Attacker, hit.Target, hit.Skill, hit.Datas);
        // Counted before the ways out, so a bullet that misses or finds its target dead is used
        // up, too.
        skill.BulletCount--;
        if (!IsThere(hit) || IsDodged(hit))
            return;

        var baseHit = GetBase(hit);
        var damage = Crit(hit, baseHit, out var isCrit, out var text);

        // Kept from before the blow, so that AddKill below counts only a target that goes from
        // alive to dead in between.
        var wasDead = target.IsDead;
        target.GetComp<ComHitBomb>()?.Attack = attacker;
        attacker.CheckHitTargetLogic(target, skill);
        damage = AddForDebuffs(hit, damage);
        // Energy adds to a factor of one: if the product is 0.5, 200 damage becomes 300; without
        // energy the damage stays as it is.
        damage = Traced("frame", UtilBattle.MathFloor((hit.Row.skillEnergyDamagePercent * attacker.SkillEnergy + 1) * damage));
        damage = PVPDamageUtil.GetDamageAfterShareDamage(attacker, target, damage, datas, skill);
        if (IsGuarded(hit, damage))
            return;

        // The effects find the damage in the record and may change it there, so it has to be
        // written before they run and read again after.
        hit.Record.Damage = damage;
        skill.RunTriggerEffect(eTriggerTimeType.DamageCalc, target, datas);
        damage = hit.Record.Damage;
        var rest = TakeByShield(hit, damage);
        target.OnGotBulletHit(attacker, -rest, skill);
        UtilBattle.Debug($"[DoDamage] defenseItem {target.Hp}");
        PVPHitAnswers.HealAttackerByCast(hit);
        PVPHitAnswers.HealByHit(hit, rest);
        // Die may bring the target back, which is why the kill is decided after it, by IsDead and
        // not by the health seen here.
        if (target.Hp <= 0)
            Die(target, datas);
        if (!wasDead && target.IsDead)
            PVPController.Instance.AddKill(attacker, target);
        else
            LeaveBomb(hit);

        PVPHitAnswers.StrikeBack(hit, damage);
        // Crit can report true for a hit whose base was 0; the check of baseHit keeps such a hit
        // from stealing life as a crit.
        if (damage >= 1)
            PVPHitAnswers.StealLife(hit, damage, isCrit && baseHit >= 1);
        // Counter-blows may have brought the attacker down. A fallen role is looked at first, and
        // then the target is not checked here, even if both are down.
        if (attacker is PVPEntityRole { Hp: <= 0 })
            PVPController.Instance.CheckIsLastDead(target, attacker);
        else if (target.Hp <= 0)
            PVPController.Instance.CheckIsLastDead(attacker, target);

        PVPController.Instance.CreateHit(skill, attacker, target, hit.Bullet.AttackData);
        PVPDamageTips.AddInPieces(target, rest, text, hit.Bullet.AttackData.SplitDamageCount, skill);
        // Listeners may have ended the battle. The steps below would then work on entities of a
        // battle that is over.
        if (!TellOfHurt(hit, rest))
            return;

        if (target.IsDead)
            TellOfDeath(hit);
        skill.DoForAtkCountTriggerAtDamageEnd(attacker, target, hit.Bullet, rest, hit.Bullet.AttackData, datas);
        skill.DoAddBuff(attacker, target, false, datas);
        skill.SetTriggerEffectIndex(eTriggerTimeType.Damage, hit.Bullet.Index);
        skill.RunTriggerEffect(eTriggerTimeType.Damage, target, datas);
        target.GetBuff()?.OnTrigger(eTriggerTimeType.Damage, datas);
    }

    /// <summary>
    /// Only a dead target sets off the skill's dodge trigger, and only one that can't be hurt shows
    /// a tip; one that can't be selected ends the hit silently.
    /// </summary>
    static bool IsThere(in PVPHit hit)
    {
        var target = hit.Target;
        if (target.IsDead)
        {
            UtilBattle.Debug($"[DoDamage] origIsDead {target.IsDead}");
            hit.Skill.DoForAtkCountTriggerAtDodge(hit.Bullet);
            return false;
        }

        if (target.IsNotSelectable())
        {
            UtilBattle.Debug($"[DoDamage] IsNotSelectable");
            return false;
        }

        if (target.IsHurtable)
            return true;

        target.AddTip(eTipType.InvinsibleText);
        UtilBattle.Debug($"[DoDamage] InvinsibleText");
        return false;
    }

    static bool IsDodged(in PVPHit hit)
    {
        var (attacker, target, skill) = (hit.Attacker, hit.Target, hit.Skill);
        // Worked out before the ignore flags are looked at, so that the random source is asked
        // whatever they say.
        var isDodged = UtilBattle.Random.CalcPVPDodge(attacker, target);
        PVPHitAnswers.HealAttackerByLostHp(hit);
        isDodged &= !attacker.IsIgnoreDodge && !skill.IsIgnoreDodge;
        skill.MarkSameTarget(target, hit.Bullet, isDodged);

        // Filled in for a dodged hit as well, so the record names the last attacker even if he
        // missed.
        var record = hit.Record;
        record.IsNormalSkill = skill.IsNormalSkill;
        record.IsProbabilitySkill = skill.IsProbabilitySkill;
        record.AttackId = attacker.ID;
        if (!isDodged)
            return false;

        UtilBattle.Debug($"[DoDamage] is_dodge end ");
        PVPDamageTips.Add(target, 0, eDamageTextType.Dodge, skill);
        skill.DoForAtkCountTriggerAtDodge(hit.Bullet);
        return true;
    }

    /// <summary>What the skill does, before luck.</summary>
    static int GetBase(in PVPHit hit)
    {
        var (attacker, target, skill, bullet, datas) = (hit.Attacker, hit.Target, hit.Skill, hit.Bullet, hit.Datas);
        PVPRenderCtrl.Instance.TryAddHalfPauseMaskOnDamage(skill, attacker, target.ID, datas);
        // A negative ExtraAtk counts as 0 and can't weaken the attacker.
        var attack = Add(attacker.PhysicalAttack, Math.Max(0, bullet.ExtraAtk));
        switch (skill.AtkCountTriggerType)
        {
            case eAttackCountTrigger.AddAtkByCurHp:
                // The trigger value counts in ten-thousandths: 500 is 0.05, which adds 100 attack
                // at 2,000 health.
                attack = Add(attack, UtilBattle.MathFloor(skill.AtkCountTrigger / 10_000f * attacker.Hp));
                break;
            case eAttackCountTrigger.AddDamageMark:
                target.DamageMark++;
                break;
            case eAttackCountTrigger.AddAllyBuffByHitTarget when skill.IsTriggerAtkCount:
                skill.CheckAddAllyBuffByHitTarget(attacker, datas);
                break;
        }

        Traced("AtkCountTriggerType", attack);

        var isReal = hit.Brings(eAttackCountTrigger.DoRealDamage);
        var damage = Traced("Damage", PVPDamageUtil.Damage(skill.GetDamageType(), attack, attacker, target, isReal));
        damage = Traced("AlterDamageBySkill", PVPActionDamage.AlterDamageBySkill(bullet.AttackData.SkillId, damage));
        // Without a row for the bullet its special effect, the burning of marks and the damage
        // ratio are all left out.
        if (ConfigMgr.GetBulletConfig().GetItem(bullet.ConfigId) is { } row)
        {
            PVPBulletUtil.CheckBulletSpecialEffect(attacker, target, row, skill, datas);
            damage = IgniteMarks(hit, damage);
            damage = Traced("GetDamageRatio", UtilBattle.MathFloor(bullet.GetDamageRatio(row) * damage));
        }

        damage = Traced("IncreaseHpByHpPercent", ByFormula(hit, damage));
        damage = Traced("AddDamageMark", AddForMark(target, damage));
        AddBuffsOnDamage(hit);
        return Traced("DoForAtkCountTriggerAtDamage", skill.DoForAtkCountTriggerAtDamage(attacker, target, bullet, damage, bullet.AttackData, datas));
    }

    /// <summary>The marks that other hits have left burn down at once.</summary>
    static int IgniteMarks(in PVPHit hit, int damage)
    {
        if (!hit.Is(eAttackCountTrigger.IgniteDamageMark))
            return damage;

        var (target, most) = (hit.Target, hit.Skill.AtkCountTrigger);
        var count = Math.Min(most, target.DamageMark);
        // With a consumehp of 10, three marks out of five give 0.3, so 1,000 damage becomes 1,300.
        // All five give 0.5, and a deducthp of 50 adds another 0.5: 2,000. Marks beyond the limit
        // bring nothing, but are cleared with the rest.
        var rate = hit.Row.consumehp * count / 100;
        if (count >= most)
            rate += hit.Row.deducthp / 100f;
        target.DamageMark = 0;
        target.OnIgniteMark(hit.Skill);
        return Add(damage, UtilBattle.MathFloor(rate * damage));
    }

    static int ByFormula(in PVPHit hit, int damage)
    {
        switch (hit.Skill.DamageFormula)
        {
            // The weaker he is, the harder he hits.
            case eDamageFormula.IncreaseHpByHpPercent:
                double health = Numbers.Clamp01((float)hit.Attacker.Hp / hit.Attacker.MaxHp);
                // For 1,000 damage this gives 10 at full health, 826 at half, and close to 1,097
                // when almost none is left.
                return UtilBattle.MathFloor((float)(1.01 - health * health) / 0.92f * damage);

            case eDamageFormula.AddDamageMark:
                // Left on the target for AddForMark, which runs next and so counts it in this same
                // hit. An empty skillDamage sets 0, which ends the growth.
                hit.Target.AddDamageMark = hit.Row.skillDamage is [var factor, ..] ? factor : 0;
                return damage;

            default:
                return damage;
        }
    }

    /// <summary>Who is marked takes more with every hit.</summary>
    static int AddForMark(PVPEntity target, int damage)
    {
        if (target.AddDamageMark <= 0)
            return damage;

        // Four levels double the growth. At level 4 a factor of 1 turns 1,000 damage into 1,200.
        // The exponent stops at 20 * 0.25 = 5, a growth of 32, while the level itself goes on
        // rising.
        var growth = Numbers.Pow(2, Math.Min(++target.AddDamageMarkLevel, MostMarkLevels) * 0.25f);
        return Add(damage, UtilBattle.MathFloor(target.AddDamageMark * damage * growth / 10));
    }

    static void AddBuffsOnDamage(in PVPHit hit)
    {
        var target = hit.Target;
        if (target.ListBuffOnDamage is not { } buffs)
            return;

        // Drawn as soon as there is a list, even if the skill behind it is missing. A number equal
        // to the probability still adds the buffs.
        var number = PVPRndUtil.GetDamageNumber();
        if (target.SkillBuffOnDamage is not { } source || number > ComPVPSkills.GetSkillProbability(target, source))
            return;

        for (var i = 0; i < buffs.Count; i++)
            BuffMgr.AddBuff(buffs[i], hit.Attacker, target, null, hit.Datas);
    }

    static int Crit(in PVPHit hit, int damage, out bool isCrit, out eDamageTextType text)
    {
        var (attacker, skill, factor) = (hit.Attacker, hit.Skill, hit.Bullet.AttackData.CritFactor);
        // A forced crit skips the random one. It is used up below even if the hit does no damage.
        isCrit = attacker.ForceCritCount >= 1 || UtilBattle.Random.CalcPVPCrit(attacker, hit.Target);
        attacker.ForceCritCount = Math.Max(0, attacker.ForceCritCount - 1);
        hit.Record.IsCritical = isCrit && damage > 0;
        text = eDamageTextType.PVPNormal;
        // With a factor of 0 or less the record still says critical, but damage and text stay
        // normal.
        if (!hit.Record.IsCritical || factor <= 0)
            return damage;

        text = skill.IsNormalSkill ? eDamageTextType.PVPCrit : skill.IsProbabilitySkill ? eDamageTextType.PVPProbabilityCrit : eDamageTextType.PVPSkillCrit;
        return Traced("CritFactor frame", UtilBattle.MathFloor(factor * damage));
    }

    /// <summary>
    /// Each rate works on the result of the one before, rounded in between, so their order can
    /// change the sum. The last one counts debuffs: 0.25 for each of two makes 100 damage 150.
    /// </summary>
    static int AddForDebuffs(in PVPHit hit, int damage)
    {
        if (damage < 1 || hit.Target.GetBuff() is not { } buffs)
            return damage;

        var attacker = hit.Attacker;
        if (hit.Row.DebuffDamageIncreaseRate is > 0 and var rate && buffs.HasDebuffHP())
            damage = Traced("DebuffDamageIncreaseRate frame", Add(damage, UtilBattle.MathFloor(rate * damage)));
        if (attacker.DebuffDamageRate is > 0 and var rateForAny && buffs.HasDebuff())
            damage = Traced("DebuffDamageRate frame", UtilBattle.MathFloor((rateForAny + 1) * damage));
        if (attacker.DebuffDamageRateWithCheckCount is > 0 and var rateForEach)
            damage = Traced("DebuffDamageRateWithCheckCount frame", UtilBattle.MathFloor((rateForEach * buffs.GetDebuffCount() + 1) * damage));
        return damage;
    }

    /// <summary>Some are safe from blows that would take too much at once.</summary>
    static bool IsGuarded(in PVPHit hit, int damage)
    {
        var target = hit.Target;
        // The limit is a part of MaxHp: 0.5 of 1,000 lets 500 through and stops 501 entirely.
        if (target.OverloadShield <= 0 || target.OverloadShield * target.MaxHp >= damage)
            return false;

        PVPDamageTips.Add(target, 0, eDamageTextType.Guard, hit.Skill);
        target.OverloadShieldCount++;
        return true;
    }

    /// <summary>What the shield of the target lets through.</summary>
    static int TakeByShield(in PVPHit hit, int damage)
    {
        var (target, shield) = (hit.Target, hit.Target.DamageShield);
        if (damage < 1 || shield < 1)
            return damage;

        // A shield of 30 against 100 damage notes 30 and returns 70; one of 150 returns 0, and the
        // steps that ask for rest then do nothing.
        var taken = Math.Min(shield, damage);
        PVPDamageTips.Add(target, taken, eDamageTextType.PVPNormal, hit.Skill);
        PVPDamageUtil.Instance.NoteGotDamage(target, taken);
        target.AddDamageShield(-damage);
        return damage - taken;
    }

    /// <summary>Unless his last skill, or luck, keeps him alive.</summary>
    static void Die(PVPEntity target, PVPDatas datas)
    {
        // This skill may lift the health above zero; then neither the revival nor the die skill
        // has its turn.
        PVPSkillMgr.CastDeadlyHitSkill(target, datas);
        if (target.Hp > 0)
            return;

        (target as PVPEntityRole)?.TryRevive();
        PVPSkillMgr.CastDieSkill(target, datas);
    }

    static void LeaveBomb(in PVPHit hit) =>
        PVPActionDamage.CheckAddHitBomb(hit.Attacker, hit.Target, ConfigMgr.GetBulletConfig().GetItemNoCheck(hit.Bullet.ConfigId)?.bomb, hit.Skill);

    /// <summary>False: the scripts, who hear of it, have ended the battle.</summary>
    static bool TellOfHurt(in PVPHit hit, int rest)
    {
        if (rest < 1)
            return true;

        hit.Target.SendTrigger<PassiveHurtTrigger>();
        if (hit.Target.Side != eBattleSide.Attack)
            return true;

        // Held to compare after the scripts have run: another battle, or none, means that this one
        // is over.
        var battle = BattleModel.Instance.Battle;
        Facade.DispatchLuaView(ConstView.OnPVPRoleGetDamage, hit.Target.ID, hit.Target.ConfigId);
        return BattleModel.Instance.Battle == battle;
    }

    static void TellOfDeath(in PVPHit hit)
    {
        foreach (var enemy in hit.Datas.GetOpponents(hit.Target))
            enemy.SendTrigger<PassiveEnemyDeadTrigger>();
    }

    /// <summary>
    /// Summed as long, since two large int values would wrap round to a negative before Saturate
    /// could limit them.
    /// </summary>
    static int Add(int damage, int more) => PVPDamageUtil.Saturate((long)damage + more);

    static int Traced(string step, int damage)
    {
        UtilBattle.Debug($"【damage】 {step} {damage}");
        return damage;
    }
}
