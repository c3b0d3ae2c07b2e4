/*
 * Lets OtherSkill take over a cast once mCount has reached mConfigCount. TryCastCheck counts and
 * picks targets, then Cast asks IsCastOtherNow which of the two skills is to act, so the check has
 * to come before the cast. CountOther ends the turn by putting mCount back to 0.
 */
namespace Brenk;

/// <summary>Shoots, and every so often casts another skill instead.</summary>
public sealed class SkillIncludeSkill : SkillRangedAttack
{
    const int Never = 9_999_999;

    readonly int mConfigCount;
    int mCount;
    int mLastAddCountFrame;
    int mOtherCastsLeft;

    public SkillIncludeSkill(int id) : base(id)
    {
        if (Config is not { } row)
            return;

        mConfigCount = row.atkCountTrigger;
        // Refusing its own type keeps such skills from including one another without end.
        // OtherSkill is not assigned on this path.
        if (ConfigMgr.GetSkillConfig().GetItem(row.atkCountSkill)?.type == row.type)
        {
            Logger.LogErrorOnce($"包含其他技能的技能{id}不可以再包含一个包含其他技能的技能{row.atkCountSkill}");
            mConfigCount = Never;
        }
        else
        {
            OtherSkill = SkillMgr.Instance.GetSkill(row.atkCountSkill);
        }
    }

    public bool IsCastOtherNow() => mCount >= mConfigCount && OtherSkill != null;

    public override bool TryCastCheck(AttributeEntity owner, BattleDatas data, int ran)
    {
        if (!IsVaildCast(owner, data) || !IsVaildProbalility(ran))
            return false;
        if (IsCastOtherNow())
            return OtherSkill!.SelectTarget(owner, data);

        // Counts once per wait plus execution time at the most, however often the check runs. With
        // mConfigCount 3, the check that raises mCount to 3 already hands the next Cast to
        // OtherSkill, which has just chosen its targets in this condition.
        if (data.FrameCount - mLastAddCountFrame > CalcWaitFrame + CalcExeuteFrame && OtherSkill?.SelectTarget(owner, data) == true)
        {
            mCount++;
            mLastAddCountFrame = data.FrameCount;
        }

        return SelectTarget(owner, data);
    }

    public override bool IsVaildTarget(AttributeEntity owner) => IsCastOtherNow() ? OtherSkill!.IsVaildTarget(owner) : base.IsVaildTarget(owner);

    // The other skill may need nobody to turn to.
    public override void SetOrientation(AttributeEntity owner) =>
        owner.SetPosDst((DstTarget ?? AttackTarget ?? OtherSkill?.AttackTarget)?.PosCurrent ?? owner.PosDst);

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        if (!IsCastOtherNow())
            return base.Cast(owner, datas);

        CountOther();
        return OtherSkill!.Cast(owner, datas);
    }

    /// <summary>The other skill has its turn once, or as often as the row says.</summary>
    void CountOther()
    {
        // With triggerSkillCount 3 the casts leave 2, 1 and 0, and mCount is reset at the third.
        // For other trigger types the rest stays 0, so a single cast ends the turn.
        if (mOtherCastsLeft == 0 && atkCountType == eAttackCountTrigger.CastAnotherSkillWithCount)
            mOtherCastsLeft = Config!.triggerSkillCount;

        mOtherCastsLeft = Math.Max(0, mOtherCastsLeft - 1);
        if (mOtherCastsLeft == 0)
            mCount = 0;
    }
}
