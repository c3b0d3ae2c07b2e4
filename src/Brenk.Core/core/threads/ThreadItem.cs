namespace Brenk;

public delegate void ThreadCallback();

/// <summary>A worker thread that calls the same function again and again until it is stopped.</summary>
public sealed class ThreadItem(ThreadCallback callback)
{
    static int mAutoId = 1;

    readonly int mId = Interlocked.Increment(ref mAutoId) - 1;
    volatile bool mRunning;

    public void Start()
    {
        if (mRunning)
            return;

        mRunning = true;
        new Thread(Run) { IsBackground = true, Name = ToString() }.Start();
        UtilLog.LogInfo("add thread");
    }

    void Run()
    {
        while (mRunning)
        {
            try
            {
                callback();
            }
            catch (Exception e)
            {
                Logger.LogError($"thread {mId} {e}");
                UtilReport.ReportError(e);
            }
        }
    }

    /// <summary>The thread ends after the call that it is in.</summary>
    public void Stop() => mRunning = false;

    public void Sleep(int t) => Thread.Sleep(t);

    public override string ToString() => $"worker {mId}";
}
