/*
 * Checks the result sheet: who is pictured, when it goes by itself, and where its buttons lead.
 * Several tests write Battle.towers and Battle.result straight into Lua and open the sheet without
 * a battle, while others start a night and leave it or lose it. As the game is shared, tables that
 * a test changes in Towers, Maps or Enemies are put back within that test, and Dispose leaves the
 * screens.
 */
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
        // 1002 stands on two places but may appear only once. It did all the harm, so it comes
        // first; 1005 has no share and still follows.
        game.Run("""
            Battle.towers = { [1] = { id = 1005 }, [2] = { id = 1002 }, [4] = { id = 1002 } }
            Battle.result = { won = true, map = 1, stars = 3, lives = 9, seconds = 1, wave = 1, leaks = {}, shares = { { id = 1002, part = 100 } } }
            """);
        Assert.Equal(["1002", "1005"], Open());

        // The result is changed in place and nobody has a share now. Only 1001 may be shown, so a
        // place left active from the first sheet would make the list too long.
        game.Run("""
            Battle.towers, Battle.result.won, Battle.result.stars = { { id = 1001 } }, false, 0
            Battle.result.shares = {}
            """);
        Assert.Equal(["1001"], Open());

        // Opens the sheet, reads who stands on its active places from front to back, and closes it
        // for the next round. The last child of a place is the model, whose name without folder
        // and extension is the id.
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
        // The sheet was not closed by hand: going to the maps has to take it along.
        Assert.False(Facade.IsOpen("Result"));
    }

    [Fact]
    public void ANightThatIsLeftAsItBeginsAnewStaysAway()
    {
        var before = game.Log.Count;
        game.Run("Brenk.UtilLua.OpenFacade('BattlePVE', false, 1)");
        game.RunUntil(() => BattleController.Instance.IsBattleRunning);
        // Leave asks for the same night anew, and the maps are opened in the same breath, before a
        // frame has passed. The night asked for must then not turn up behind them.
        game.Run("Screens.BattlePVE:Leave('BattlePVE', 1) Brenk.UtilLua.OpenFacade('Maps', false)");
        game.Step(60);
        Assert.False(BattleController.Instance.IsBattleRunning);
        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
    }

    /// <summary>Three presses a second, as somebody casts tricks: on the sheet they hit nothing. The first calm one does.</summary>
    [Fact]
    public void WhoeverStillHammersKeepsHisSheet()
    {
        game.Run("Brenk.UtilLua.OpenFacade('BattlePVE', false, 1)");
        game.RunUntil(() => BattleController.Instance.IsBattleRunning);
        // With no lives left the night is lost, and the sheet comes.
        game.Run("Brenk.UtilLua.GetBattleController():SetEndPointHp(1, 0)");
        game.RunUntil(() => Scenes.Find("btn_first") != null);
        // Nine presses of ten frames each, beginning as soon as the button exists and while the
        // sheet is still arriving.
        for (var press = 0; press < 9; press++)
        {
            game.Input.Pointer(0, new Vector2(838, 108));       // where "once more" hangs in the end
            game.Input.Button(0, 0, true);
            game.Step();
            game.Input.Button(0, 0, false);
            game.Step(9);
        }

        // Escape comes too early as well, and must neither close the sheet nor start a battle.
        game.Escape();
        Assert.True(Facade.IsOpen("Result"));
        Assert.False(BattleController.Instance.IsBattleRunning);

        // Once the sheet has settled, the same button has to work; otherwise ignoring early
        // presses would have locked it.
        game.AwaitSheet();
        game.Click("btn_first");
        game.RunUntil(() => BattleController.Instance.IsBattleRunning);
        Assert.False(Facade.IsOpen("Result"));
    }

    [Fact]
    public void ASheetWhoseBattleHasGoneGoesAsWell()
    {
        // Without a result there is nothing to show. The panel does appear, and has to be gone two
        // frames later.
        game.Run("Battle.result = nil Brenk.UtilLua.OpenFacade('Result', false)");
        game.RunUntil(() => Scenes.Find("ResultPanel") != null);
        game.Step(2);
        Assert.Null(Scenes.Find("ResultPanel"));
    }

    /// <summary>It may have to be downloaded, and the line is dead. Whoever presses again has his sheet back again.</summary>
    [Fact]
    public void TheSheetIsBackWhenTheNextScreenDoesNotCome()
    {
        game.Run("""
            Battle.towers, Battle.result = {}, { won = false, map = 1, stars = 0, lives = 0, seconds = 1, wave = 1, leaks = {}, shares = {} }
            Brenk.UtilLua.OpenFacade('Result', false)
            """);
        game.AwaitSheet();
        // The test itself sends the message that the next screen is still downloading. The second
        // round shows that the sheet can be left again after it has come back.
        for (var press = 0; press < 2; press++)
        {
            game.Run("Screens.Result:Leave('Nowhere')");
            Facade.DispatchLuaCtrl(ConstCtrl.ViewDownloading, "Nowhere");
            game.AwaitSheet();
        }

        // After two failed tries its buttons still lead to a screen that exists.
        game.Click("btn_close");
        game.RunUntil(() => Scenes.Find("MapsPanel") != null);
    }

    [Fact]
    public void ANightThatCannotBeginLeadsBackToTheMaps()
    {
        // Map 9 takes everything from map 1 except its first helper, whose number 1 is unlike the
        // ids that helpers have elsewhere, such as 1001.
        game.Run("Maps[9] = setmetatable({ first = { tower = 1, stand = 1 } }, { __index = Maps[1] }) Brenk.UtilLua.OpenFacade('BattlePVE', false, 9)");
        game.RunUntil(() => Scenes.Find("MapsPanel") != null);
        // The table is shared with other tests, so the invented map goes again before the check
        // that no field was left behind.
        game.Run("Maps[9] = nil");
        game.Step(2);
        Assert.Empty(Scenes.Objects("1"));
    }

    /// <summary>Advice names only who can be called on the map, and rather somebody new.</summary>
    [Fact]
    public void ANightEndsWithAWholeSheetAlsoWithoutTheRightHelper()
    {
        // The guest 2001 gets in while helper 1002 is missing. The first outcome is taken with the
        // guest's own answers and names nobody. For the second the answers are 1002, 1001, 1003:
        // the first is not to be had, the second is there already, so 1003 is named. Both tables
        // are restored before the last assert, and the sheet is opened with the first outcome, the
        // one without advice.
        game.Run("""
            local stove = Towers[1002]
            Towers[1002] = nil
            Battle.Start(setmetatable({ towers = { 1001, 1003 } }, { __index = Maps[1] }))
            Brenk.UtilLua.GetBattleController():SetEndPointHp(1, 4)
            local grub = Battle.guests[1]
            grub.id = -1            -- he has got in
            local result, answers = GetOutcome(false), Enemies[2001].answers
            Enemies[2001].answers = { 1002, 1001, 1003 }        -- the Pot is there already
            assert(GetOutcome(false).leaks[1].answer == 1003)
            Towers[1002], Enemies[2001].answers = stove, answers
            assert(#result.leaks == 1 and result.leaks[1].id == 2001 and not result.leaks[1].answer)
            Battle.result = result
            Brenk.UtilLua.OpenFacade('Result', false)
            """);
        game.AwaitSheet();
        // The battle was started directly and not by a screen, so the test ends it itself.
        game.Run("Battle.End()");
    }
}
