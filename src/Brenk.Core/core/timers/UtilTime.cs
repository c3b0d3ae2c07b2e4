namespace Brenk;

public static class UtilTime
{
    static int mAutoId = 1;

    /// <summary>When the main thread began to work off its queues in this frame.</summary>
    public static DateTime StartTimeByFrame { get; set; }

    /// <summary>The next timer id, shared by the game's and the battles' timers.</summary>
    public static int GetId() => ++mAutoId;

    public static double DateDiffByMS(DateTime DateTime1, DateTime DateTime2) => Math.Abs((DateTime1 - DateTime2).TotalMilliseconds);

    /// <summary>Whether the queues have had their share of the frame.</summary>
    public static bool IsOverFrameTime(DateTime t) => DateDiffByMS(t, StartTimeByFrame) > Settings.MainThreadQueueTime;
}
