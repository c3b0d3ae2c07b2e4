/*
 * Applies what a skill adds when its bullet lands or is dodged. The same-target count is marked
 * first, because the damage step reads it for extra damage and for the lock-on buff. The damage
 * step takes the damage and returns it, changed or not; the end step and DoAddBuff then look at
 * whether the target died. AtkCountTriggerType picks the effect, and AtkCountTrigger is a cast
 * interval for some kinds but a threshold or an amount for others. The count and the last target
 * belong to the skill, so all its bullets share them.
 */
namespace Brenk;

// What comes with a hit. The hit calls these, in this order.
public abstract partial class PVPSkillBase
{
    /// <summary>
    /// Caps the bonus for hitting the same target: 10 times 4 percent is 40 percent.
    /// </summary>
    const int MostOnSameTarget = 10;

    int mLastTargetId;

    /// <summary>Counts how often it has met the same one, without a miss.</summary>
    public void MarkSameTarget(PVPEntity target, PVPEntityBullet bullet, bool isDodged)
    {
        // For other kinds a dodge neither raises nor resets the count: hit, hit, dodge, hit on one
        // target gives 1, 2, 2, 3. For IncreaseDamageOnSameTarget the dodge counts as well, giving
        // 1, 2, 3, 4.
        if (isDodged && AtkCountTriggerType != eAttackCountTrigger.IncreaseDamageOnSameTarget)
            return;

        SameTargetCount = mLastTargetId == target.ID ? SameTargetCount + 1 : 1;
        mLastTargetId = target.ID;
    }

    public void DoForAtkCountTriggerAtDodge(PVPEntityBullet bullet)
    {
        // A dodged bullet of a counted cast does not jump on to another enemy; its bouncing ends
        // here.
        if (AtkCountTriggerType == eAttackCountTrigger.Bounce && IsTriggerAtkCount && bullet is PVPEntityBulletBounce bouncing)
            EndBounce(bouncing);
    }

    /// <summary>
    /// The kind is not checked here. The caller must do so, because for kinds other than
    /// AddAllyBuffByHitTarget the cast has already given these buffs.
    /// </summary>
    public void CheckAddAllyBuffByHitTarget(PVPEntity owner, PVPDatas datas) => AddAllyBuffs(owner, datas);

    /// <summary>The damage as it is then.</summary>
    public int DoForAtkCountTriggerAtDamage(PVPEntity attacker, PVPEntity target, PVPEntityBullet bullet, int damage, PVPComAttack attack, PVPDatas datas)
    {
        // Needs SameTargetCount as this hit left it, so MarkSameTarget has to come before.
        CheckBuffByLockTarget(attacker, datas);
        switch (AtkCountTriggerType)
        {
            case eAttackCountTrigger.AddBuffIfTargetHasDebuff:
                if (HasDebuff(target))
                    AddHitBuffs(attacker, attacker, datas);
                return damage;
            case eAttackCountTrigger.IncreaseDamageOnSameTarget:
                // The first hit already has a factor of 1.04, the second 1.08, and from the tenth
                // on it stays at 1.4.
                return UtilBattle.MathFloor((Math.Min(SameTargetCount, MostOnSameTarget) * 0.04f + 1) * damage);
            default:
                // The remaining kinds work only on a counted cast, judged by CastCount at the
                // moment of the hit.
                return IsTriggerAtkCount ? DoForCountedHit(attacker, target, bullet, damage, datas) : damage;
        }
    }

