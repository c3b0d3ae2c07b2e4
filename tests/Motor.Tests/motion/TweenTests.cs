/*
 * Checks tweens and sequences by stepping a headless game at ten frames a second and reading the
 * values they set. A tween is set up by chained calls and first acts in the next step, never
 * within the chain. The tests go from easing, delays and loops to kept tweens that are played
 * again, then to sequences, nested ones included, and to paths. Durations are multiples of 0.1 s
 * in most cases, so each expected value follows from counting frames.
 */
namespace Motor.Tests;

public sealed class TweenTests : IDisposable
{
    readonly Headless game = new();
    readonly SceneObject thing = new("thing");

    public TweenTests() => Clock.TargetRate = 10;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Easing.Linear, 0.5f)]
    [InlineData(Easing.In, 0.25f)]
    [InlineData(Easing.Out, 0.75f)]
    [InlineData(Easing.InOut, 0.5f)]
    [InlineData(Easing.BounceOut, 0.765625f)]
    public void EasingDividesTheWay(Easing easing, float half)
    {
        // At half time the quadratic curves give 0.5² = 0.25 and 1 - 0.5² = 0.75. The bounce is
        // then in its second arc: 7.5625 * (0.5 - 1.5 / 2.75)² + 0.75 = 0.765625.
        var tween = Tween.LocalMove(thing, new Vector3(10, 0, 0), 1).Ease(easing);

        game.Step(5);
        Assert.Equal(half * 10, thing.LocalPosition.X, 0.001f);
        game.Step(6);
        // No tolerance here: the last frame goes beyond 1 s, and the tween must set its exact end
        // value.
        Assert.Equal(10, thing.LocalPosition.X);
        Assert.True(tween.IsOver);
    }

    [Fact]
    public void TheStartIsReadWhenItFirstMoves()
    {
        Tween.LocalMove(thing, new Vector3(10, 0, 0), 0.5f).Delay(0.5f).Ease(Easing.Linear);
        game.Step(4);
        thing.LocalPosition = new Vector3(5, 0, 0);

        // At 0.7 s the tween has moved for 0.2 of its 0.5 s. From 5 that gives 5 + 0.4 * 5 = 7,
        // while a start read at creation would give 4.
        game.Step(3);
        Assert.Equal(7, thing.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void LoopsBeginAgainOrGoBack()
    {
        var (again, back) = (0f, 0f);
        Tween.Run(() => again, value => again = value, 1, 0.4f).Ease(Easing.Linear).Loops(-1);
        Tween.Run(() => back, value => back = value, 1, 0.4f).Ease(Easing.Linear).Loops(2, backAndForth: true);

        // After 0.5 s both are 0.1 s into their second round, a quarter of 0.4 s. One has begun
        // again from 0, the other is on its way back from 1.
        game.Step(5);
        Assert.Equal((0.25f, 0.75f), (MathF.Round(again, 3), MathF.Round(back, 3)));
        game.Step(5);
        // The second tween had two rounds, there and back, so it is over at 0.8 s and rests at its
        // start.
        Assert.Equal((0.5f, 0f), (MathF.Round(again, 3), MathF.Round(back, 3)));
    }

    [Fact]
    public void NothingIsCalledWithinTheCallThatMakesIt()
    {
        var calls = "";
        // Even with no duration the tween waits for the next step, so callbacks can be added after
        // it is made.
        Tween.Scale(thing, Vector3.One * 2, 0).OnStep(() => calls += "step ").OnDone(() => calls += "done");
        Assert.Equal("", calls);

        game.Step();
        Assert.Equal("step done", calls);
        Assert.Equal(2, thing.LocalScale.X);
    }

    [Fact]
    public void WhoseTargetIsGoneEndsSilently()
    {
        var calls = 0;
        var tween = Tween.LocalMove(thing, Vector3.One, 1).OnStep(() => calls++).OnDone(() => calls++);
        // A setter that throws ends its tween. That is why twenty frames log one error and not
        // twenty.
        Tween.Run(() => 0f, _ => throw new InvalidOperationException("no"), 1, 1);
        thing.Destroy();

        game.Step(20);
        Assert.True(tween.IsOver);
        Assert.Equal(1, calls);                  // the frame in which it was destroyed
        Assert.Single(game.Log, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void KeptOnesPlayAgainAndBackwards()
    {
        var done = 0;
        // Without Keep the tween would be finished for good at its end. The name lets static calls
        // reach it without the reference.
        var tween = Tween.LocalMove(thing, new Vector3(10, 0, 0), 0.4f).Ease(Easing.Linear).Keep().Named("door").OnDone(() => done++);
        game.Step(5);
        Assert.Equal(10, thing.LocalPosition.X);

        Tween.PlayBackwards("door");
        game.Step(2);
        Assert.Equal(5, thing.LocalPosition.X, 0.001f);
        game.Step(3);
        Assert.Equal(0, thing.LocalPosition.X);

        tween.Restart();
        game.Step(5);
        // Two calls for three runs: arriving backwards at the start doesn't count as done.
        Assert.Equal((10f, 2), (thing.LocalPosition.X, done));

        // Killing goes further than ending: even a kept tween can't be restarted after it.
        Tween.KillAll(thing);
        tween.Restart();
        game.Step(2);
        Assert.Equal(10, thing.LocalPosition.X);
    }

    [Fact]
    public void ASequencePlaysItsPartsInTurn()
    {
        var calls = "";
        var sequence = new Sequence()
            .Append(Tween.LocalMove(thing, new Vector3(10, 0, 0), 0.2f).Ease(Easing.Linear).OnDone(() => calls += "moved "))
            .Join(Tween.Scale(thing, Vector3.One * 3, 0.4f).Ease(Easing.Linear))
            .Then(() => calls += "then ")
            .Wait(0.1f)
            .Append(Tween.LocalMove(thing, Vector3.Zero, 0.1f))
            .Loops(2)
            .OnDone(() => calls += "done");
        // Join starts the scaling together with the move, so the longer 0.4 s counts. With the
        // wait and the last move that makes 0.4 + 0.1 + 0.1.
        Assert.Equal(0.6f, sequence.Duration, 0.001f);

        game.Step(3);
        // At 0.3 s the move is over, and the scale has done three quarters of its way from 1 to 3.
        Assert.Equal((10f, 2.5f, "moved "), (thing.LocalPosition.X, thing.LocalScale.X, calls));
        game.Step(5);
        Assert.Equal(10, thing.LocalPosition.X, 0.001f);
        // At 0.8 s the second round is 0.2 s old: its move has just arrived, but its Then is due
        // only at 0.4 s.
        Assert.Equal("moved then moved ", calls);
        game.Step(6);
        Assert.Equal((0f, "moved then moved then done"), (thing.LocalPosition.X, calls));
    }

    [Fact]
    public void AWholeSequenceGoesBackAndForth()
    {
        new Sequence()
            .Append(Tween.LocalMove(thing, new Vector3(10, 0, 0), 0.2f).Ease(Easing.Linear))
            .Append(Tween.LocalMove(thing, new Vector3(30, 0, 0), 0.2f).Ease(Easing.Linear))
            .Loops(-1, backAndForth: true);

        // One way takes 0.4 s. At 0.5 s the sequence is back at its 0.3 s, halfway between 10 and
        // 30, and at 0.7 s at its 0.1 s, halfway between 0 and 10. At 1.1 s it goes forward again.
        game.Step(5);
        Assert.Equal(20, thing.LocalPosition.X, 0.001f);
        game.Step(2);
        Assert.Equal(5, thing.LocalPosition.X, 0.001f);
        game.Step(4);
        Assert.Equal(20, thing.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void CallsMayFailOrBeginAnew()
    {
        var seen = "";
        var sequence = new Sequence();
        // The move ends at 0.15 s, between two frames, yet the call after it must see exactly 3.
        // The throwing call is logged in each of the three rounds and doesn't hold up what
        // follows.
        sequence
            .Then(() => throw new InvalidOperationException("no"))
            .Append(new Sequence().Append(Tween.LocalMove(thing, new Vector3(3, 0, 0), 0.15f)).Then(() => seen += $"{thing.LocalPosition.X} "))
            .Then(() =>
            {
                // Each round adds two characters, so the first two restart and the third, at
                // length 6, goes on. A restart also drops the rest of its round, so "end" appears
                // once.
                if (seen.Length < 6)
                    sequence.Restart();
            })
            .Then(() => seen += "end").Keep();
        game.Step(20);
        Assert.Equal("3 3 3 end", seen);
        Assert.Equal(3, game.Log.Count);

        // Assigned apart from its declaration, because the callback below refers to the variable
        // itself.
        Tween at = null!;
        at = Tween.Scale(thing, Vector3.One, 0).Keep().OnDone(() =>
        {
            seen += "!";
            at.Restart();
        });
        // A tween without duration that restarts itself when done runs once per frame, so three
        // frames give three marks and not an endless loop.
        game.Step(3);
        Assert.Equal("3 3 3 end!!!", seen);
    }

    [Fact]
    public void APathIsWalkedAtAnEvenPace()
    {
        // The points are unevenly spaced: with equal time for each piece, half time would be at x
        // = 1. Measured by length it is near 5, with some tolerance for the curve.
        Tween.Path(thing, [new(0, 0, 0), new(1, 0, 0), new(10, 0, 0)], 1, local: true).Ease(Easing.Linear);

        game.Step(5);
        Assert.Equal(5, thing.LocalPosition.X, 0.2f);
        game.Step(6);
        Assert.Equal(10, thing.LocalPosition.X, 0.001f);
    }
}
