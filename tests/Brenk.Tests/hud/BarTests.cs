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
            var bar = HpMgr.Instance.GetHpBarByType(eHpBarType.Normal, boss, 100, 250, eHpType.Boss, false)!;
            game.RunUntil(() => Colour(bar) == "fb_boss_blood_3");
            bar.CurBlood = 220;
            Assert.Equal("fb_boss_blood_3", Colour(bar));
            bar.CurBlood = 150;
            game.RunUntil(() => Colour(bar) == "fb_boss_blood_2");
            bar.CurBlood = 50;
            game.RunUntil(() => Colour(bar) == "fb_boss_blood_1");
            HpMgr.CloseHp(bar);
        }

        boss.Destroy();
    }

    static string? Colour(HpBars bar) => bar.Owner.GetInChildren<Slider>(inactive: true)?.Owner.Find("Fill Area/Fill")?.Get<ImageEx>()?.Sprite?.Name;
}
