using System.Diagnostics;

namespace Motor;

/// <summary>Hands over what other threads have loaded, at the start of a frame.</summary>
internal static class Loading
{
    // So much of a frame may go into making objects; the rest of them wait for the next one, and the picture keeps moving.
    static readonly TimeSpan Share = TimeSpan.FromMilliseconds(8);

    static readonly List<Job> jobs = [];
    static Preparation? firstScene;

    /// <summary>Without a window pictures keep no pixels, and a load takes exactly <see cref="Assets.LoadFrames"/> frames.</summary>
    public static bool IsHeadless { get; private set; }

    /// <summary>Before the engine starts: other threads begin with its first scene.</summary>
    public static void Prepare(EngineOptions options)
    {
        Assets.Start(options.Content);
        firstScene = Assets.PrepareScene(options.FirstScene);
    }

    /// <summary>The first thing at the engine's start: from here on assets are found.</summary>
    public static void Start(EngineOptions options, bool headless)
    {
        IsHeadless = headless;
        if (firstScene == null)
            Assets.Start(options.Content);
    }

    /// <summary>
    /// Calls back on the main thread when the work is done, in a later frame at the earliest.
    /// Headless frames wait for work that is due, so that tests see the same every time, but not longer than the given patience.
    /// </summary>
    public static void Run(Task work, Action finish, int patience = Timeout.Infinite) =>
        jobs.Add(new Job(work, finish) { Frames = Math.Max(1, Assets.LoadFrames), Patience = patience });

    public static void Step()
    {
        firstScene = null;      // it stands by now
        if (jobs.Count == 0)
            return;

        var start = Stopwatch.GetTimestamp();
        foreach (var job in jobs.ToArray())     // whoever is called may begin new ones
        {
            if (!IsHeadless && Stopwatch.GetElapsedTime(start) > Share)
                break;
            if (!IsDone(job))
                continue;

            jobs.Remove(job);
            try
            {
                job.Finish();
            }
            catch (Exception e)
            {
                Log.Error("Something loaded could not be handed over", e);
            }
        }
    }

    public static void Reset()
    {
        jobs.Clear();
        firstScene = null;
        Assets.Reset();
        Preferences.Reset();
        Folders.Reset();
        Device.Reset();
        Web.Reset();
        IsHeadless = false;
    }

    static bool IsDone(Job job)
    {
        if (IsHeadless)
        {
            if (--job.Frames > 0)
                return false;
            if (!job.Work.IsCompleted)
                Task.WhenAny(job.Work).Wait(job.Patience);
            job.Patience = 0;
        }

        return job.Work.IsCompleted;
    }

    sealed class Job(Task work, Action finish)
    {
        public Task Work => work;
        public Action Finish => finish;
        public int Frames { get; set; }
        public int Patience { get; set; }
    }
}
