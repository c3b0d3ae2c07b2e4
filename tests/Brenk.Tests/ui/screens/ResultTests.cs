namespace Brenk.Tests;

/// <summary>The sheet after a battle.</summary>
[Collection(RunningGame.Collection)]
public sealed class ResultTests(RunningGame game) : IDisposable
{
    public void Dispose() => game.LeaveScreens();

    /// <summary>The best one in front, and whoever harmed nobody as well; the next sheet has none of the last one's.</summary>
    [Fact]
    public void EverybodyWhoWasThereIsInThePicture()
    {
        GameSettings.IsReleaseViewImmediately = true;       // as in the real game
        game.Run("""
            Battle.towers = { [1] = { id = 1005 }, [2] = { id = 1002 }, [4] = { id = 1002 } }
            Battle.result = { won = true, map = 1, stars = 3, lives = 9, seconds = 1, wave = 1, leaks = {}, shares = { { id = 1002, part = 100 } } }
            """);
        Assert.Equal(["1002", "1005"], Open());

        game.Run("""
            Battle.towers, Battle.result.won, Battle.result.stars = { { id = 1001 } }, false, 0
            Battle.result.shares = {}
            """);
        Assert.Equal(["1001"], Open());

        string[] Open()
        {
            var before = game.Log.Count;
            game.Run("Brenk.UtilLua.OpenFacade('Result', false)");
            game.RunUntil(() => Scenes.Find("place1") != null);
            game.Step(240);         // until all have moved
            Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);

            var stage = Scenes.Find("stage")!;
            var shown = Enumerable.Range(1, 5).Select(i => stage.Find("place" + i)!).Where(place => place.Active)
                .Select(place => Path.GetFileNameWithoutExtension(place.Children[^1].Name)).ToArray();
            game.Run("Brenk.UtilLua.CloseFacade('Result')");
            game.Step(10);
            return shown;
        }
    }

    [Fact]
    public void TheSheetGoesWithItsBattle()
    {
        game.Run("""
            Battle.towers, Battle.result = {}, { won = false, map = 1, stars = 0, lives = 0, seconds = 1, wave = 1, leaks = {}, shares = {} }
            Brenk.UtilLua.OpenFacade('Result', false)
            """);
        game.RunUntil(() => Scenes.Find("ResultPanel") != null);
        game.Run("Go('Maps')");
        game.RunUntil(() => Scenes.Find("MapsPanel") != null);
        Assert.False(Facade.IsOpen("Result"));
    }

    [Fact]
    public void ANightThatIsLeftAsItBeginsAnewStaysAway()
    {
        GameSettings.IsReleaseViewImmediately = true;
        var before = game.Log.Count;
        game.Run("Brenk.UtilLua.OpenFacade('BattlePVE', false, 1)");
        game.RunUntil(() => BattleController.Instance.IsBattleRunning);
        game.Run("Screens.BattlePVE:Leave('BattlePVE', 1) Brenk.UtilLua.OpenFacade('Maps', false)");
        game.Step(60);
        Assert.False(BattleController.Instance.IsBattleRunning);
        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
    }
}
