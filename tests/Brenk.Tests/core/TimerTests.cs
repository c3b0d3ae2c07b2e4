/*
 * Drives a Timer by hand, without a running game. Play calls OnUpdate once per frame with a fixed
 * step, and the handlers made by Write leave their names in mFired, which is emptied before each
 * frame. The expected texts therefore fix both the frame and the order in which timers fire.
 */
namespace Brenk.Tests;

/// <summary>Timers write their names; a frame's names stand together: "a b|c" is two frames.</summary>
public class TimerTests
{
    readonly Timer mTimer = new(new ComGameNow());
    readonly List<string> mFired = [];

    [Fact]
    public void FrameTimersFireBeforeTimeTimersInTheOrderTheyCame()
    {
        // Added first but fired last, as time timers come after the frame timers; "late" stands
        // before "a" because it was added earlier.
        mTimer.EveryTime(0.1f, Write("seconds"));
        mTimer.RunFrame(2, Write("late"));
        mTimer.EveryFrame(1, Write("a"));
        mTimer.EveryFrame(1, Write("b"));
        Assert.Equal("a b seconds|late a b seconds|a b seconds", Play(3));
    }

    [Fact]
    public void LatenessAddsUp()
    {
        mTimer.EveryTime(0.5f, Write("a"));
        // The next wait begins when the timer fires, not when it was due: 0.5 is passed at 0.6,
        // 1.1 at 1.2 and 1.7 at 1.8. That makes frames 3, 6 and 9; carrying the rest over would
        // give 3, 5 and 8.
        Assert.Equal("||a|||a|||a", Play(9, 0.2f));
    }

    [Fact]
    public void OneStartedByAnotherWaitsForTheNextFrame()
    {
        mTimer.RunFrame(1, _ => mTimer.RunFrame(1, Write("b")));
        Assert.Equal("|b|", Play(3));
    }

    [Fact]
    public void RemovalCountsFromTheNextFrame()
    {
        var second = 0;
        var self = 0;
        mTimer.RemoveFrame(mTimer.RunFrame(1, Write("never")));
        // The variable is read when the handler runs, after it was set below. "b" still fires in
        // this frame, since a removal made while timers fire counts only from the next.
        mTimer.RunFrame(1, _ => mTimer.RemoveFrame(second));
        second = mTimer.EveryFrame(1, Write("b"));
        self = mTimer.EveryFrame(1, _ => { mFired.Add("self"); mTimer.RemoveFrame(self); });
        mTimer.RemoveTime(mTimer.EveryFrame(1, Write("kept")));     // a frame timer is none of time
        Assert.Equal("b self kept|kept", Play(2));
    }

    [Fact]
    public void AMistakeIsLoggedAndTheOthersStillFire()
    {
        using var log = new LogLines();
        mTimer.RunFrame(1, _ => throw new InvalidOperationException("broken"));
        mTimer.EveryFrame(1, Write("b"));
        Assert.Equal("b|b", Play(2));
        Assert.StartsWith("error: handler name Brenk.TimeHandler System.InvalidOperationException: broken", Assert.Single(log.Lines));
    }

    [Fact]
    public void AHandlerMayClearAllTimersAndBeginAgain()
    {
        mTimer.RunFrame(1, _ =>
        {
            // Drops "old" before its turn in this same frame, while the two timers added
            // afterwards stay and begin in frame 2.
            mTimer.Clear();
            mTimer.RunFrame(1, Write("new"));
            mTimer.EveryFrame(1, Write("each"));
        });
        mTimer.EveryFrame(1, Write("old"));
        Assert.Equal("|new each|each", Play(3));
    }

    TimeHandler Write(string name) => _ => mFired.Add(name);

    string Play(int frames, float seconds = 0.1f)
    {
        var lines = new List<string>();
        for (var i = 0; i < frames; i++)
        {
            mFired.Clear();
            mTimer.OnUpdate(seconds);
            lines.Add(string.Join(' ', mFired));
        }

        return string.Join('|', lines);
    }
}
