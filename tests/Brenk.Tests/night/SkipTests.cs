namespace Brenk.Tests;

/// <summary>A player who has seen enough says so in each picture there is, the worst one included.</summary>
[Collection(RunningGame.Collection)]
public sealed class SkipTests(RunningGame game) : IDisposable
{
    readonly List<int> mStuck = [];

    public void Dispose() => game.LeaveScreens();

    static string? Shown => Host.Scripts!.Function("Shown")!.Call<string?>();

    /// <summary>From the first ink on: the night goes on.</summary>
    [Theory]
    [InlineData("king", "btn_Skip")]
    [InlineData("king", "Escape")]
    [InlineData("dawn", "btn_Skip")]
    [InlineData("dawn", "Escape")]
    public void AScene(string scene, string way)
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
        for (; IsSeenFor(pictures); pictures++)
        {
            if (Scenes.Find(way) != null)
                game.Click(way);
            else
                game.Escape();              // the only way until the button is there
            if (Scenes.Find("btn_on") != null)
                game.Click("btn_on");       // the scene had ended by itself, so this was a pause

            game.RunUntil(() => Scenes.Find("btn_drama") == null);
            var frame = BattleProxy.Instance.Datas.FrameCount;
            game.Step(3);
            if (BattleProxy.Instance.Datas.FrameCount > frame)
                continue;

            mStuck.Add(pictures);
            BattleController.Instance.ResumeBattle();       // for those that follow
        }

        Assert.Empty(mStuck);
        Assert.True(pictures > 100);
        game.Run("Go('Maps')");
        game.RunUntil(() => Shown == "Maps");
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
    [Fact]
    public void AGardenThatStillLoads()
    {
        GameSettings.IsReleaseViewImmediately = true;       // as in the real game
        game.Run("Brenk.UtilLua.OpenFacade('Maps', false)");
        game.RunUntil(() => Shown == "Maps");
        for (var pictures = 1; pictures <= 36; pictures++)
        {
            Assets.LoadFrames = 10;
            game.Run("Go('BattlePVE', 3)");
            game.Step(pictures);
            game.Escape();
            game.Step(50);
            Assets.LoadFrames = 1;
            game.Run("if Shown() == 'BattlePVE' then Screens.BattlePVE:Leave('Maps') end");
            game.RunUntil(() => Shown != "BattlePVE");
            if (!HasNextNightItsOwnGarden())
                mStuck.Add(pictures);
        }

        Assert.Empty(mStuck);
    }

    bool HasNextNightItsOwnGarden()
    {
        game.Run("Go('BattlePVE', 1)");
        game.RunUntil(() => Scenes.Find("btn_stand") != null);
        var stands = Scenes.Find("rect_stands")!.Children.Count;
        var gardens = Scenes.Objects("1").Concat(Scenes.Objects("2")).Concat(Scenes.Objects("3")).Count(top => top.Name == "ground");
        game.Run("Go('Maps')");
        game.RunUntil(() => Shown == "Maps");
        return (gardens, stands) == (1, 8);
    }
}
