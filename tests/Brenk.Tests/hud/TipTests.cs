namespace Brenk.Tests;

/// <summary>Short words over the field.</summary>
[Collection(RunningGame.Collection)]
public class TipTests(RunningGame game)
{
    [Fact]
    public void AFourthOneTakesThePlaceOfTheFirst()
    {
        var (tips, place) = (BattleTipMgr.Instance, new SceneObject("place"));
        tips.Init();
        game.RunUntil(() => Say("1"));        // as soon as they are loaded
        foreach (var word in new[] { "2", "3", "4" })
            Say(word);
        Assert.Equal("2 3 4", Shown());

        game.RunUntil(() => Shown() == "");
        tips.Clear();
        place.Destroy();

        bool Say(string word)
        {
            tips.Show(place, word, BattleTipMgr.TextType.Normal);
            return Shown() != "";
        }

        static string Shown() => string.Join(' ', (Scenes.Find("battleTinpMgr")?.GetAllInChildren<Label>(inactive: false) ?? []).Select(label => label.Text).Order());
    }
}
