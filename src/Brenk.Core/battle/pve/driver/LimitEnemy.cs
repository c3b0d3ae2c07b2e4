namespace Brenk;

/// <summary>Lets only so many guests onto the field. While it is full, the time stands still for all who come later.</summary>
public sealed class LimitEnemy
{
    int mDelayFrame;
    int mLimitTime;

    /// <summary>By how many frames the guests come later than planned.</summary>
    public int GetDelayFrame() => mDelayFrame;

    /// <summary>Whether the next one has to wait, with so many on the field.</summary>
    public bool IsLimit(int count, int now)
    {
        if (count >= GameSettings.PVEMonsterMaxCount)
        {
            if (mLimitTime == 0)
                mLimitTime = now;
            return true;
        }

        if (mLimitTime > 0)
            mDelayFrame += now - mLimitTime;
        mLimitTime = 0;
        return false;
    }

    public void Clear()
    {
        mDelayFrame = 0;
        mLimitTime = 0;
    }
}