    int DoForCountedHit(PVPEntity attacker, PVPEntity target, PVPEntityBullet bullet, int damage, PVPDatas datas)
    {
        switch (AtkCountTriggerType)
        {
            case eAttackCountTrigger.Knock:
                if (ConfigMgr.GetBulletConfig().GetItemNoCheck(bullet.ConfigId) is { knock: not 0 and var knock } && !target.ImmumeControl)
                    target.GetComp<PVPComKnock>()?.SetKnockCfgID(knock, attacker, target);
                break;
            case eAttackCountTrigger.HitBuff:
                AddHitBuffs(attacker, target, datas);
                break;
            case eAttackCountTrigger.Bounce when bullet is PVPEntityBulletBounce bouncing:
                Bounce(bouncing, attacker, target, datas);
                break;
            case eAttackCountTrigger.ForceCrit:
                // The interval is also the amount: with 3, each hit of every third cast adds 3
                // forced crits, while the case below adds one.
                attacker.ForceCritCount += AtkCountTrigger;
                break;
            case eAttackCountTrigger.ForceCritIfTargetHasDebuff when HasDebuff(target):
                attacker.ForceCritCount++;
                break;
            case eAttackCountTrigger.AddHpToWeakestAllyByAtk:
                HealWeakest(attacker, datas);
                break;
            case eAttackCountTrigger.TurnSheep:
                TurnSheep(target);
                break;
            case eAttackCountTrigger.ResetDebuffDuration:
                target.GetBuff()?.ResetDebuffDuration(target);
                break;

            // Buffs for the healthy, more damage for the weak.
            case eAttackCountTrigger.AddBuffOrAddDamage when target.GetHpRatio() > Row.consumehp / 100:
                BuffMgr.AddBuffByCastTarget(SkillConfigId, attacker, target, this, datas);
                break;
            // Reached only when the guard above fails, so the target's health is at or below the
            // limit.
            case eAttackCountTrigger.AddBuffOrAddDamage:
                // Widened to long before multiplying, so that a large hit does not wrap round.
                // With damage 500 and atkCountSkill 2 the result is 1500.
                return PVPDamageUtil.Saturate(damage + (long)damage * Row.atkCountSkill);
            // The second number of cdPoint is a percentage: 50 turns damage 200 into 300. With
            // fewer than two numbers the damage stays as it is.
            case eAttackCountTrigger.AddBuffWhenKillEnemy when target.GetHpRatio() < Row.consumehp / 100 && Row.cdPoint is [_, var percent, ..]:
                return PVPDamageUtil.Saturate((long)damage + UtilBattle.MathFloor(percent * 0.01f * damage));
        }

        return damage;
    }

    static bool HasDebuff(PVPEntity entity) => entity.GetBuff()?.HasDebuff() == true;

    void AddHitBuffs(PVPEntity attacker, PVPEntity target, PVPDatas datas)
    {
        foreach (var id in Row.buffArr ?? [])
            AddBuff(id, attacker, target, datas);
    }

    void HealWeakest(PVPEntity attacker, PVPDatas datas)
    {
        if (PVPTargetMgr.Instance.GetLowestSameSideEntity(attacker, datas) is not { } weakest)
            return;

        UtilBattle.Debug($"[DoDamage] AddHpToWeakestAllyByAtk");
        // Here consumehp is a percentage of the attacker's physical attack: 50 with an attack of
        // 1200 gives 600. Fractions are cut off.
        PVPDamageUtil.Instance.Note(attacker, weakest, (int)(Row.consumehp * attacker.PhysicalAttack * 0.01f), this, false);
    }

    /// <summary>Model, seconds, and the effects of turning and of turning back.</summary>
    void TurnSheep(PVPEntity target)
    {
        if (Row.cdPoint is not [var model, var time, var turnFx, var backFx, ..])
            return;

        var sheep = target.CheckAndAddComp<PVPComSheep>();
        sheep.SourceSkill = this;
        target.AddTrigger<TriggerChangeShape>();
        target.AddTrigger<TriggerShapeChangeBack>();
        // The triggers and the data are put in place before TurnSheep is called.
        sheep.InitSheepData(model, time, turnFx, backFx, 1, target);
        sheep.TurnSheep(target);
    }

    /// <summary>On to the first enemy whom it has not met.</summary>
    static void Bounce(PVPEntityBulletBounce bullet, PVPEntity attacker, PVPEntity target, PVPDatas datas)
    {
        bullet.ListAttacked.Add(target.ID);
        // The count is compared before it goes down: with 2, the first and second hits send the
        // bullet on and the third ends it. It also ends early when no fresh enemy is left.
        if (bullet.BounceCount-- < 1 || FindNext(bullet, attacker, datas) is not { } next)
        {
            EndBounce(bullet);
            return;
        }

        bullet.ListAttacked.Add(next.ID);
        var (start, end) = (target.BaseData.Position, next.BaseData.Position);
        // The same bullet flies on from the one it has just hit, so its path, target and move
        // frames are set anew and its marks of having ended are taken back.
        bullet.InitPos(start);
        bullet.BaseData.TargetPosition = end;
        bullet.AttackData.DefenseId = next.ID;
        bullet.CalMoveFrame(Vec.Distance(start, end), 0);
        UtilBattle.Debug($"【bullet】 frame  {datas.Now}{bullet} attack.BaseData.Position {start} defense.BaseData.Position {end}");
        bullet.BaseData.SetAsNotDisapear();
        bullet.BulletData!.IsExplose = false;
        bullet.ResetTarget(start, end);
    }

