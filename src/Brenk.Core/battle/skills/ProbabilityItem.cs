namespace Brenk;

/// <summary>
/// Spreads the casts of a skill over those of its owner: one with a chance of 25 in a hundred has its turn once in
/// every four, at a place that is drawn anew each time.
/// </summary>
public sealed class ProbabilityItem(SkillBase skill)
{
    const int None = -1;

    int mSkillCastCount;
    int mSkillCastRound;
    int mNextSkillCastTime;
    bool mIsCasted;
    bool mIsInit;

    public bool IsCanCast() => mSkillCastCount >= mNextSkillCastTime && !mIsCasted && mSkillCastRound > 0;

    public void AddCastCount()
    {
        mSkillCastCount++;
        CheckRound();
    }

    public void SetCasted()
    {
        mIsCasted = true;
        CheckRound();
    }

    void CheckRound()
    {
        if (!mIsInit)
        {
            CaleCastRound();
            mIsInit = true;
        }

        if (mIsCasted && mSkillCastCount >= mSkillCastRound || mSkillCastRound < 1)
            CaleCastRound();
    }

    /// <summary>Begins anew.</summary>
    public void CaleCastRound()
    {
        Clear();
        var probability = skill.GetRealProbability();
        if (probability >= 100)
        {
            mSkillCastRound = 1;
            mNextSkillCastTime = 0;
        }
        else if (probability >= 1)
        {
            // 70 in a hundred gives the same rounds as 30.
            mSkillCastRound = (int)MathF.Ceiling(100f / (probability <= 50 ? probability : 100 - probability));
            mNextSkillCastTime = PVPRndUtil.Range(mSkillCastRound);
        }
    }

    void Clear()
    {
        mSkillCastCount = 0;
        mSkillCastRound = None;
        mNextSkillCastTime = None;
        mIsCasted = false;
        mIsInit = false;
    }
}
