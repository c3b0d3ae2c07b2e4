/*
 * Sets a tower's energy and reads what the scene makes of it: the button above it with its two
 * fillings, icon and light, and the glow in which a ready tower stands. The button is checked at
 * fixed energies during a pause, the glow through a whole life of pressing, cancelling, upgrading,
 * selling and clearing. Both follow the tower some frames later, so the game is stepped before
 * each look.
 */
namespace Brenk.Tests;

/// <summary>What hangs over a tower and shows how near its tricks are.</summary>
[Collection(RunningGame.Collection)]
public sealed class TrickButtonTests(RunningGame game) : IDisposable
{
    readonly NightWatch mNight = new(game);

    public void Dispose() => mNight.Dispose();

    /// <summary>
    /// The first trick needs 30. So 15 fills half of the first ring, and 45 fills it and leaves 15
    /// of the next 30, half of the second. The icon changes at 60, when both are full.
    /// </summary>
    [Theory]
    [InlineData(15, 0.5f, 0, "10019", "")]
    [InlineData(30, 1, 0, "10019", "rect_effectReady")]
    [InlineData(45, 1, 0.5f, "10019", "rect_effectReady")]
    [InlineData(60, 1, 1, "10029", "rect_secondFx")]
    public void ItFillsWithTheEnergyForTheFirstTrickAndThenForTheSecond(int energy, float first, float second, string icon, string light)
    {
        // A second tower with a button of its own, so the search below has to go by the owner.
        mNight.Tower(NightWatch.Stove, 5);
        var pot = mNight.Tower(NightWatch.Pot);
        BattleController.Instance.AddActiveSkillByTower(pot, 10029, 0, 0, 0, 1, 0.6f);
        pot.FirstActiveSkill!.NeedEnergy = 30;
        // The pause comes before the energy is set, so that the exact fractions still hold after
        // three frames.
        NightWatch.Proxy.IsPause = true;
        pot.CurEnergy = energy;
        game.Step(3);

        var button = ViewMgr.Instance.Canvas3D.Owner.Children.Select(item => item.Get<ActiveSkillInfo>())
            .Single(item => item is { IsActive: true } && item.Data.OwnerId == pot.ID)!.Owner.Find(nameof(ActiveSkillInfo))!;
        Assert.True(button.Active);
        Assert.Equal(pot.PosCurrent.X, button.Position.X, 0.01f);
        Assert.Equal(first, button.Find("rect_cd/img_cd")!.Get<Image>()!.FillAmount);
        Assert.Equal(second, button.Find("rect_cd/img_cd2")!.Get<Image>()!.FillAmount);
        Assert.Equal(icon, button.Find("rect_Icon/rect_icon/icon")!.Get<ImageEx>()!.spriteName);
        // The names of the lights that are on are joined, so two at once would give both names and
        // match no case.
        Assert.Equal(light, string.Concat(new[] { "rect_effectReady", "rect_secondFx" }.Where(name => button.Find(name)!.Active)));
    }

    [Fact]
    public void AReadyHelperStandsInALightUntilHeAimsOrGoes()
    {
        static bool IsLit() => Scenes.Find("800021") != null;

        var pot = mNight.Tower(NightWatch.Pot);
        game.RunUntil(IsLit);
        mNight.Press(pot.PosCurrent + Vector3.UnitY);
        game.RunUntil(() => !IsLit());
        CastRangeMgr.Instance.OnClickCancelRect();
        game.RunUntil(IsLit);

        // Whoever takes over his stand has a light of his own, and only that.
        game.Run("Battle.coins = 999 Battle.Upgrade(1)");
        game.Step(60);
        Assert.True(IsLit());
        var renewed = NightWatch.Proxy.Datas.Towers.GetIndex(0);
        // If the light of the old tower were still there, emptying the new one would not make it
        // dark.
        renewed.CurEnergy = 0;
        game.RunUntil(() => !IsLit(), 60);
        renewed.CurEnergy = renewed.MaxEnergy;
        game.RunUntil(IsLit);

        game.Run("Battle.Sell(1)");
        game.RunUntil(() => !IsLit());

        // The night may end at any time.
        mNight.Tower(NightWatch.Pot);
        game.RunUntil(IsLit);
        // Cleared while the light is on, which must not outlast the battle.
        BattleController.Instance.Clear();
        game.Step(2);
        Assert.False(IsLit());
    }
}