    static PVPEntity? FindNext(PVPEntityBulletBounce bullet, PVPEntity attacker, PVPDatas datas)
    {
        // The order of the opponents decides, not their distance.
        foreach (var enemy in datas.GetOpponents(attacker))
        {
            if (enemy.IsRun && !bullet.ListAttacked.Contains(enemy.ID))
                return enemy;
        }

        return null;
    }

    static void EndBounce(PVPEntityBulletBounce bullet)
    {
        bullet.BounceEnd = true;
        bullet.BaseData.SetDisappear(bullet.Now);
    }

    /// <summary>A kill brings the owner's trick nearer; the count is hundredths of a second here.</summary>
    public int DoForAtkCountTriggerAtDamageEnd(PVPEntity attacker, PVPEntity target, PVPEntityBullet bullet, int damage, PVPComAttack attack, PVPDatas datas)
    {
        // Needs a kill, not a counted cast. AtkCountTrigger 150 takes 1.5 seconds off.
        if (AtkCountTriggerType == eAttackCountTrigger.DecreaseActiveSkillCDWhenKillEnemy && target.IsDead)
            attacker.SkillData?.ActiveSkill?.DecreaseCD(AtkCountTrigger * 0.01f, attacker);
        return damage;
    }

    /// <summary>The buffs of its row for whom it has hit. Some skills bring them in another way.</summary>
    public void DoAddBuff(PVPEntity attacker, PVPEntity target, bool isDodged, PVPDatas datas)
    {
        switch (AtkCountTriggerType)
        {
            // These kinds give their buffs in the damage step, under their own conditions; doing
            // it here as well would repeat them.
            case eAttackCountTrigger.HitBuff or eAttackCountTrigger.AddBuffOrAddDamage or eAttackCountTrigger.AddBuffIfTargetHasDebuff:
                break;
            case eAttackCountTrigger.AddBuffWhenKillEnemy:
                if (target.IsDead)
                    AddKillBuffs(attacker, datas);
                break;
            default:
                // A dodge keeps the buffs off an enemy, but not off someone on the attacker's own
                // side.
                if (!isDodged || attacker.Side == target.Side)
                    BuffMgr.AddBuffByCastTarget(SkillConfigId, attacker, target, this, datas);
                break;
        }
    }

    void AddKillBuffs(PVPEntity attacker, PVPDatas datas)
    {
        // The first number of cdPoint chooses who is rewarded for the kill; without it nobody is.
        if (Row.cdPoint is not [var targets, ..])
            return;

        foreach (var target in PVPTargetMgr.Instance.GetTargetWithList(attacker, targets, datas, [], false))
        {
            UtilBattle.Debug($"[DoAddBuff] ");
            foreach (var id in Row.buffArr ?? [])
                BuffMgr.AddBuff(id, attacker, target, this, datas);
        }
    }

    /// <summary>A buff for as long as he keeps to one target.</summary>
    void CheckBuffByLockTarget(PVPEntity? owner, PVPDatas datas)
    {
        if (AtkCountTriggerType != eAttackCountTrigger.KeepBuffByLockonTarget || owner?.GetBuff() is not { } buffs)
            return;

        // Here AtkCountTrigger is a number of hits in a row: with 3, the buff is kept from the
        // third hit on one target, and a change of target clears it.
        if (SameTargetCount < AtkCountTrigger)
            buffs.ClearLockonBuff(owner, datas);
        else
            buffs.CheckHasLocckBuff(Row.atkCountSkill, owner, datas);
    }

    public void OnEntityDead(PVPEntity dead, PVPDatas datas)
    {
        if (mLastTargetId != dead.ID)
            return;

        // Set to 0 before the check, so that the count falls below the threshold and the lock-on
        // buff of the owner goes.
        SameTargetCount = 0;
        CheckBuffByLockTarget(SourceEntity, datas);
    }
}
