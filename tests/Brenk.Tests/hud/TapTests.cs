/*
 * Sends taps, presses and drags into a battle and checks who takes them: a tower, a guest, the ice
 * on a tower or a skill that is being placed. NightWatch supplies the battle and notes which layer
 * took a touch; Tap reduces that to a yes or no for the battle's own layer. The results are then
 * read from the scene, from FocusID or from a list that the scripts keep. xUnit makes a new
 * instance for each test, so each begins with a fresh battle and Dispose ends it.
 */
namespace Brenk.Tests;

/// <summary>Taps on the battle.</summary>
[Collection(RunningGame.Collection)]
public sealed class TapTests(RunningGame game) : IDisposable
{
    const int TapLayer = 10000;

    readonly NightWatch mNight = new(game);

    public void Dispose() => mNight.Dispose();

    /// <summary>
    /// Looked up anew at each use, since the circle comes and goes; null means that no range is
    /// shown.
    /// </summary>
    static SceneObject? Circle => Scenes.Find("RangeDisplayComp");

    bool Tap(Vector3 place)
    {
        // Without this an earlier tap would still be in the list and count for this one.
        mNight.Told.Clear();
        mNight.Touch(TouchEventType.Tap, NightWatch.OnScreen(place));
        return mNight.Told.Contains((TapLayer, TouchEventType.Tap));
    }

    [Fact]
    public void OneTowerAtATimeShowsItsRange()
    {
        var (pot, stove) = (mNight.Tower(NightWatch.Pot, 1), mNight.Tower(NightWatch.Stove, 6));
        // The pot comes round a second time to show that its circle returns after another tower
        // has had it.
        foreach (var tower in new[] { pot, stove, pot })
        {
            Assert.True(Tap(tower.PosCurrent));
            game.RunUntil(() => Circle?.Find("TowerSkillRange") != null);
            var circle = Circle!.Find("TowerSkillRange")!;
            Assert.Equal(tower.PosCurrent.X, circle.Position.X);
            // The scale is a diameter: a range of 3 needs a scale of 6.
            Assert.Equal(2 * tower.NormalSkill!.AttackRange, circle.Find("NormalRange")!.LocalScale.X);
        }

        // Bare ground: the layer doesn't take the tap, yet the circle is gone without another
        // frame.
        Assert.False(Tap(new Vector3(5, 0, -8)));
        Assert.Null(Circle);
    }

    [Theory]
    [InlineData(2001, 1)]
    [InlineData(2004, 3.5f)]    // flies: its upper half
    public void AGuestIsMarkedUntilHeIsTappedAgain(int kind, float height)
    {
        var guest = mNight.Guest(kind);
        var body = Vector3.UnitY * height;
        Assert.True(Tap(guest.PosCurrent + body));
        Assert.Equal(guest.ID, NightWatch.Proxy.Datas.FocusID);
        Assert.True(Tap(guest.PosCurrent + body));
        // The second tap on the same guest takes the mark away; -1 stands for nobody.
        Assert.Equal(-1, NightWatch.Proxy.Datas.FocusID);
    }

    [Fact]
    public void ATowerTakesTheTapFromAGuestInFrontOfIt()
    {
        var (pot, guest) = (mNight.Tower(NightWatch.Pot), mNight.Guest());
        // He has to stand still, or he would walk on during the two frames that follow his move.
        guest.SetMoveSpeed(0);
        guest.SetPosition(pot.PosCurrent.X, 0, pot.PosCurrent.Z - 0.5f);
        mNight.Step(2);
        Assert.True(Tap(pot.PosCurrent));
        // Had the guest got the tap, his ID would be here.
        Assert.Equal(-1, NightWatch.Proxy.Datas.FocusID);
        Assert.NotNull(Circle);
    }

    [Fact]
    public void ATowerRestsWhileTheBattleIsPausedAndIceTakesTheTap()
    {
        var pot = mNight.Tower(NightWatch.Pot);
        NightWatch.Proxy.IsPause = true;
        // The layer still takes the tap during a pause, but no range appears.
        Assert.True(Tap(pot.PosCurrent));
        Assert.Null(Circle);
        NightWatch.Proxy.IsPause = false;

        pot.SetBuffData(eAttribute.Frozen, 2);
        pot.SetBuffData(eAttribute.FrozenTouch, 1);
        pot.CalAttribute();
        Tap(pot.PosCurrent);
        // One tap on the ice counts one click and neither shows the range nor readies the trick.
        Assert.Equal(1, pot.FrozenClickCount);
        Assert.Null(Circle);
        Assert.False(pot.IsActiveSkillValidNow());      // the tap was not meant for the trick
    }

    [Fact]
    public void ASkillOfNoTowerIsPlacedByTheScripts()
    {
        // The scripts collect the places they are told, so the last line of the test can count
        // them over all three rounds.
        game.Run("Placed = {} OnView('BattleSkillTouchEnd', function(screen, ground) table.insert(Placed, ground) end)");
        BattleController.Instance.SelectAssembleSkill(4, 4, (int)eRangeType.Circle);
        var place = new Vector3(5, 0, -8);
        mNight.Press(place);
        mNight.Drag(place);
        game.RunUntil(() => Scenes.Find("CastAreaItem")?.Find("skill_area") is { Active: true });
        mNight.Release(place);
        // A second end of the same touch, at no point at all, must not place the skill again.
        mNight.Touch(TouchEventType.TouchEnd, UtilBattle.NoPoint);
        Assert.False(Scenes.Find("CastAreaItem")?.Find("skill_area") is { Active: true });

        // A button that has begun it keeps the finger until it is over.
        var fingers = SceneRoot.Instance.GetRoot(RootTag.Event).Get<Gestures>()!;
        BattleController.Instance.ShowAssembleSkillRange(4, 4, (int)eRangeType.Circle);
        mNight.Drag(place);
        Assert.False(fingers.UIMode);
        mNight.Touch(TouchEventType.TouchEnd, UtilBattle.NoPoint);      // lost
        Assert.True(fingers.UIMode);
        BattleController.Instance.ShowAssembleSkillRange(4, 4, (int)eRangeType.Circle);
        mNight.Drag(place);
        // Cancelling gives the finger back at once, and the release after it must place nothing.
        BattleController.Instance.CancelSelectAssembleSkill();
        Assert.True(fingers.UIMode);
        Assert.False(Scenes.Find("CastAreaItem")?.Find("skill_area") is { Active: true });
        mNight.Release(place);
        // Just the first round has placed anything. The place went to the screen and back to the
        // ground, so x is compared with a tolerance.
        game.Run("assert(#Placed == 1 and math.abs(Placed[1].x - 5) < 0.01, #Placed)");
    }
}
