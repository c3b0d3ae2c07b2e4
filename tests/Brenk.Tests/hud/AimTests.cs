/*
 * Aims tower tricks by touch in a running game and checks what a cast, a failed cast or an
 * interruption leaves behind. Pressing a ready tower pauses the battle and brings up BlackBlock.
 * Releasing on a fitting target spends the energy down to 0, while any other end keeps it at its
 * maximum. The test class is built anew for each case, so each one opens its own NightWatch and
 * Dispose closes it, but the game, the scene and the singletons are shared by the whole
 * collection.
 */
namespace Brenk.Tests;

/// <summary>The player aims the tricks of towers.</summary>
[Collection(RunningGame.Collection)]
public sealed class AimTests(RunningGame game) : IDisposable
{
    /// <summary>
    /// A drag to this point marks nobody, and a release here casts nothing.
    /// </summary>
    static readonly Vector3 Nowhere = new(5, 0, -8);

    readonly NightWatch mNight = new(game);

    /// <summary>In pixels.</summary>
    static (Vector3 At, float Size) PlaceOfCancel()
    {
        // The width is the distance on the screen between the field's position and the point one
        // rect width along its own x axis. It is rounded so that float noise does not upset the
        // exact comparison of two places in TheNextBattleKnowsNothingOfIt.
        var field = Scenes.Find("rect_cancel")!;
        var at = UICamera.Instance.WorldToScreenPoint(field.Position);
        return (at, MathF.Round(UICamera.Instance.WorldToScreenPoint(field.PointToWorld(new Vector3(field.Rect!.Area.Width, 0, 0))).X - at.X));
    }

    static bool IsPaused => NightWatch.Proxy.IsPause;
    static SceneObject? Darkness => Scenes.Find("BlackBlock");
    static SceneObject? Tip => Scenes.Find("NoTargetTipPanel");

    void WaitForTip(int kind, string why)
    {
        // The script builds the expected text from the same phrases and tower names as the game
        // has loaded, so no wording is fixed here. The key is pasted between single quotes and
        // must not contain one.
        game.Run($"Wanted = {{ tip = Say('{why}', Say(Towers[{kind}].name)) }}");
        var wanted = LuaMgr.Instance.GetTable("Wanted")!.Get<string>("tip");
        // Without a panel the whole chain yields null, which differs from the wanted text, so the
        // wait simply goes on.
        game.RunUntil(() => Tip?.Find("slip/txt_tip")!.Get<Label>()!.Text == wanted);
    }

    public void Dispose() => mNight.Dispose();

    [Fact]
    public void TheBattleStandsStillInTheDarkUntilTheTrickIsCast()
    {
        var (pot, guest) = (mNight.Tower(NightWatch.Pot), mNight.Guest());
        // This aim starts at the icon, whose place must first be turned into pixels for Touch. The
        // other tests press the tower itself.
        var sign = MainCamera.Instance.WorldToScreenPoint(Scenes.Find("rect_Icon")!.Position);
        mNight.Touch(TouchEventType.TouchStart, new Vector2(sign.X, sign.Y));
        Assert.True(IsPaused);
        Assert.NotNull(Darkness);

        mNight.Drag(guest.PosCurrent);
        var view = PveStage.Views.SafeGetEntityBy(guest)!;
        // Being on FxLayer is how a marked target shows. The layer has to come with the drag onto
        // the guest and go again with the drag away from him.
        Assert.Equal(ConstLayer.FxLayer, view.View!.Layer);
        Assert.Contains(guest, pot.GetActiveSkillTargets().Select(lit => lit.ComAttribute));

        mNight.Drag(Nowhere);
        Assert.NotEqual(ConstLayer.FxLayer, view.View.Layer);

        // The last drag ended at Nowhere, so the cast proves that the point of release decides and
        // not the last point dragged to.
        mNight.Release(guest.PosCurrent);
        Assert.Equal(0, pot.CurEnergy);
        // Energy is spent at once, but pause and darkness may last a little longer, so they are
        // waited for. The guest can only die after that, when time runs again.
        game.RunUntil(() => !IsPaused && Darkness == null);
        Assert.NotEqual(ConstLayer.FxLayer, view.View.Layer);
        game.RunUntil(() => guest.IsDead);
    }

