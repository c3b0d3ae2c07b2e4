/*
 * Tries to leave a story scene, or a battle that is still loading, after one picture more each
 * time, and gathers in mStuck the counts after which the game did not go on. Gathering them
 * instead of asserting at once lets a failure list them all. IsSeenFor starts the scene afresh for
 * each count, and HasNextNightItsOwnGarden then opens another night and looks for remains. Dispose
 * restores quick loading and leaves the screens even after a failure.
 */
namespace Brenk.Tests;

/// <summary>A player who has seen enough says so in each picture there is, the worst one included.</summary>
[Collection(RunningGame.Collection)]
public sealed class SkipTests(RunningGame game) : IDisposable
{
    readonly List<int> mStuck = [];

    public void Dispose()
    {
        Assets.LoadFrames = 1;
        game.LeaveScreens();
    }

    static string? Shown => Host.Scripts!.Function("Shown")!.Call<string?>();

    /// <summary>From the first ink on: the night goes on.</summary>
    [Theory]
    [InlineData("king", "btn_Skip")]
    [InlineData("king", "Escape")]
    [InlineData("dawn", "btn_Skip")]
    [InlineData("dawn", "Escape")]
    public void ASceneCanBeSkipped(string scene, string way)
    {
        game.OpenNight(3);
        game.Run($$"""
            function PlayAgain()
              Brenk.UtilLua.GetBattleController():SetEndPointHp(1, 20)
              Screens.BattlePVE.playedScenes = {}
              Screens.BattlePVE:PlayScene('{{scene}}')
            end
            """);
        var pictures = 0;
        // Counts up until the scene has ended by itself: at 0 it is skipped straight after its
        // start, at 1 after one frame, and so on.
        for (; IsSeenFor(pictures); pictures++)
        {
            if (Scenes.Find(way) != null)
                game.Click(way);
            else
                game.Escape();              // the only way until the button is there
            if (Scenes.Find("btn_on") != null)
                game.Click("btn_on");       // the scene had ended by itself, so this was a pause

            game.RunUntil(() => Scenes.Find("btn_drama") == null);
            // Battle frames are compared only once the scene's button has gone; if three steps
            // bring no new one, the battle still stands and this count is noted.
            var frame = BattleProxy.Instance.Datas.FrameCount;
            game.Step(3);
            if (BattleProxy.Instance.Datas.FrameCount > frame)
                continue;

            mStuck.Add(pictures);
            BattleController.Instance.ResumeBattle();       // for those that follow
        }

        Assert.Empty(mStuck);
        Assert.True(pictures > 100);
        GoTo("Maps");
        Assert.True(HasNextNightItsOwnGarden());
    }

    bool IsSeenFor(int pictures)
    {
        Host.Scripts!.Function("PlayAgain")!.Call();
        for (var i = 0; i < pictures; i++)
        {
            game.Step();
            BattleController.Instance.CutScene1DramaCallBack();     // whoever reads has done so at once
        }

        return Scenes.Find("btn_drama") != null;
    }

    /// <summary>It doesn't come after all, wherever the way leads.</summary>
    [Theory]
    [InlineData("Maps", "BattlePVE", 3)]
    [InlineData("Lineup", "BattlePVP", null)]
    public void AFieldThatStillLoadsCanBeLeft(string home, string battle, int? map)
    {
        game.Run($"Brenk.UtilLua.OpenFacade('{home}', false)");
        game.RunUntil(() => Shown == home);
        for (var pictures = 1; pictures <= 36; pictures++)
        {
            // Loading is slow only while the battle is opened and left, and quick again before the
            // check.
            Assets.LoadFrames = 10;
            game.Run($"Go('{battle}', {map?.ToString() ?? "nil"})");
            game.Step(pictures);
            game.Escape();
            game.Step(50);
            Assets.LoadFrames = 1;
            GoTo("Maps");
            if (!HasNextNightItsOwnGarden())
                mStuck.Add(pictures);
            GoTo(home);
        }

        Assert.Empty(mStuck);
    }

    void GoTo(string screen)
    {
        game.Run($"Go('{screen}')");
        game.RunUntil(() => Shown == screen);
    }

    bool HasNextNightItsOwnGarden()
    {
        game.Run("Go('BattlePVE', 1)");
        game.RunUntil(() => Scenes.Find("btn_stand") != null);
        var stands = Scenes.Find("rect_stands")!.Children.Count;
        // Grounds are counted under four names, so one left from an earlier night makes 2 and
        // fails the check for (1, 8).
        var fields = ((string[])["1", "2", "3", "9"]).SelectMany(Scenes.Objects).Count(top => top.Name == "ground");
        GoTo("Maps");
        return (fields, stands) == (1, 8);
    }
}
