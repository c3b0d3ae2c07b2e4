/*
 * Checks the bars and shield rings that hang over guests, bosses and goals. A test changes a value
 * in the battle and then runs the game until the scene shows it, since the parts are looked up
 * anew on each try and are null until they exist. Most tests open a NightWatch for the battle
 * behind the bar, while the boss test hangs its bar on a bare object.
 */
namespace Brenk.Tests;

[Collection(RunningGame.Collection)]
public class BarTests(RunningGame game)
{
    /// <summary>A bar that was somebody else's before shows nothing of him.</summary>
    [Fact]
    public void EveryLayerOfABossHasItsOwnColour()
    {
        var boss = new SceneObject("boss");
        for (var round = 0; round < 2; round++)
        {
            // The colours follow layers of 100: 250 and 220 lie in the third, 150 in the second
            // and 50 in the first.
            var bar = HpMgr.Instance.GetHpBarByType(eHpBarType.Normal, boss, 100, 250, eHpType.Boss, false)!;
            game.RunUntil(() => Colour(bar) == "fb_boss_blood_3");
            bar.CurBlood = 220;
            // No wait is needed, as 220 is still in the same layer as 250.
            Assert.Equal("fb_boss_blood_3", Colour(bar));
            bar.CurBlood = 150;
            game.RunUntil(() => Colour(bar) == "fb_boss_blood_2");
            bar.CurBlood = 50;
            game.RunUntil(() => Colour(bar) == "fb_boss_blood_1");
            HpMgr.CloseHp(bar);
        }

        boss.Destroy();
    }

    /// <summary>
    /// Yields null as long as any part of the bar is missing, so it can be polled while the bar
    /// loads.
    /// </summary>
    static string? Colour(HpBars bar) => bar.Owner.GetInChildren<Slider>(inactive: true)?.Owner.Find("Fill Area/Fill")?.Get<ImageEx>()?.Sprite?.Name;

    [Fact]
    public void ABarFillsFromTheFirstFrameOfEveryCharge()
    {
        using var night = new NightWatch(game);
        var bar = ChantMgr.GetChantBar();
        game.RunUntil(() => Filling() != null);
        // A charge that is not gathering runs down: 20 of 30 are over, so 10 / 30 is left.
        bar.Set(default, Now - 20, 30, isGathering: false);
        Assert.Equal(1 / 3f, Filling()!.Value, 0.01f);
        bar.Set(default, Now, 30, isGathering: true);
        Assert.Equal(0, Filling()!.Value);
        var begin = Now;
        game.RunUntil(() => Now >= begin + 15);
        // Setting the bar again during the same gathering must not start it over. The fill still
        // counts from begin, so it is about 15 / 30 and not 0.
        bar.Set(default, Now, 30, isGathering: true);
        Assert.Equal((Now - begin) / 30f, Filling()!.Value, 0.01f);
        ChantMgr.Dispose(bar);

        Slider? Filling() => bar.Owner.GetInChildren<Slider>(inactive: true);
    }

    /// <summary>No map and no wave takes from his health, and the bar counts what the pot does.</summary>
    [Fact]
    public void TheBarOfAGuestWithoutEndCountsWhatHeHasTaken()
    {
        using var night = new NightWatch(game);
        // Lua evaluates the right side first, so OldHp gets the old health although the same
        // statement overwrites it with the largest int.
        game.Run("OldHp, Enemies[2001].hp = Enemies[2001].hp, 2147483647");
        var guest = night.Guest();
        // Put back as soon as the guest exists, because the script table outlives this test.
        game.Run("Enemies[2001].hp = OldHp");
        game.RunUntil(() => Bar()?.Find("txt_infinite") is { Active: true });
        Assert.Equal(1, Bar()!.Get<Slider>()!.Value);

        night.Tower(NightWatch.Pot);
        game.RunUntil(() => Bar()!.Get<Slider>()!.Value < 1, 1200);
        // Such a bar shows txt_infinite in place of a number, so the count stays empty even after
        // he has been hurt.
        Assert.Equal((false, ""), (guest.IsDead, Bar()!.Find("txt_HpCount")!.Get<Label>()!.Text));

        static SceneObject? Bar() => Scenes.Find("SpecialHp");
    }

    /// <summary>Killed in one blow, he has all his health again.</summary>
    [Fact]
    public void WhoIsCalledBackHasABar()
    {
        using var night = new NightWatch(game);
        var guest = night.Guest();
        game.Step(2);
        // An unhurt guest has no bar, so the one found at the end must come from his return.
        Assert.Empty(Bars());
        guest.SetHp(0);
        guest.SetAsDead();
        // Refreshing here lets the view see him dead before he is called back with full health.
        Stage.Current.Refresh(guest);
        guest.SetReBornWithHp((int)guest.MaxHp, null);
        game.Step(2);
        Assert.Single(Bars());

        static IEnumerable<HpBars> Bars() => HpMgr.Instance.Root.GetAllInChildren<HpBars>(inactive: false);
    }

    static int Now => BattleModel.Instance.Now;

    /// <summary>Each piece that is used up breaks, the last one before the ring goes.</summary>
    [Fact]
    public void AShieldBelongsToOneBattle()
    {
        using var night = new NightWatch(game);
        var guest = night.Guest();
        guest.AddMagicShield(90);
        Stage.Current.Refresh(guest);
        game.RunUntil(() => Ring is { Children.Count: 6 }, 60);
        guest.AddMagicShield(-60);
        Stage.Current.Refresh(guest);
        // Checked right after the refresh, without a step, so the piece has to break at once.
        Assert.Contains(Ring!.Children, piece => piece is { Name: "broken", Active: true });

        // The next one begins at once and has a whole ring, for longer than the last takes to go.
        BattleController.Instance.Clear();
        using var next = new NightWatch(game);
        guest = next.Guest();
        guest.AddMagicShield(90);
        Stage.Current.Refresh(guest);
        game.RunUntil(() => Ring != null, 20);
        Assert.DoesNotContain(Ring!.Children, piece => piece is { Name: "broken", Active: true });
        // By now the old ring has had time to go. The new one must not be taken away with it.
        game.Step(60);
        Assert.NotNull(Ring);
    }

    /// <summary>It holds off a guest with each hit that it takes.</summary>
    [Fact]
    public void TheEndOfALaneShowsItsShield()
    {
        using var night = new NightWatch(game);
        var goal = NightWatch.Proxy.Datas.EndPointsMgr.EndPointList[0];
        // The goal must have been rendered before it gets its shield, as the ring is placed by its
        // HitPoint.
        game.RunUntil(() => goal.IsFinishRender);
        goal.AddMagicShield(2);
        game.RunUntil(() => Ring != null, 60);
        game.Step();
        Assert.Equal(goal.HitPoint, Ring!.Parent!.Position);
    }

    /// <summary>
    /// Found by name alone, so it does not tell whose ring it is.
    /// </summary>
    static SceneObject? Ring => Scenes.Find("dun");
}
