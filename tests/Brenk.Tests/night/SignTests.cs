/*
 * Looks at labels, bubbles, lessons and pauses during a night on the first map. Begin opens it and
 * adds a script function through which Says reads what the guide is telling, null if nothing.
 * Tests change coins, speed, map or stored values by script and then watch the scene. The focus,
 * the stored guide and the screens outlast a test, so Dispose puts them back.
 */
namespace Brenk.Tests;

/// <summary>What a night shows over its field, and when it waits for its player.</summary>
[Collection(RunningGame.Collection)]
public sealed class SignTests(RunningGame game) : IDisposable
{
    static BattleProxy Proxy => BattleProxy.Instance;

    public void Dispose()
    {
        game.HasFocus = true;
        game.Run("Brenk.UtilLua.GetCache():RemoveKey('guide')");
        game.LeaveScreens();
    }

    [Fact]
    public void CoinsOfThoseWhoFallTogetherAddUp()
    {
        Begin();
        game.RunUntil(() => Proxy.Datas.Attacks is { Count: 3 } guests && guests.GetIndex(2).IsFinishRender);
        Fall(1);
        Fall(2);
        // Each is worth 7. The second falls two frames after the first and raises the same label
        // to 14; the third comes 15 frames later and gets a label of its own.
        Assert.Equal(["+14"], Gains());
        game.Step(15);
        Fall(3);
        Assert.Equal(["+14", "+7"], Gains());
        game.RunUntil(() => Gains() is [], 60);

        void Fall(int guest)
        {
            // Scripts count guests from 1, so guest 3 is the one at index 2 above.
            game.Run($"Screens.BattlePVE:ShowGain(Battle.guests[{guest}])");
            game.Step(2);
        }

        static List<string> Gains() => [.. Scenes.Find("rect_stands")!.Children.Where(child => child.Name.Contains("gain")).Select(gain => gain.Find("txt_gain")!.Get<SpriteLabel>()!.Text)];
    }

    /// <summary>However fast the night is.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AHelperLandsBeforeHeThrows(int speed)
    {
        Begin();
        game.RunUntil(() => Proxy.Datas.Attacks is { Count: > 0 } guests && guests.GetIndex(0).PosCurrent.X > -9);
        game.Run($"Screens.BattlePVE:SetSpeed({speed}) Battle.Sell(2) Battle.Build(1001, 1)");
        var pot = Proxy.Datas.Towers.GetIndex(Proxy.Datas.Towers.Count - 1);
        // Waits for the first bullet that belongs to the new helper and not to another tower. At
        // that moment his view must be at the height of his entity, which means that he has
        // landed.
        game.RunUntil(() => Enumerable.Range(0, Proxy.Datas.Effects.Count).Any(i => Proxy.Datas.Effects.GetIndex(i) is AttributeBullet { SourceSkill.OwnerTower: { } thrower } && thrower == pot), 120);
        Assert.Equal(pot.PosCurrent.Y, PveStage.Views.GetEntityBy(pot.ID)!.Owner.Position.Y, 0.01f);
    }

    /// <summary>Whatever was stored, and wherever its player looks meanwhile.</summary>
    [Fact]
    public void ANightBeginsWithItsPlayerAtASpeedThatThereIs()
    {
        // The stored 300 is no speed of the game and has to come out as 3. The focus is taken away
        // before the night opens, so it must begin in a pause.
        game.Run("Brenk.UtilLua.GetCache():SaveInt('speed', 300)");
        game.HasFocus = false;
        Begin();
        Assert.Equal((3, true), (BattleModel.Instance.BattleSpeed, Proxy.IsPause));
        game.HasFocus = true;
        game.Click("btn_on");
        Assert.False(Proxy.IsPause);
    }

    /// <summary>Nor does anybody begin who has felled somebody a moment ago.</summary>
    [Theory]
    [InlineData("SetPause(true)")]
    [InlineData("OpenRing(2)")]
    public void NobodyTalksWhereThePlayerChooses(string choice)
    {
        Begin();
        game.Run("Brenk.UtilLua.GetBattleController():GenBubble('!', 9, true, Battle.towers[2].entity.ID, '', 1, 0, 0, 0, 0, 140, nil)");
        game.RunUntil(() => Scenes.Find("Bubble") != null, 30);
        game.Run($"Screens.BattlePVE:{choice}");
        // Two things are asked for: the bubble that is there vanishes by the next frame, and the
        // one requested now, during the choice, does not appear in any of the 60 frames.
        BattleController.Instance.GenTowerKillBubble(Proxy.Datas.Towers.GetIndex(0).ID);
        for (var frame = 0; frame < 60; frame++)
        {
            game.Step();
            Assert.Null(Scenes.Find("Bubble"));
        }
    }

    /// <summary>Who makes a game of his own may do without them.</summary>
    [Theory]
    [InlineData("towers", "{ 1001, 1003 }", null)]
    [InlineData("stands", "{ Maps[1].stands[1], Maps[1].stands[2] }", null)]
    [InlineData("coins", "200", "guideStand")]
    public void ALessonWithoutItsHelperOrStandIsLeftOut(string field, string value, string? lesson)
    {
        // One field is replaced and the rest still comes from the old map. The script works out
        // the new table before it assigns it, so Maps[1] in the value still means the old one. The
        // case with 200 coins is the counterpart that does get its lesson.
        game.Run($"MapBefore = Maps[1] Maps[1] = setmetatable({{ {field} = {value} }}, {{ __index = MapBefore }})");
        try
        {
            Begin();
            game.Step(120);
            Assert.Equal(lesson, Says());
        }
        finally
        {
            game.Run("Maps[1] = MapBefore");
        }
    }

    [Fact]
    public void NobodyIsToldToSpendWhatTheWhiskCosts()
    {
        game.Run("Brenk.UtilLua.GetCache():SaveStr('guide', ' build trick ')");
        Begin();
        game.Run("Battle.coins = 900 Screens.BattlePVE:SetSpeed(3)");
        // Up to frame 2280. The lives are filled up every 20 frames, so that the night is not lost
        // while nobody defends it well.
        while (Proxy.Datas.FrameCount < 76 * 30)
        {
            game.Run("Brenk.UtilLua.GetBattleController():SetEndPointHp(1, 10)");
            game.Step(20);
        }

        Assert.Null(Says());
        game.Run("Battle.Build(1003, 1)");
        // The same coins bring the lesson only once 1003 has been built.
        game.RunUntil(() => Says() == "guideTag", 60);

        // Nor to make somebody better who has gone, once no beetles are near.
        game.Run("for stand in pairs(Battle.towers) do Battle.Sell(stand) end Battle.guests = {}");
        game.Step(2);
        Assert.Null(Says());
    }

    void Begin()
    {
        // Defined before the night opens, so that Says can ask at any time afterwards.
        game.Run("function GuideSays() return Guide.Says() end");
        game.OpenNight(1);
        game.Step(30);
    }

    static string? Says() => Host.Scripts!.Function("GuideSays")!.Call<string?>();
}
