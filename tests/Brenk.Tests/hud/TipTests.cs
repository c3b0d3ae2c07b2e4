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

    [Fact]
    public void ScriptsSayThingsToo()
    {
        game.Run("""
            local U = Brenk.UtilLua
            U.ShowTip('a tip')
            U.ShowRewardTip('seven coins', 'coin', true, true)
            U.GenBubbleWithGO('hello', 0.5, '', 1, 0, 0, 0, 0, 120, Motor.SceneObject('speaker'), false)
            """);
        foreach (var words in new[] { "a tip", "seven coins", "hello" })
            game.RunUntil(() => IsShown(words));
        game.RunUntil(() => !IsShown("hello"));
        Scenes.Find("speaker")!.Destroy();
    }

    static bool IsShown(string words) =>
        Scenes.Find("UI_2D")!.GetAllInChildren<Label>(inactive: false).Any(label => label.Text == words);
}
