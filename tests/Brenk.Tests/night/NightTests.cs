/*
 * Plays nights of the real game without a person: scripts open the screens and change the battle,
 * and input goes in as pointer, touch or Escape. The tests then step the game until BattleProxy,
 * the scene or the log shows what they wait for. The running game is shared by the whole
 * collection, so each test leaves its screens in Dispose, and those that read the log look only at
 * lines after their own start.
 */
namespace Brenk.Tests;

/// <summary>The first map, played by a script through its screens.</summary>
[Collection(RunningGame.Collection)]
public sealed class NightTests(RunningGame game) : IDisposable
{
    public void Dispose() => game.LeaveScreens();

    [Fact]
    public void ANightIsLostWonAndBegunAgain()
    {
        var before = game.Log.Count;
        game.Run("Tour.Start()");
        game.EndTour();

        // The bad lines are joined and compared with nothing, so that a failure prints them
        // instead of a mere count.
        Assert.Equal("", string.Join("\n", game.Log.Skip(before).Where(line => line.Text.StartsWith("tour failed") || line.Level == LogLevel.Error).Select(line => line.ToString())));
    }

    [Theory]
    [InlineData(5, 2, 3)]       // by its row of CfgSummon
    [InlineData(5, 0, 3)]       // which knows no place for them
    [InlineData(13, 0, 1)]      // out of a bullet
    public void WhomASkillCallsComes(int type, int way, int count)
    {
        // One number serves as key in all three tables, and the skill points with it to both its
        // summons and its bullet. Its type decides which of them is used: 5 calls the three of the
        // row in CfgSummon, 13 the single one of the bullet.
        const int id = 9001, mould = 2006;
        var (skills, summons, bullets) = (ConfigMgr.GetSkillConfig().m_mapDic, ConfigMgr.GetSummonConfig().m_mapDic, ConfigMgr.GetBulletConfig().m_mapDic);
        skills[id] = new ConfigItemCfgSkill { type = type, summonId = id, buttleId = id, attackRange = 3 };
        summons[id] = new ConfigItemCfgSummon { type = way, count = 3, angle = 120, posDistance = [2, 2, 2], monster = mould };
        bullets[id] = new ConfigItemCfgBullet { moveSpeed = 30, dropSpawnMonsterID = mould };

        BattleController.Instance.Type = PVEBattleType.Loop;        // the last battle was another one
        using (var night = new NightWatch(game))
        {
            // The type was set to Loop above, so this holds only if beginning a night sets it
            // anew.
            Assert.Equal(PVEBattleType.Normal, BattleController.Instance.Type);
            var guests = NightWatch.Proxy.Datas.Attacks;
            SkillMgr.Instance.GetSkill(id)!.Cast(night.Guest(), NightWatch.Proxy.Datas);
            // Guests of the called kind count only once they have a line to walk, so having been
            // created is not enough.
            game.RunUntil(() => Enumerable.Range(0, guests.Count).Count(i => IsOnHisWay(guests.GetIndex(i))) == count);
        }

        skills.Remove(id);
        summons.Remove(id);
        bullets.Remove(id);

        static bool IsOnHisWay(AttributeEntity guest) => guest.ConfigId == mould && guest.GetComp<ComForward>()!.HasLine;
    }

    [Fact]
    public void AnImprovedTowerStandsOnASaucer()
    {
        using var night = new NightWatch(game);
        game.Run("Battle.Place(1001, 1, 2)");
        // The third argument above is the 2 in the saucer's name. The pattern also asks for its
        // place, two levels below "turn", and not merely for its existence.
        game.RunUntil(() => Scenes.Find("saucer2") is { Parent.Parent.Name: "turn" });
    }

