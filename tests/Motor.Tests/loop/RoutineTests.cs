/*
 * Checks when routines and delayed calls go on, what ends them and where their errors go. Small
 * iterators such as Nap and Fail are started on one Recorder, and what they add to seen tells how
 * far they came. The game is the first field because the owner needs a running engine when it is
 * made. Most steps are whole frames, but tests about seconds pass their own length to Engine.Step.
 */
namespace Motor.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly Headless game = new();
    readonly Recorder owner = new SceneObject("owner").Add<Recorder>();
    readonly List<string> seen = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void StepsWaitForTheirFrame()
    {
        owner.On["update"] = () =>
        {
            // Clears the handler from within, so that the routine is started only by the update of
            // the first frame.
            owner.On.Clear();
            owner.StartRoutine(Steps());
        };

        for (var frame = 1; frame <= 7; frame++)
        {
            seen.Add($"frame {frame}");
            Engine.Step(0.25f);
        }

        // With steps of 0.25, half a second lasts from frame 2 to frame 4. Nap(1) then takes one
        // frame, and the routine waiting for it goes on in the same frame 5 in which it ends.
        Assert.Equal(["frame 1", "begun", "frame 2", "one frame", "drawn", "frame 3", "frame 4", "half a second", "frame 5", "awake", "cleaned up",
            "another routine", "frame 6", "frame 7", "condition"], seen);

        IEnumerator<Wait?> Steps()
        {
            seen.Add("begun");
            yield return null;
            seen.Add("one frame");
            yield return Wait.EndOfFrame;
            seen.Add("drawn");
            yield return Wait.Seconds(0.5f);
            seen.Add("half a second");
            yield return owner.StartRoutine(Nap(1));
            seen.Add("another routine");
            yield return Wait.Until(() => Clock.Frame == 7);
            seen.Add("condition");
        }
    }

    [Fact]
    public void EndWithTheirObjectButNotWithTheirBehaviourBeingDisabled()
    {
        var routine = owner.StartRoutine(Nap(2));
        owner.Enabled = false;
        game.Step(2);
        Assert.True(routine.IsOver);
        Assert.Equal(["awake", "cleaned up"], seen);

        routine = owner.StartRoutine(Nap(2));
        owner.Owner.Active = false;
        Assert.True(routine.IsOver);
        // Only "cleaned up" is added: switching the object off ends the routine at once, running
        // its finally block but not the rest of its loop.
        Assert.Equal(["awake", "cleaned up", "cleaned up"], seen);
        Assert.Empty(game.Log);

        Assert.True(owner.StartRoutine(Nap(1)).IsOver);
        Assert.Contains("switched off", Assert.Single(game.Log).Text);

        owner.Owner.Active = true;
        routine = owner.StartRoutine(Nap(2));
        owner.Destroy();
        game.Step(3);
        Assert.True(routine.IsOver);
        Assert.Single(seen, "awake");
    }

    [Fact]
    public void MayStopThemselves()
    {
        owner.StartRoutine(Steps());
        game.Step(3);
        Assert.Equal(["stopping", "cleaned up"], seen);
        Assert.Empty(game.Log);

        IEnumerator<Wait?> Steps()
        {
            try
            {
                yield return null;
                seen.Add("stopping");
                // The routine is still running when its object goes off, so it gets as far as the
                // next yield. There it ends and its finally block runs.
                owner.Owner.Active = false;
                yield return null;
                seen.Add("too far");
            }
            finally
            {
                seen.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void AnErrorReachesTheStarterOrTheLog()
    {
        // The first part runs inside StartRoutine, so its error reaches the caller. Fail(1) throws
        // a frame later, when only the log is left to take it, and the other routine goes on.
        Assert.Throws<FormatException>(() => owner.StartRoutine(Fail(0)));
        owner.StartRoutine(Fail(1));
        var other = owner.StartRoutine(Nap(2));

        game.Step(3);

        Assert.IsType<FormatException>(Assert.Single(game.Log).Cause);
        Assert.True(other.IsOver);
        Assert.Contains("awake", seen);

        owner.StartRoutine(FailAtTheEnd());
        other = owner.StartRoutine(Nap(2));
        owner.Owner.Active = false;
        Assert.True(other.IsOver);
        Assert.IsType<FormatException>(game.Log[^1].Cause);
    }

    [Fact]
    public void CallsComeWhenDueEvenWhileTheObjectIsOff()
    {
        owner.CallLater(() => seen.Add("now"), 0);
        owner.CallLater(() => seen.Add("beat"), 0.25f, 0.25f);
        // Long overdue and repeated, yet it is called only once and does not make up for the past.
        owner.CallLater(() => seen.Add("overdue"), -1e9f, 1e9f);
        owner.CallLater(Cancelled, 0.5f);
        owner.CancelCalls(Cancelled);
        owner.Owner.Active = false;
        Assert.Empty(seen);

        Engine.Step(0.125f);
        Assert.Equal(["now", "overdue"], seen);
        Engine.Step(0.625f);
        // The clock stands at 0.75, so the beats of 0.25, 0.5 and 0.75 are all made up for in this
        // one step.
        Assert.Equal(["now", "overdue", "beat", "beat", "beat"], seen);

        Clock.Scale = 0;
        Engine.Step(1);
        Clock.Scale = 1;
        owner.Owner.Destroy();
        game.Step();
        Engine.Step(1);
        Assert.Equal(5, seen.Count);
    }

    /// <summary>
    /// A named method, because CancelCalls has to find the call by an equal delegate, and two
    /// lambdas of the same text are not equal.
    /// </summary>
    void Cancelled() => seen.Add("cancelled");

    IEnumerator<Wait?> Nap(int frames)
    {
        try
        {
            for (var i = 0; i < frames; i++)
                yield return null;
            seen.Add("awake");
        }
        finally
        {
            seen.Add("cleaned up");
        }
    }

    static IEnumerator<Wait?> FailAtTheEnd()
    {
        try
        {
            yield return null;
        }
        finally
        {
            Fail(0).MoveNext();
        }
    }

    static IEnumerator<Wait?> Fail(int frames)
    {
        for (var i = 0; i < frames; i++)
            yield return null;
        throw new FormatException();
    }
}