    /// <summary>
    /// Each string picks a case of the switch. A string without a case falls to the default, which
    /// sells the tower.
    /// </summary>
    [Theory]
    [InlineData("nobody there")]
    [InlineData("on the cancel field")]
    [InlineData("nowhere at all")]
    [InlineData("the program sleeps")]
    [InlineData("another window comes forward")]
    [InlineData("touches are switched off")]
    [InlineData("the tower is sold")]
    public void NothingIsCastAndNothingStaysBehind(string end)
    {
        var (pot, _) = (mNight.Tower(NightWatch.Pot), mNight.Guest());
        mNight.Press(pot.PosCurrent);
        mNight.Press(pot.PosCurrent);       // a second press changes nothing
        switch (end)
        {
            case "nobody there":
                mNight.Release(Nowhere);
                break;
            case "on the cancel field":
                mNight.Step();
                var field = UICamera.Instance.WorldToScreenPoint(Scenes.Find("rect_cancel")!.Position);
                mNight.Touch(TouchEventType.TouchEnd, new Vector2(field.X, field.Y));
                break;
            case "nowhere at all":
                mNight.Touch(TouchEventType.TouchEnd, UtilBattle.NoPoint);
                break;
            case "another window comes forward":
                // The step lets a frame run while the focus is away. Without it the flag would be
                // back before the game could notice.
                game.HasFocus = false;
                mNight.Step();
                game.HasFocus = true;
                break;
            case "touches are switched off":
                // Touches are on again before any frame runs, so switching them off has to end the
                // aim by itself.
                MainCamera.Instance.SetTouch(false);
                MainCamera.Instance.SetTouch(true);
                break;
            case "the program sleeps":
                Facade.CtrlChannel.DispatchCSAndLua(ConstCtrl.OnApplicationPause, true);
                break;
            default:
                BattleController.Instance.RemoveTowerByIndex(pot.TowerIndex);
                break;
        }

        Assert.False(CastRangeMgr.Instance.IsCanDrag);
        Assert.False(IsPaused);
        Assert.Null(Darkness);
        Assert.Null(Scenes.Find("rect_cancel"));
        // A sold tower has left the battle, so its energy tells nothing.
        if (end != "the tower is sold")
            Assert.Equal(pot.MaxEnergy, pot.CurEnergy);
    }

    /// <summary>
    /// Both numbers are distances from the tower, as the aim goes straight along x. The stove aimed
    /// at 20 lands at 12 and aimed at 5 lands at 5, while 1004 aimed at 20 lands at 20.
    /// </summary>
    [Theory]
    [InlineData(NightWatch.Stove, 20, 12)]      // pulled back to where it can reach
    [InlineData(NightWatch.Stove, 5, 5)]
    [InlineData(1004, 20, 20)]                  // a lid rolls on
    public void ATrickLandsWhereItIsAimedIfItReachesThere(int tower, float aimed, float lands)
    {
        var caster = mNight.Tower(tower);
        // The skill is fetched before the cast and asked for its landing point afterwards.
        var skill = caster.CurActiveSkill!;
        mNight.Press(caster.PosCurrent);
        mNight.Release(caster.PosCurrent + new Vector3(aimed, 0, 0));
        Assert.Equal(lands, Vector3.Distance(caster.PosCurrent, skill.ActivePos), 0.01f);
    }

    [Theory]
    [InlineData(NightWatch.Pot, "dragToGuest")]
    [InlineData(NightWatch.Stove, "dragToPlace")]
    [InlineData(NightWatch.Whisk, "nobodyNear")]
    [InlineData(1004, "dragToGuest")]
    [InlineData(1005, "dragToHelper")]
    public void ATapThrowsNoTrickAwayButSaysHowItIsDone(int kind, string why)
    {
        var tower = mNight.Tower(kind);
        mNight.Press(tower.PosCurrent);
        mNight.Release(tower.PosCurrent + new Vector3(0.2f, 0, 0));     // no finger is still
        // A shift of 0.2 still counts as a tap: the energy stays full and the battle goes on.
        Assert.Equal((tower.MaxEnergy, false), (tower.CurEnergy, IsPaused));
        WaitForTip(kind, why);
        Facade.Close("NoTargetTip");
    }

