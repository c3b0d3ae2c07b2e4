/*
 * Shows tips, rewards and speech bubbles by way of the managers, the battle controller and the
 * scripts, then searches the scene for labels with the words. Showing mostly takes some frames, so
 * the tests step the game until IsShown or a similar search agrees, and some wait in the same way
 * for the words to go. Rows, bubbles and entities are used again, and several tests check that
 * nothing of the former use is left. Tests that need speakers open a NightWatch, whose disposal
 * ends the battle.
 */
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
        game.RunUntil(() => tips.IsLoaded);
        Assert.Equal(GameSettings.BattleTipPreResCount, Scenes.Find("battleTinpMgr")!.Children.Count);
        // The condition itself speaks and is asked again until a label appears. The later words
        // need no waiting, as Show puts them up within the call.
        game.RunUntil(() => Say("1"));        // as soon as they are loaded
        foreach (var word in new[] { "2", "3", "4" })
            Say(word);
        // Three rows hold the newest three words. Shown sorts them, so it doesn't matter which row
        // was used again.
        Assert.Equal("2 3 4", Shown());

        // The rows must end by themselves before the manager is cleared.
        game.RunUntil(() => Shown() == "");
        tips.Clear();
        place.Destroy();

        bool Say(string word)
        {
            tips.Show(place, word, BattleTipMgr.TextType.Normal, isRichText: false);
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
        // The script made this object, so nothing else removes it.
        Scenes.Find("speaker")!.Destroy();
    }

    /// <summary>
    /// Words may stand in either of two kinds of label, which have no property in common here, so
    /// both are searched.
    /// </summary>
    static bool IsShown(string words) =>
        Scenes.Find("UI_2D")!.GetAllInChildren<Label>(inactive: false).Any(label => label.Text == words) ||
        Scenes.Find("UI_2D")!.GetAllInChildren<InlineText>(inactive: false).Any(label => label.text == words);

    [Fact]
    public void EverybodySpeaksForHimself()
    {
        using var night = new NightWatch(game);
        var (first, second) = (night.Guest(), night.Guest());
        Say(first, "one", 0.1f);
        game.RunUntil(() => IsShown("one"));
        // The first bubble must be over, so that the second speaker can be given the same one.
        game.RunUntil(() => !IsShown("one"));

        // The bubble of the first serves the second now.
        Say(second, "two", 5);
        game.RunUntil(() => IsShown("two"));
        // Ending the words of the first must not end the bubble he once had, which now says "two".
        Stage.Current.Bubble(first.ID, null);
        Say(first, "three", 5);
        game.RunUntil(() => IsShown("three"));
        Assert.True(IsShown("two"));

        // These two have no speaker and differ in their words alone, so neither may replace the
        // other.
        foreach (var words in new[] { "here", "there" })
            BattleController.Instance.GenBubbleInPos(words, 5, "", 1, 0, 0, 0, 0, 100, 0, 0, 0);
        game.RunUntil(() => IsShown("here") && IsShown("there"), 60);
    }

    /// <summary>Entities are used again, but the words are still those of the one who said them.</summary>
    [Fact]
    public void LastWordsStayWhereTheyWereSaid()
    {
        using var night = new NightWatch(game);
        var speaker = night.Guest();
        BattleController.Instance.GenBubble("farewell", 10, false, speaker.ID, "", 1, 0, 0, 0, 0, 100, "");
        game.RunUntil(() => IsShown("farewell"));
        game.Step(60);
        BattleController.Instance.DeleteEnity(speaker);
        game.Step(2);
        var place = Bubble().Position;
        // Deleted entities are handed out again. Making many until the speaker is among them
        // ensures that the bubble's old owner really has a new life; otherwise the check below
        // would prove nothing.
        Assert.Contains(speaker, Enumerable.Range(0, 10_000).Select(_ => BattleFactory.Create<AttributeEnemy>()));
        // The entity now looks ready again, so a bubble that still followed it would move within
        // the next frames.
        speaker.IsFinishRender = true;
        game.Step(5);
        Assert.Equal(place, Bubble().Position);

        static SceneObject Bubble() => Scenes.Find("UI_2D")!.GetAllInChildren<Label>(inactive: false).Single(label => label.Text == "farewell").Owner;
    }

    /// <summary>Guests do not: they walk on.</summary>
    [Fact]
    public void AHelperAtTheEdgeOfTheWindowSpeaksIntoIt()
    {
        using var night = new NightWatch(game);
        var (helper, guest) = (night.Tower(NightWatch.Pot, stand: 8), night.Guest());
        // Both stand at the same point, so the difference in the result comes from the kind of
        // speaker and not from the place.
        guest.SetPosition(helper.PosCurrent.X, 0, helper.PosCurrent.Z);
        Say(helper, "closed", 5);
        Say(guest, "a pity", 5);
        game.RunUntil(() => IsShown("closed") && IsShown("a pity"));
        game.Step(2);
        Assert.Equal((true, false), (IsWhole("closed"), IsWhole("a pity")));

        static bool IsWhole(string words)
        {
            var text = Scenes.Find("UI_2D")!.GetAllInChildren<Label>(inactive: false).Single(label => label.Text == words).Owner;
            var (letters, body) = (new Vector3[4], new Vector3[4]);
            text.Rect!.Corners(letters);
            // The bubble's body is two levels above its words.
            text.Parent!.Parent!.Rect!.Corners(body);
            Assert.True(letters[0].X < letters[2].X);       // they can be read
            // It is the right edge of the window that counts: no corner may lie beyond its width.
            return body.All(corner => UICamera.Instance.WorldToScreenPoint(corner).X <= Screen.Width);
        }
    }

    static void Say(AttributeEntity speaker, string words, float seconds) =>
        BattleController.Instance.GenBubble(words, seconds, true, speaker.ID, "", 1, 0, 0, 0, 0, 100, "");

    [Fact]
    public void ARowThatWasTakenBackIsWholeTheNextTime()
    {
        // A reward left by another test has the same name and would be found instead of this one.
        game.RunUntil(() => Scenes.Find("prefab_reward_tip") == null, 600);
        RewardTipMgr.Instance.Show("old");
        game.RunUntil(() => Scenes.Find("prefab_reward_tip") != null);
        game.Step(30);
        // The row is taken back after 30 frames, in the middle of its showing. Whatever alpha it
        // had then must not be left for "new".
        UIPoolableFactory.Clear();
        RewardTipMgr.Instance.Show("new");
        game.RunUntil(() => Scenes.Find("prefab_reward_tip") != null);
        game.Step(60);
        Assert.Equal(1, Scenes.Find("prefab_reward_tip")!.Get<CanvasGroup>()!.Alpha);
        game.RunUntil(() => Scenes.Find("prefab_reward_tip") == null, 600);
    }

    /// <summary>Those of the tables in the player's language.</summary>
    [Fact]
    public void SomebodyWhoStandsStillSaysAllHisWords()
    {
        using var night = new NightWatch(game);
        var pot = night.Tower(NightWatch.Pot);
        game.Run("SetLanguage('en')");
        pot.IsModify = true;
        pot.GetBuffTipList().AddRange([new BuffTextData("免疫", default), new BuffTextData("faster", default)]);
        // The tower doesn't move, and still the list has to be emptied.
        game.RunUntil(() => pot.GetBuffTipList().Count == 0, 60);
        // The first text goes in as the Chinese word of the tables and has to come out in English.
        game.RunUntil(() => Scenes.Find("UI_3D")!.GetAllInChildren<Label>(inactive: false).Any(label => label.Text == "Immune"), 60);
        game.Run("SetLanguage('zh')");
    }
}
