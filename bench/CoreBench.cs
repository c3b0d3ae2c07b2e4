using System.Diagnostics;
using Brenk;

/// <summary>One frame of a busy game in which nothing is due: 200 components, 1,000 timers.</summary>
public static class CoreBench
{
    const int Frames = 20_000;

    public static void Run()
    {
        Gamer.EventSystem.Add(typeof(CompTimer).Assembly);
        Gamer.EventSystem.Add(typeof(CoreBench).Assembly);
        var timer = Gamer.Scene.AddComponent<CompTimer>();
        timer.Init(Gamer.Scene.AddComponent<ComGameNow>());
        for (var i = 0; i < 500; i++)
        {
            timer.RunFrame(int.MaxValue / 2, _ => { });
            timer.RunTime(1e9f, _ => { });
        }

        for (var i = 0; i < 200; i++)
            SComponentFactory.Create<Idle>();

        Play(Frames);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        Play(Frames);
        var micros = Stopwatch.GetElapsedTime(start).TotalMicroseconds / Frames;
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"core: a frame of 200 components and 1,000 timers, none due: {micros:0.0} µs (at most 50), {bytes / Frames} bytes (at most 0)");
    }

    static void Play(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Gamer.EventSystem.OnUpdate(0.01f);
            Gamer.EventSystem.OnLateUpdate();
        }
    }

    [ObjectSystem]
    sealed class Idle : SComponent, IUpdateComponent
    {
        public void OnUpdate(float ts) { }
        protected override void OnDispose() { }
    }
}
