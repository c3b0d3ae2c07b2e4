/*
 * Checks the state of a game that has come up, and what goes on in it frame by frame. The tests
 * share one RunningGame and move it on with Step or RunUntil. What a test does to it, such as
 * hiding the window or adding a timer, therefore has to be undone for the next.
 */
namespace Brenk.Tests;

/// <summary>What holds when the start is over.</summary>
[Collection(RunningGame.Collection)]
public class StartedTests(RunningGame game)
{
    [Fact]
    public void TheScriptsHaveTakenOver()
    {
        Assert.Contains(game.StartLog, line => line.Text == "The tea house is open.");
        Assert.DoesNotContain(game.StartLog, line => line.Level == LogLevel.Error);
        Assert.True(Facade.IsHas("Main"));
        Assert.False(TaskMgr.Instance.IsRunning());
        Assert.Equal(60, GameSettings.PVEMonsterMaxCount);      // as the level of quality has it

        game.RunUntil(() => NativePanel.Instance == null);
        Assert.Null(Scenes.Find("2DUI"));
        Assert.True(Scenes.Find("2DCamera")!.Get<Camera>()!.Enabled);
    }

    [Fact]
    public void ParkedObjectsGoOneByOne()
    {
        var parked = Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}")).ToList();
        parked.ForEach(Gamer.Get<CompMonoGC>()!.Destory);
        Assert.Equal("Scene/Destory/0", parked[0].FullPath);

        // After 3 steps one of the three is gone, after 9 all are, so the work is spread over
        // frames.
        game.Step(3);
        Assert.Equal(2, parked.Count(o => o.IsAlive()));
        game.Step(6);
        Assert.DoesNotContain(parked, o => o.IsAlive());
    }

    [Fact]
    public void NothingMovesWhileTheWindowIsHidden()
    {
        var frames = 0;
        var timer = Gamer.Get<CompTimer>()!.EveryFrame(1, _ => frames++);
        game.IsHidden = true;
        // Counting starts only after five hidden frames, so a call that was still due when the
        // window went away does no harm.
        game.Step(5);
        var before = frames;
        game.Step(5);
        Assert.Equal(before, frames);

        game.IsHidden = false;
        game.Step(5);
        Assert.True(frames > before);
        Gamer.Get<CompTimer>()!.RemoveFrame(timer);
    }

    [Fact]
    public void WhatFailsInEveryFrameIsToldOnceAndAgainAfterAWhile()
    {
        var (errors, told) = (new FrameErrors(), 0);
        // A text is new only the first time, so 40 calls in 20 frames count 2.
        for (var i = 0; i < 20; i++)
        {
            told += errors.IsNew("no row 7") ? 1 : 0;
            told += errors.IsNew("no row 8") ? 1 : 0;
            game.Step();
        }

        Assert.Equal(2, told);
        game.Step(6 * Clock.TargetRate);
        Assert.True(errors.IsNew("no row 7"));
    }

    /// <summary>
    /// The reduced sizes keep the shape of the screen and come to about 1.3 million pixels: 1680 x
    /// 775 is 1,302,000 and 1318 x 988 is 1,302,184. The two smaller screens stay as they are.
    /// </summary>
    [Theory]
    [InlineData(2340, 1080, 1680, 775)]
    [InlineData(1024, 768, 1024, 768)]
    [InlineData(1136, 640, 1136, 640)]
    [InlineData(2048, 1536, 1318, 988)]
    public void LargeScreensGetFewerPixels(int width, int height, int chosenWidth, int chosenHeight) =>
        Assert.Equal((chosenWidth, chosenHeight), DesignSize.Choose(width, height));
}