    [Fact]
    public void TheTipIsAboutTheLastTryAndGoesWithACast()
    {
        var (stove, lamp) = (mNight.Tower(NightWatch.Stove), mNight.Tower(1005, 5));
        // The second try comes while the first tip may still be up, so waiting for the lamp's text
        // shows that it replaces the stove's.
        foreach (var (tower, why) in new[] { (stove, "dragToPlace"), (lamp, "dragToHelper") })
        {
            mNight.Press(tower.PosCurrent);
            mNight.Release(tower.PosCurrent);
            WaitForTip(tower.ConfigId, why);
        }

        // The lamp's trick is for other towers, so the stove is a fitting target and the cast
        // takes the tip away.
        mNight.Press(lamp.PosCurrent);
        mNight.Release(stove.PosCurrent);
        Assert.Null(Tip);
    }

    [Fact]
    public void WhoeverStrikesAroundItselfNeedsNoAim()
    {
        var (whisk, guest) = (mNight.Tower(NightWatch.Whisk), mNight.Guest());
        // At a distance of 3 the guest is near enough for a plain tap to cast. With nobody near,
        // the same tap only brings the tip "nobodyNear".
        guest.SetPosition(whisk.PosCurrent.X + 3, 0, whisk.PosCurrent.Z);
        mNight.Press(whisk.PosCurrent);
        mNight.Release(whisk.PosCurrent);
        Assert.Equal(0, whisk.CurEnergy);
    }

    [Fact]
    public void ATowerHelpsAnotherOne()
    {
        var (lamp, pot) = (mNight.Tower(1005, 5), mNight.Tower(NightWatch.Pot, 2));
        mNight.Press(lamp.PosCurrent);
        mNight.Drag(pot.PosCurrent);
        Assert.Contains(pot, lamp.GetActiveSkillTargets().Select(lit => lit.ComAttribute));

        mNight.Release(pot.PosCurrent);
        Assert.Equal(pot, lamp.FirstActiveSkill!.AttackTarget);
    }

    [Fact]
    public void TheNextBattleKnowsNothingOfIt()
    {
        mNight.Press(mNight.Tower(NightWatch.Pot).PosCurrent);
        mNight.Step();
        var cancel = PlaceOfCancel();
        Assert.InRange(cancel.Size, 50, 500);
        // The battle is cleared in the middle of the aim, with the finger still down. Pause and
        // darkness must go without a release.
        BattleController.Instance.Clear();
        Assert.False(IsPaused);
        Assert.Null(Darkness);

        using var next = new NightWatch(game);
        var (pot, guest) = (next.Tower(NightWatch.Pot), next.Guest());
        next.Press(pot.PosCurrent);
        next.Step();
        // Compared exactly: the cancel field of the second battle must have the place and width it
        // had in the first.
        Assert.Equal(cancel, PlaceOfCancel());
        next.Release(guest.PosCurrent);
        Assert.Equal(0, pot.CurEnergy);
    }

    [Fact]
    public void ScriptsThatPauseMeanwhileDecideWhenItGoesOn()
    {
        var pot = mNight.Tower(NightWatch.Pot);
        mNight.Press(pot.PosCurrent);
        // This pause comes on top of the one from the aim. Ending the aim must not lift it; only
        // ResumeBattle does.
        NightWatch.Proxy.ForcePause();
        mNight.Release(Nowhere);
        Assert.True(IsPaused);
        BattleController.Instance.ResumeBattle();
        Assert.False(IsPaused);
    }

    [Fact]
    public void TheEndOfTheBattleEndsTheAim()
    {
        var pot = mNight.Tower(NightWatch.Pot);
        var guest = mNight.Guest();
        mNight.Press(pot.PosCurrent);
        BattleController.Instance.EndBattle();
        Assert.Null(Darkness);
        mNight.Release(guest.PosCurrent);
        // The late release casts nothing, so the energy is still full. The battle stays paused
        // because it is over, not because of the aim.
        Assert.Equal((true, pot.MaxEnergy), (IsPaused, pot.CurEnergy));
    }
}