    /// <summary>A tap on a helper opens the ring as his tag does; Escape closes it, then pauses; whoever looks elsewhere finds a pause.</summary>
    [Fact]
    public void TheNightGoesBackStepByStepAndWaitsForItsPlayer()
    {
        game.OpenNight(1);
        game.RunUntil(() => BattleProxy.Instance.Datas.Towers is { Count: 1 } towers && towers.GetIndex(0).IsFinishRender);
        game.Step(60);

        // A unit above the foot, so that the tap meets the body of the helper.
        var pot = NightWatch.OnScreen(BattleProxy.Instance.Datas.Towers.GetIndex(0).PosCurrent + Vector3.UnitY);
        TouchMgr.Instance.GuideEvent(TouchEventType.Tap, new Gesture { Position = pot });
        Assert.NotNull(Scenes.Find("btn_leave"));
        // The first Escape only closes the ring and must not pause as well; the second finds no
        // ring and pauses.
        game.Escape();
        Assert.Null(Scenes.Find("btn_leave"));
        Assert.False(BattleProxy.Instance.IsPause);
        game.Escape();
        Assert.True(BattleProxy.Instance.IsPause);
        game.Click("btn_on");
        Assert.False(BattleProxy.Instance.IsPause);

        game.HasFocus = false;
        game.Step();
        game.HasFocus = true;
        game.Step(30);
        // One frame without focus is enough, and the pause has to last when the focus is back.
        Assert.True(BattleProxy.Instance.IsPause);
    }

    /// <summary>The guide shows the way to one of them, and takes a drag to another one just as well.</summary>
    [Fact]
    public void TheFirstTrickIsCastAtAnyGuest()
    {
        // The stored guide names build and rise but not trick, so that the lesson about the trick
        // is still to come.
        game.Run("""
            Brenk.UtilLua.GetCache():SaveStr('guide', ' build rise ')
            Brenk.UtilLua.OpenFacade('BattlePVE', false, 1)
            """);
        game.RunUntil(() => BattleProxy.Instance.Datas.Towers is { Count: 1 } towers && towers.GetIndex(0).IsFinishRender);
        var (pot, guests) = (BattleProxy.Instance.Datas.Towers.GetIndex(0), BattleProxy.Instance.Datas.Attacks);
        pot.AddEnergy(pot.MaxEnergy);
        // The last guest has to be more than 250 away from the first on the screen, so that a
        // trick dropped on him cannot pass for one at the first, and near enough for the skill to
        // reach him.
        game.RunUntil(() => guests.Count > 1 && Vector2.Distance(OnScreen(0), OnScreen(guests.Count - 1)) > 250 && IsInReach(guests.GetIndex(guests.Count - 1)));
        game.Step(2);

        // Press, drag and release need frames between them, or the game would see only the last
        // state. The energy was filled up before, so a zero afterwards shows that the trick was
        // really cast.
        game.Input.Pointer(0, NightWatch.OnScreen(pot.PosCurrent + Vector3.UnitY));
        game.Input.Button(0, 0, true);
        game.Step();
        game.Input.Pointer(0, OnScreen(guests.Count - 1));
        game.Step(2);
        game.Input.Button(0, 0, false);
        game.Step();
        Assert.Equal(0, pot.CurEnergy);
        game.Run("Brenk.UtilLua.GetCache():RemoveKey('guide')");

        Vector2 OnScreen(int guest) => NightWatch.OnScreen(guests.GetIndex(guest).PosCurrent);
        bool IsInReach(AttributeEntity guest) => Vec.FlatDistance(guest.PosCurrent, pot.PosCurrent) < pot.CurActiveSkill!.CastPreviewRange();
    }

    /// <summary>The night waits for a scene anyway. Only who is still away at its end finds a pause.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASceneGoesOnWhenItsPlayerLooksElsewhere(bool comesBack)
    {
        game.OpenNight(3);
        game.Run("Screens.BattlePVE:PlayScene('dawn')");
        game.RunUntil(() => CommonCutSceneController.Instance != null);
        game.HasFocus = false;
        game.Step();
        game.HasFocus = comesBack;
        game.Step();
        // While the scene runs there is no pause, whether the player is back or not.
        Assert.Null(Scenes.Find("btn_on"));

        CommonCutSceneController.Instance!.ClickSkip();
        // The focus returns before the next frame in both cases. For a player who stayed away the
        // pause must therefore rest on his absence when the scene was skipped.
        game.HasFocus = true;
        game.Step();
        Assert.Equal(!comesBack, BattleProxy.Instance.IsPause);
        Assert.Equal(!comesBack, Scenes.Find("btn_on") != null);
    }

