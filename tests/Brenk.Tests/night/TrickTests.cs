/*
 * Measures what a helper's trick takes from a guest and demands the same sum when he is upgraded
 * or sold while it runs. Cast plays a night of its own per call and returns the damage, so an
 * undisturbed cast can be compared with disturbed ones. The other test follows the lamp's buff on
 * a tower through two upgrades.
 */
namespace Brenk.Tests;

/// <summary>A trick is paid for with all of a helper's tea, so it is done once and whole, whatever becomes of him meanwhile.</summary>
[Collection(RunningGame.Collection)]
public sealed class TrickTests(RunningGame game)
{
    const int Stand = 5, Whole = 1_000_000;

    [Theory]
    [InlineData(1001)]
    [InlineData(1002)]
    [InlineData(1003)]
    [InlineData(1004)]
    public void WhoeverIsUpgradedOrSentHomeHasCastHis(int helper)
    {
        var usual = Cast(helper, 0);
        Assert.NotEqual(0, usual);
        // Twelve moments from frame 0 to 44, each disturbed in three ways; the frame stands in
        // both tuples so that a failure names it.
        for (var frame = 0; frame < 48; frame += 4)
        {
            Assert.Equal((frame, usual), (frame, Cast(helper, frame, "Upgrade")));
            Assert.Equal((frame, usual), (frame, Cast(helper, frame, "Sell")));
            Assert.Equal((frame, usual), (frame, Cast(helper, frame, "Upgrade", "Upgrade", "Sell")));
        }
    }

    [Fact]
    public void WhomTheLampHasHurriedStaysSoWhenHeIsUpgraded()
    {
        const int Lamp = 1005, Hurry = 359, Seconds = 6;

        using var night = new NightWatch(game);
        var (lamp, pot) = (night.Tower(Lamp, Stand), night.Tower(NightWatch.Pot, 2));
        lamp.FirstActiveSkill!.SetAttackTarget(pot);
        BattleController.Instance.CastActiveSkillWithFacePos(lamp, pot.PosCurrent);
        game.Step(30);
        game.Run("Battle.coins = 999 Battle.Upgrade(2) Battle.Upgrade(2)");

        // At 30 frames a second this check comes 150 frames after the cast and the next at 195, on
        // either side of the 180 that six seconds last.
        game.Step((Seconds - 2) * 30);
        Assert.True(IsHurried());
        game.Step(45);
        Assert.False(IsHurried());

        static bool IsHurried() => NightWatch.Proxy.Datas.Towers.GetIndex(1).buff!.HasBuffByConfigID(Hurry);
    }

    // What it takes from a guest near by.
    long Cast(int helper, int frame, params string[] then)
    {
        using var night = new NightWatch(game);
        var tower = night.Tower(helper, Stand);
        // Without ordinary skills only the trick is left to hurt the guest, so his loss is its
        // work.
        tower.Skills!.NormalSkillList!.Clear();
        var guest = night.Guest(2005);
        guest.InitHp(Whole);
        guest.SetMoveSpeed(0);
        guest.PosCurrent = tower.PosCurrent + new Vector3(4, 0, 1);
        game.Step(2);

        tower.TryCastActiveSkill();
        Assert.Equal(0, tower.CurEnergy);
        game.Step(frame);
        foreach (var change in then)
        {
            game.Run($"Battle.coins = 999 Battle.{change}({Stand})");
            if (change == "Upgrade")
            {
                // After an upgrade the tower is fetched from the list again and its ordinary
                // skills are cleared once more, or they would add to the sum.
                var renewed = NightWatch.Proxy.Datas.Towers.GetIndex(0);
                renewed.Skills!.NormalSkillList!.Clear();
                Assert.InRange(renewed.CurEnergy, 0, 10);       // he has no second one for it
            }
        }

        game.Step(90);
        return Whole - guest.Hp;
    }
}
