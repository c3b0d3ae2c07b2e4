/*
 * Plays whole tea contests on the BattlePVP screen and follows them to the result sheet, with
 * clicks and script calls at awkward moments. The tests wait on PVPController: IsEnd turns false
 * once a battle runs, and AwaitSheet waits for the sheet after it. The scripts reach into Lua
 * tables such as Spirits, Trays, Contests and Duel, which the game's own scripts use too. Scaled
 * health and the changed factor are therefore set back within the test.
 */
namespace Brenk.Tests;

/// <summary>A tea contest under impatient hands.</summary>
[Collection(RunningGame.Collection)]
public sealed class ContestScreenTests(RunningGame game) : IDisposable
{
    static PVPController Battle => PVPController.Instance;

    /// <summary>The name of the trick that is shown.</summary>
    static CanvasGroup? Slip => (Scenes.Find("SkillCastInfoAtk") ?? Scenes.Find("SkillCastInfoDef"))?.GetInChildren<CanvasGroup>(inactive: false);

    public void Dispose() => game.LeaveScreens();

    [Fact]
    public void SkippedOrLeftAtAnyMomentItEndsCleanly()
    {
        // Only errors logged from here on count at the end, since the log is shared with other
        // tests.
        var before = game.Log.Count;
        game.Run("Brenk.UtilLua.OpenFacade('BattlePVP', false)");
        game.RunUntil(() => !Battle.IsEnd);
        game.Step(15);                                      // the buttons come down
        game.Click("btn_skip");                             // while they enter
        game.AwaitSheet();

        game.Click("btn_first");
        game.RunUntil(() => !Battle.IsEnd);
        game.Run("Screens.BattlePVP:SetAuto(true) Screens.BattlePVP:SetSpeed(2)");
        game.RunUntil(() => Battle.IsAnyHalfPausing() && DamageText.TextCount > 0);         // while somebody shows his trick
        game.Step(3);
        // The second Skip meets a battle that has just been skipped in the same call.
        game.Run("for _ = 1, 2 do Screens.BattlePVP:Skip() end");
        game.RunUntil(() => Battle.IsEnd);
        Assert.Equal((null, false, 0), (Slip, PVPActiveSkillBgMgr.Instance.IsDark, DamageText.TextCount));      // all of it goes with it
        game.AwaitSheet();

        game.Click("btn_replay");
        game.RunUntil(() => !Battle.IsEnd);
        // The pattern also fails while there is no slip, so this waits until one exists and is
        // fully visible.
        game.RunUntil(() => Slip is { Alpha: 1 });
        game.Run("Screens.BattlePVP:SetPause(true)");
        game.Step();
        Assert.True(Slip is { Alpha: 0 });                  // it would lie over the one of the pause
        Facade.Close("BattlePVP");
        game.Step(30);
        Assert.True(Battle.IsEnd);
        Assert.False(Battle.IsAnyHalfPausing());
        // Speed 2 was set in an earlier battle of this test and must not outlive the screen.
        Assert.Equal((1, 1f), (Battle.GetBattleSpeed(), Clock.Scale));
        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
    }

    /// <summary>The battle's own clock stands still by then, so a pause would never end.</summary>
    [Fact]
    public void WhenTheTimeIsUpNothingHoldsTheSheet()
    {
        // With thirty times the health nobody falls before the time is up. The table is set back
        // as soon as the battle runs, which must have taken its values by then.
        game.Run("for _, spirit in pairs(Spirits) do spirit.hp = spirit.hp * 30 end Brenk.UtilLua.OpenFacade('BattlePVP', false)");
        game.RunUntil(() => !Battle.IsEnd);
        game.Run("for _, spirit in pairs(Spirits) do spirit.hp = spirit.hp / 30 end");
        // Battle time counts down. Jumping rushes through it until less than 60 is left, and the
        // rest is played without jumping, so the end comes in the ordinary way.
        Battle.SetJumpFrame(int.MaxValue);
        game.RunUntil(() => Battle.GetCurBattleTime() < 60);
        Battle.SetJumpFrame(0);
        game.RunUntil(() => Battle.GetCurBattleTime() < 1);
        game.Step(2);
        // With the time up, SetPause(true) must be refused and the notice shown instead.
        game.Run("""
            local screen = Screens.BattlePVP
            screen:SetPause(true)
            assert(not screen.isPaused and screen.loader:GetTxt(screen.txt_late_hash) == Say('timeIsUp'))
            """);
        game.AwaitSheet();
        // Running out of time is a defeat, and the full 90 seconds are reported.
        game.Run("assert(Screens.BattlePVP.result.seconds == 90 and not Screens.BattlePVP.result.won)");
    }