    /// <summary>As the last of a night, too.</summary>
    [Fact]
    public void TheKingIsSeenToBurstBeforeANightIsWon()
    {
        // Only the waves are replaced; whatever else the battle asks of the map comes from Maps[1]
        // through the metatable. A single guest is left, so his end is also that of the night.
        game.Run("""
            local waves = { { at = 0, groups = { { line = 1, enemy = 2006, count = 1, gap = 1 } } } }
            Battle.Start(setmetatable({ waves = waves }, { __index = Maps[1] }))
            """);
        var guests = BattleProxy.Instance.Datas.Attacks;
        game.RunUntil(() => guests.Count == 1 && guests.GetIndex(0).IsFinishRender);
        guests.GetIndex(0).GiveUp(null);
        // Three steps in a fixed order: smoke and no victory, no smoke and still no victory, then
        // victory. A win that came with the last guest's end would fail at the first check.
        game.RunUntil(IsSmokeThere);
        Assert.False(BattleProxy.Instance.IsWin);
        game.RunUntil(() => !IsSmokeThere());
        Assert.False(BattleProxy.Instance.IsWin);
        game.RunUntil(() => BattleProxy.Instance.IsWin);
        game.Run("Battle.End()");

        // Inactive particles are left out, so effects that are kept but switched off do not count
        // as smoke.
        static bool IsSmokeThere() => SceneRoot.Instance.GetRoot(RootTag.Entity).GetAllInChildren<ParticleSystem>(inactive: false)
            .Any(particles => particles.Owner.Parent!.Name.Contains("goneKing"));
    }

    /// <summary>With the ring open, in a pause: neither is there the next time.</summary>
    [Fact]
    public void ANightThatWasLeftLeavesNothingToTheNext()
    {
        var before = game.Log.Count;
        // Without a screen the empty table stands in, so the answer is false and not a script
        // error.
        game.Run("function NightIsOn() return (Screens.BattlePVE or {}).hasBegun == true end");
        bool IsOn() => Host.Scripts!.Function("NightIsOn")!.Call<bool>();
        void Leave()
        {
            // Leaves in the least tidy state, paused and with whatever is open, then gives the
            // game 30 frames to clear up.
            game.Run("Screens.BattlePVE:SetPause(true)");
            game.Run("Brenk.UtilLua.CloseFacade('BattlePVE')");
            game.RunUntil(() => !IsOn());
            game.Step(30);
        }

        for (var night = 0; night < 2; night++)
        {
            game.Run("Brenk.UtilLua.OpenFacade('BattlePVE', false, 1)");
            game.RunUntil(IsOn);
            game.Step(10);
            // The first night expects no pause and no automatic fight, the second no pause but the
            // automatic fight chosen in the first. The button is clicked only once, as a second
            // click could switch it off again.
            Assert.Equal((false, night == 1), (BattleProxy.Instance.IsPause, BattleProxy.Instance.IsAutoFight));     // what was chosen stays chosen
            Assert.Null(Scenes.Find("btn_leave"));

            if (night == 0)
                game.Click("btn_auto");
            game.Run("Screens.BattlePVE:OpenRing(5)");
            game.Step();
            Assert.NotNull(Scenes.Find("btn_leave"));
            Leave();
        }

        // Who leaves while the jar is bursting has no use for a result.
        game.Run("Brenk.UtilLua.OpenFacade('BattlePVE', false, 1)");
        game.RunUntil(IsOn);
        game.Step(10);
        // Without lives the battle stops, but the result has not been shown yet. The screen is
        // closed in between, and 600 frames later there must still be none.
        game.Run("Brenk.UtilLua.GetBattleController():SetEndPointHp(1, 0)");
        game.RunUntil(() => !BattleController.Instance.IsBattleRunning);
        Leave();
        game.Step(600);
        Assert.Null(Scenes.Find("btn_first"));
        Assert.DoesNotContain(game.Log.Skip(before), line => line.Level == LogLevel.Error);
    }

    /// <summary>Also when one guest takes several lives at once.</summary>
    [Theory]
    [InlineData(1, "1204")]
    [InlineData(4, "1202")]
    public void AStoreThatIsNearlyEmptyIsHeard(int left, string sound)
    {
        game.OpenNight(1);
        game.Step(30);
        // The lives are set straight to the number, without passing those between. Whichever sound
        // of the 120 group comes first within 60 frames ends the wait; the check below then asks
        // for the right one: 1204 at one life, 1202 at four.
        game.Run($"Brenk.UtilLua.GetBattleController():SetEndPointHp(1, {left})");
        game.RunUntil(() => RunningGame.Heard.Any(name => name.StartsWith("120")), 60);
        Assert.Contains(RunningGame.Heard, name => name.StartsWith(sound));     // or one of its variants
    }
}
