/*
 * Measures the frame rate and, when asked, memory use, and draws both over the running game.
 * OnFrame adds up frames and time until a rate can be taken from them; DrawOverlay writes that
 * rate with the caught errors below it. Memory figures are read only on some frames and drawn from
 * a dictionary in between. Errors and further lines are static, so they can be added without a
 * profiler at hand.
 */
namespace Brenk;

/// <summary>Writes over the game how fast it runs, what memory it takes, and the errors that were caught.</summary>
public sealed class BrenkProfiler : SBehaviourForUpdate
{
    const float MeasuringSeconds = 0.33f;
    const float Megabyte = 1 << 20;
    const int FpsSize = 30, ErrorSize = 18;
    const float RedBelow = 15, YellowBelow = 25;

    static readonly Color Red = new(1, 0, 0), Yellow = new(1, 0.92f, 0.016f), Blue = new(0, 0, 1);
    static readonly List<string> mErrors = [];

    readonly Dictionary<string, long> mMemory = [];
    float mTimePassed, mFps;
    int mFrameCount;

    /// <summary>Further lines; the main loop writes them.</summary>
    public static List<string> LogDebugs { get; } = [];

    /// <summary>Whether memory and further lines are shown, too.</summary>
    [TemplateField] public bool IsShowResouce { get; set; }

    /// <summary>Frames from one look at the memory to the next.</summary>
    [TemplateField] public int MemoryTime { get; set; } = 60;

    public static void AddError(string tip) => mErrors.Add(tip);
    public static void AddErrorWithParams(params object?[] param) => AddError(UtilLog.GetLog(param));

    protected override void InitMono() { }
    protected override void DestroyMono() { }

    protected override void OnFrame()
    {
        mFrameCount++;
        mTimePassed += Clock.Delta;
        if (mTimePassed > MeasuringSeconds)
        {
            // Averaged over the whole window, so that one slow frame does not make the number
            // jump: 20 frames in 0.334 s give about 59.9. Until the first window ends it is 0,
            // which is drawn red.
            mFps = mFrameCount / mTimePassed;
            (mFrameCount, mTimePassed) = (0, 0);
        }
    }

    protected override void DrawOverlay(Overlay overlay)
    {
        overlay.Label($"{mFps:f2}FPS", FpsSize, mFps < RedBelow ? Red : mFps < YellowBelow ? Yellow : Blue);
        if (IsShowResouce)
            DrawMemory(overlay);
        foreach (var error in mErrors)
            overlay.Label(error, ErrorSize, Red);
    }

    void DrawMemory(Overlay overlay)
    {
        // MemoryTime is the divisor, so it must not be 0.
        if (Clock.Frame % MemoryTime == 0)
            LookAtMemory();
        foreach (var (name, bytes) in mMemory)
        {
            if (bytes > 0)
                overlay.Label($"{name} mem: {bytes / Megabyte:f2}m");
        }

        foreach (var line in LogDebugs)
            overlay.Label(line);
    }

    void LookAtMemory()
    {
        // Describes the latest garbage collection, so the three figures taken from it stand still
        // until the next one; HeapUsedSize is current.
        var collected = GC.GetGCMemoryInfo();
        // The keys are mere labels: "total" is texture memory, "TotalAllocated" the working set of
        // the whole process.
        mMemory["total"] = Engine.Stats.TextureBytes;
        mMemory["HeapSize"] = collected.HeapSizeBytes;
        mMemory["HeapUsedSize"] = GC.GetTotalMemory(forceFullCollection: false);
        mMemory["TotalAllocated"] = Environment.WorkingSet;
        mMemory["TotalReserved"] = collected.TotalCommittedBytes;
        mMemory["TotalUnusedReserved"] = collected.TotalCommittedBytes - collected.HeapSizeBytes;
    }
}