    [Fact]
    public void WhoeverFollowsTheAdviceComesToATrayThatNeedsNone()
    {
        // The factor of 9 makes the third foe win against each of the trays tried here. A tray has
        // six places, and 0 is an empty one.
        game.Run("""
            Trays[3].factor = 9
            Contests.KeepFoe(3)
            Contests.KeepTray({ 3002, 3001, 0, 3003, 3005, 0 })
            Brenk.UtilLua.GetCache():SaveInt('contestAuto', 1)
            Brenk.UtilLua.OpenFacade('BattlePVP', false)
            """);
        Lose("'tryMore'");
        // Follows the first advice: 3004 fills an empty place, so five are on the tray instead of
        // four.
        Change("3002, 3001, 3004, 3003, 3005, 0");
        Lose("'tryCamp', Say('needle'), Say('ember'), Say('camp4'), Say('camp1'), Say('cake')");
        // Follows the advice about camps: 3006 takes the place of 3003.
        Change("3002, 3001, 3004, 3006, 3005, 0");
        Lose("'tryMiddle', Say('rock')");
        // Follows the advice about the middle: 3001 and 3002 change places. After that only
        // "tryAgain" is left to say.
        Change("3001, 3002, 3004, 3006, 3005, 0");
        Lose("'tryAgain'");
        game.Run("Trays[3].factor = 1");

        // The tray is kept before the sheet is left, because leaving starts the next battle with
        // it.
        void Change(string tray) => game.Run($"Contests.KeepTray({{ {tray} }}) Screens.Result:Leave('BattlePVP')");

        // The advice is Lua text pasted in as the arguments of Say: the key of the sentence first,
        // then the words that fill it.
        void Lose(string advice)
        {
            game.RunUntil(() => !Battle.IsEnd);
            game.Step(15);
            game.Run("Screens.BattlePVP:Skip()");
            game.AwaitSheet();
            game.Run($"assert(Screens.Result.loader:GetTxt(Screens.Result.txt_why_hash) == Say({advice}))");
        }
    }

    /// <summary>After a replay, too, whoever is chosen on the table by now; and after the examples' fight that one again.</summary>
    [Fact]
    public void AgainMeansWhomTheSheetIsAbout()
    {
        game.Run("Contests.KeepFoe(2) Brenk.UtilLua.OpenFacade('BattlePVP', false)");
        End();
        game.Click("btn_replay");
        game.RunUntil(() => !Battle.IsEnd);
        // Another foe is chosen while the replay runs. Again must still lead to foe 2, whom the
        // sheet is about, and to a real fight rather than another replay.
        game.Run("Contests.KeepFoe(1)");
        End();
        Again();
        game.Run("assert(Duel.record.foe == 2 and not Duel.isWatching)");
        End();

        game.Run("Screens.Result:Leave('BattlePVP', 'examples')");
        game.RunUntil(() => !Battle.IsEnd);
        End();
        Again();
        // The examples' fight has no record, so it is known again by that and by its helpers.
        game.Run("assert(not Duel.record and Screens.BattlePVP.hasHelpers)");

        void End()
        {
            game.RunUntil(() => !Battle.IsEnd);
            game.Step(15);
            game.Run("Screens.BattlePVP:Skip()");
            game.AwaitSheet();
        }

        void Again()
        {
            // The button for another fight is the second one after a victory and the first after a
            // defeat, so the test doesn't depend on who wins.
            game.Run("Screens.Result[Screens.BattlePVP.result.won and 'second' or 'first']()");
            game.RunUntil(() => !Battle.IsEnd);
        }
    }
}
