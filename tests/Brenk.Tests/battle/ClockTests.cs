/*
 * Checks when timers of the battle's clock fire. The clock is a single shared instance, so it is
 * cleared before and after a test. Timers write their names into a list, and Step moves the clock
 * on and returns what fired, in order.
 */
namespace Brenk.Tests;

public sealed class ClockTests : IDisposable
{
    readonly BattleModel mClock = BattleModel.Instance;
    readonly List<string> mCalls = [];

    public ClockTests() => mClock.Clear();
    public void Dispose() => mClock.Clear();

    [Fact]
    public void TimersCountTheStepsOfTheBattle()
    {
        Step();
        mClock.RunFrame(0, Write("now"));
        mClock.RunFrame(2, Write("once"));
        var every = mClock.EveryFrame(2, Write("every"));
        // Fires in the same step that is expected to stay empty below; its exception must not
        // reach Step or keep later timers from firing.
        mClock.RunFrame(1, _ => throw new InvalidOperationException("must not stop the others"));

        Assert.Equal("now", Step(0));
        Assert.Equal("", Step());
        Assert.Equal("once every", Step());
        Assert.Equal("", Step());
        Assert.Equal("every", Step());

        mClock.RemoveTimer(every);
        Assert.Equal("", Step(2));

        mClock.Clear();
        // The steps above add up to 1 + 0 + 1 + 1 + 1 + 1 + 2 = 7 frames, which Clear keeps as the
        // last end time while the clock returns to 0.
        Assert.Equal((7, 0), (mClock.LastEndTime, mClock.Now));
    }

    [Fact]
    public void ATimerCanGoByTheClockOfAnEntity()
    {
        var clock = new OwnClock { Now = 50 };
        mClock.RunFrameWithSelfTimer(2, Write("own"), null, clock);

        // Five frames of the battle do nothing, because the entity's clock still stands at 50; the
        // timer is due at 50 + 2.
        Assert.Equal("", Step(5));
        clock.Now = 52;
        Assert.Equal("own", Step());
    }

    sealed class OwnClock : ISelfUpdateTimer
    {
        public int Now { get; set; }
        public int GetNow() => Now;
    }

    TimeHandler Write(string name) => _ => mCalls.Add(name);

    string Step(int frames = 1)
    {
        mCalls.Clear();
        for (var i = 0; i < frames; i++)
            mClock.AddTime();
        mClock.Execute();
        return string.Join(" ", mCalls);
    }
}
