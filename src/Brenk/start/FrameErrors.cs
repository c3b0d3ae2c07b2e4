namespace Brenk;

/// <summary>Knows the errors of the last frames: what fails in every frame is told once, and again when it was away for a while.</summary>
sealed class FrameErrors
{
    const float SecondsAway = 5;
    const int MostKnown = 100;

    readonly Dictionary<string, float> mLastTimes = [];

    /// <summary>Errors are the same when their texts and places are.</summary>
    public bool IsNew(string error)
    {
        var isNew = !mLastTimes.TryGetValue(error, out var last) || Clock.Real > last + SecondsAway;
        if (mLastTimes.Count == MostKnown)
            mLastTimes.Clear();
        mLastTimes[error] = Clock.Real;
        return isNew;
    }
}
