/*
 * Times one update and one late update of the core while it holds many components and timers that
 * have nothing to do, which leaves the cost of going through them. Run registers the assemblies,
 * fills the scene and then repeats Pass.
 */
using Brenk;

namespace Bench;

/// <summary>What the game's core costs in a frame in which nothing is due.</summary>
public static class CoreBench
{
    public static void Run()
    {
        Row.Title("Core: 200 components and 1,000 timers, none due");
        Gamer.EventSystem.Add(typeof(CompTimer).Assembly);
        Gamer.EventSystem.Add(typeof(CoreBench).Assembly);
        var timer = Gamer.Scene.AddComponent<CompTimer>();
        timer.Init(Gamer.Scene.AddComponent<ComGameNow>());
        for (var i = 0; i < 500; i++)
        {
            // 500 rounds of two timers make the 1,000; their delay is far beyond the 5,000 passes.
            timer.RunFrame(1_000_000_000, _ => { });
            timer.RunTime(1_000_000_000, _ => { });
        }

        for (var i = 0; i < 200; i++)
            SComponentFactory.Create<Idle>();

        Row.Run("one pass", Pass, times: 5000, wanted: "under 50 µs, 0 B");
    }

    static void Pass()
    {
        Gamer.EventSystem.OnUpdate(0.01f);
        Gamer.EventSystem.OnLateUpdate();
    }

    /// <summary>
    /// Its empty OnUpdate leaves just the call itself to be measured.
    /// </summary>
    [ObjectSystem]
    sealed class Idle : SComponent, IUpdateComponent
    {
        public void OnUpdate(float ts) { }
        protected override void OnDispose() { }
    }
}
