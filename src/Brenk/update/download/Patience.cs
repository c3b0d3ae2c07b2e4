namespace Brenk;

/// <summary>Gives a download up that stands still or only trickles. A large file may take its time, as long as it moves.</summary>
sealed class Patience : IDisposable
{
    const int LeastBytesPerSecond = 1024;

    readonly TimeSpan mTime = TimeSpan.FromSeconds(Download.DownloadTimeout);
    readonly CancellationTokenSource mEnd;
    double mMissing;

    public Patience()
    {
        mEnd = new CancellationTokenSource(mTime);
        mMissing = LeastBytesPerSecond * mTime.TotalSeconds;
    }

    public CancellationToken Token => mEnd.Token;

    /// <summary>Begins anew when enough bytes have come.</summary>
    public void Came(int count)
    {
        mMissing -= count;
        if (mMissing > 0)
            return;

        mMissing = LeastBytesPerSecond * mTime.TotalSeconds;
        mEnd.CancelAfter(mTime);
    }

    public void Dispose() => mEnd.Dispose();
}
