/*
 * Applies a health change to an enemy and then checks, in a fixed order, what it sets off: a last
 * skill, a change of shape, the partner's health, more speed, the hit counters and an answering
 * skill. A skill cast on the way may change health again and come back into AddHp, so
 * CastLastPower and Answer each stop their own repetition. Linking and parting here write LifeLink
 * on both partners together. Vanish starts a count that CountInvisible takes down by one per
 * OnUpdate.
 */
namespace Brenk;

// What a change of its health sets off.
public partial class AttributeEnemy
{
    const float LIFE_LINK_BROKE_RATIO = 0.2f;
    const float LIFE_LINK_DAMAGE_RATIO = 0.5f;

    public override long AddHp(long addHp, ISkillAdpator? sourceSkill, bool isFromSelf)
    {
        CurAttackedCount++;
        if (LifeLink != null)
            addHp = (long)(addHp * LIFE_LINK_DAMAGE_RATIO);

        // Read before the cast below, because CastLastPower sets HpTriggerSkill to 0 and the
        // return value still depends on it.
        var isArmed = HpTriggerSkill != 0 && HpTiggerSkillPercent > 0;
        var applied = base.AddHp(addHp, sourceSkill, false);
        if (isArmed && HpTiggerSkillPercent >= GetHpRatio())
            CastLastPower();

        var now = BattleModel.Instance.Now;
        if (ShapeShift is { ShiftTriggerType: eShapeShiftTrigger.HpRatio, ForceShiftStart: < 0 } shape && shape.TriggerValue >= GetHpRatio())
            shape.ForceShiftStart = now;
        ShareLife();
        SpeedUp();
        CountHits(now);
        // With AttackCountTriggerSkill 3, calls 3, 6 and 9 get an answer. The test for at least 1
        // keeps the remainder from dividing by zero.
        if (AttackCountTriggerSkill >= 1 && HpTriggerSkill != 0 && CurAttackedCount % AttackCountTriggerSkill == 0)
            Answer();
        SendTrigger<TriggerHpChange>();
        return isArmed ? addHp : applied;
    }

    void CastLastPower()
    {
        var skill = SkillMgr.Instance.GetSkill(HpTriggerSkill);
        // Emptied before the cast, so that a health change caused by the cast finds nothing armed.
        HpTriggerSkill = 0;
        if (skill != null)
            CastNow(skill);
    }

    /// <summary>A power that costs health is no hit to be answered by itself.</summary>
    void Answer()
    {
        if (mIsAnswering || IsDead)
            return;

        mIsAnswering = true;
        try
        {
            CastSkill(HpTriggerSkill);
        }
        finally
        {
            mIsAnswering = false;
        }
    }

    bool mIsAnswering;

    /// <summary>Gives itself up, alone: nobody shares that with it.</summary>
    public override void GiveUp(ISkillAdpator? skill)
    {
        SetLifeLinkTarget(null);
        base.GiveUp(skill);
    }

    /// <summary>Once, when it is in trouble.</summary>
    void SpeedUp()
    {
        if (HpTriggerAddSpeedPercent <= 0 || HpTriggerAddSpeedPercent <= GetHpRatio())
            return;

        HpTriggerAddSpeedPercent = 0;
        // MoveSpeed counts per frame and SetMoveSpeed takes a speed per second, hence the factor
        // BattleFrame.
        SetMoveSpeed(MoveSpeed * ConstApp.BattleFrame * (1 + HpAddSpeedPercent));
    }

    /// <summary>Two rules share one counter, so whoever has both counts twice.</summary>
    void CountHits(int now)
    {
        if (InvisibleAttackCount >= 1 && ++mAttackTriggerCount >= InvisibleAttackCount)
        {
            mAttackTriggerCount = 0;
            Vanish();
        }

        // The counter rises only if the pattern fits. With InvisibleAttackCount 5 and TriggerValue
        // 4, the first hit takes it to 2, the second to 3 and then 4, which starts the change.
        if (ShapeShift is { ShiftTriggerType: eShapeShiftTrigger.AttackedCount, IsInShiftShape: false, ForceShiftStart: <= 0 } shape && ++mAttackTriggerCount >= shape.TriggerValue)
        {
            mAttackTriggerCount = 0;
            shape.ForceShiftStart = now;
        }
    }

    // Two who are joined have the same part of their health.
    public void SetLifeLinkTarget(AttributeEnemy? target)
    {
        if (LifeLink == target)
            return;

        LetPartnerGo();
        if (target == null)
            return;

        target.LetPartnerGo();
        (LifeLink, target.LifeLink) = (target, this);
        IsModify = true;
        target.IsModify = true;
        // Both carry half of what the target has lost: at 0.6 it lacks 0.4, so both go on at 0.8.
        // This one's own ratio is not asked.
        var ratio = 1 - LIFE_LINK_DAMAGE_RATIO * (1 - target.GetHpRatio());
        SetHpByPercent(ratio);
        target.SetHpByPercent(ratio);
    }

    void LetPartnerGo()
    {
        if (LifeLink is not { } partner)
            return;

        (LifeLink, partner.LifeLink) = (null, null);
        IsModify = true;
        partner.IsModify = true;
    }

    void ShareLife()
    {
        if (LifeLink is not { } partner)
            return;

        partner.SetHpByPercent(GetHpRatio());
        if (GetHpRatio() <= LIFE_LINK_BROKE_RATIO)
            LetPartnerGo();
    }

    void Vanish()
    {
        IsInvisible = true;
        mInvisibleFrameCount = InvisibleFrames;
        var datas = BattleProxy.Instance.Datas;
        GetBuff()?.ClearDeBuff(this, datas);
        if (datas.FireId == ID)
            BattleController.Instance.ClearSetFire();
        for (var i = 0; i < datas.Towers.Count; i++)
            datas.Towers.GetIndex(i).Skills?.Forget(ID);
    }

    void CountInvisible()
    {
        if (mInvisibleFrameCount >= 1 && --mInvisibleFrameCount == 0)
            IsInvisible = false;
    }
}
