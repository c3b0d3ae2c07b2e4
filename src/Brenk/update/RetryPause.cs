namespace Brenk;

/// <summary>The frames between two tries. They get more, so that a server in trouble is not asked by everybody all the time.</summary>
sealed class RetryPause
{
    const int Shortest = 100, Longest = 1000;

    int mNext = Shortest, mLeft;

    public void Begin()
    {
        mLeft = mNext;
        mNext = Math.Min(2 * mNext, Longest);
    }

    /// <summary>Asked once a frame.</summary>
    public bool IsOver()
    {
        mLeft = Math.Max(0, mLeft - 1);
        return mLeft == 0;
    }
}
