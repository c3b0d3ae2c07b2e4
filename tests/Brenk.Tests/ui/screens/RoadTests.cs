/*
 * Walks through the game's screens and checks that each arrives, works and goes again. Every test
 * starts on the title, which the constructor opens, and goes on by clicks, by Escape or by the Lua
 * function Go. Arrive and Click wait a number of frames after each step, because widgets are
 * looked up afresh and have to be at rest by then. Some tests change Lua tables, settings or load
 * times that the whole collection shares; they put these back themselves, often before their last
 * assertion so that a failure there leaves nothing changed.
 */
namespace Brenk.Tests;

/// <summary>The way through the game's own screens, by clicks alone.</summary>
[Collection(RunningGame.Collection)]
public sealed class RoadTests : IDisposable
{
    const int Moment = 30;      // frames in which everything comes to rest that a click began

    readonly RunningGame mGame;
    readonly int mLinesBefore;

    public RoadTests(RunningGame game)
    {
        mGame = game;
        // Taken before the title opens, so that errors from opening it count as well.
        mLinesBefore = game.Log.Count;
        Facade.Open("Main");
        Arrive("Main");
    }

    /// <summary>
    /// The setting goes back first, so that the screens are left in the usual way even if a test
    /// stopped halfway.
    /// </summary>
    public void Dispose()
    {
        GameSettings.IsMoveUIAndUnVisible = false;
        mGame.LeaveScreens();
    }

    /// <summary>
    /// Waits for the new panel only. Whether the old screen has gone is for the caller to check.
    /// </summary>
    void Arrive(string screen)
    {
        mGame.RunUntil(() => Scenes.Find($"{screen}Panel") != null);
        mGame.Step(2 * Moment);
    }

    void Click(string screen, string widget, eUIWidgetName kind = eUIWidgetName.btn_)
    {
        mGame.Click(LuaPanel.TryFindGO(screen, widget, kind)!);
        mGame.Step(Moment);
    }

    static string Text(string screen, string widget) => LuaPanel.TryFindGO(screen, widget, eUIWidgetName.txt_)!.Get<Label>()!.Text;

    /// <summary>
    /// Takes the words from the game's own table, so a reworded text does not break a test.
    /// </summary>
    static string Said(string key, string language) => LuaMgr.Instance.GetTable($"Texts.{key}")!.Get<string>(language)!;

    static bool IsShown(string screen, string widget, eUIWidgetName kind) => LuaPanel.TryFindGO(screen, widget, kind)!.ActiveInHierarchy;

    [Fact]
    public void LeadsThroughAllScreensAndBack()
    {
        // The game starts in Chinese, and one press on the language button turns it to English.
        Assert.Equal(Said("watch", "zh"), Text("Main", "txt_watch"));
        Click("Main", "btn_lang");
        Assert.Equal(Said("watch", "en"), Text("Main", "txt_watch"));
        Click("Main", "btn_lock");      // contests are sealed
        Assert.True(Facade.IsOpen("Main"));

        Click("Main", "btn_watch");
        Arrive("Maps");
        Assert.Equal(Said("whereTonight", "en"), Text("Maps", "txt_title"));
        Assert.False(Facade.IsOpen("Main"));
        var cards = LuaPanel.TryFindGO("Maps", "grid_map", eUIWidgetName.grid_)!.Children;
        Assert.Equal(LuaMgr.Instance.GetTable("Maps")!.Entries().Count, cards.Count);
        // The third map is still locked. Pressing its lock must leave the screen usable, as
        // closing it right after shows.
        mGame.Click(cards[2].Find("card/rect_lock/btn_lock")!);
        mGame.Step(Moment);
        Click("Maps", "btn_close");

        Arrive("Main");
        mGame.Run("Go('Gallery')");
        Arrive("Gallery");
        // Helpers and guests share one page, spirits have another. Coming back to the helpers last
        // shows that the shared page returns.
        foreach (var (tab, page) in (ReadOnlySpan<(string, string)>)[("guests", "units"), ("spirits", "teas"), ("helpers", "units")])
        {
            Click("Gallery", $"tog_{tab}", eUIWidgetName.tog_);
            Assert.True(IsShown("Gallery", $"rect_{page}", eUIWidgetName.rect_));
        }

        Click("Gallery", "btn_close");
        Arrive("Main");
        Assert.DoesNotContain(mGame.Log.Skip(mLinesBefore), line => line.Level == LogLevel.Error);
    }

    /// <summary>Those that are kept while they are hidden, far away or switched off, are let down again when they come back.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EachScreenComesBackAsItWas(bool isMoved)
    {
        string[] battles = ["Maps", "BattlePVE", "Lineup", "BattlePVP"];
        // These are the rows the game itself reads, so what is written to them takes effect at
        // once.
        var rows = Array.ConvertAll(battles, name => ConfigMgr.GetModuleConfig().GetCfgItems()[name]);
        GameSettings.IsMoveUIAndUnVisible = isMoved;
        Array.ForEach(rows, row => row.IsRelease = false);
        // Nothing is released yet, and each of the four is entered twice: the second time it is
        // the kept panel that has to come back.
        Go("Maps", "BattlePVE", "Maps", "BattlePVE", "Main", "Lineup", "BattlePVP", "Lineup", "BattlePVP", "Main");

        // As always: whoever leaves one lets go of it.
        Array.ForEach(rows, row => row.IsRelease = GameSettings.IsReleaseViewImmediately = true);
        GameSettings.IsMoveUIAndUnVisible = false;
        // Each kept panel is opened and left once more, now with release switched on. None of the
        // four may exist afterwards.
        Go([.. battles, "Main"]);
        Assert.DoesNotContain(battles, LuaPanel.TryFindPanel);
    }

    /// <summary>
    /// A kept panel can be found while it is hidden, so finding it proves little here. Its animator
    /// has to be in one of the two opening states, and the frame has to show it.
    /// </summary>
    void Go(params string[] road)
    {
        foreach (var screen in road)
        {
            mGame.Run($"Go('{screen}')");
            mGame.Step(Moment);
            mGame.RunUntil(() => Scenes.Find($"{screen}Panel")?.Get<Animator>()!.State is "open" or "rise");
            mGame.Step(Moment);
            Assert.True(mGame.Frame.Shows(Scenes.Find($"{screen}Panel")!));
        }
    }

    [Fact]
    public void ThePageOfTheLampOpensWithOneSoundAndSaysWhatSheDoes()
    {
        mGame.Run("Go('Gallery')");
        Arrive("Gallery");
        var before = Sound();
        var heads = LuaPanel.TryFindGO("Gallery", "rect_heads", eUIWidgetName.rect_)!.Children;
        mGame.Click(heads[4].Find("btn_head")!);
        mGame.Step(5 * 60);     // it passes three others
        // Playing a sound returns its number, and asking plays one, too. If the first question
        // gets 7, the page's own sound is 8 and the second question gets 9, hence plus 2. Another
        // sound from a head passed on the way would make it more.
        Assert.Equal(before + 2, Sound());

        var page = LuaPanel.TryFindGO("Gallery", "rect_units", eUIWidgetName.rect_)!;
        Assert.Contains(page.GetAllInChildren<Label>(inactive: false), label => label.Text == "25 / 35 / 50 %");

        // Each is numbered.
        static int Sound() => AudioMgr.Instance.PlayAudio(615);
    }

    [Theory]
    [InlineData(1001, "attack", "{ 34, 54 }")]
    [InlineData(1005, "normal", "{ 10051, 10052 }")]
    public void AHelperWithTwoLevelsHasHisPage(int helper, string field, string levels)
    {
        // The old value waits in a global while the helper has a list of two levels. Turn takes
        // the place in the list: 1005 % 1000 is 5.
        mGame.Run($"Before = Towers[{helper}].{field} Towers[{helper}].{field} = {levels} Go('Gallery')");
        Arrive("Gallery");
        mGame.Run($"Screens.Gallery:Turn({helper % 1000})");
        mGame.Step(5 * 60);
        // Restored before the assertion, so that later tests find the helper as it was.
        mGame.Run($"Towers[{helper}].{field} = Before");
        Assert.DoesNotContain(mGame.Log.Skip(mLinesBefore), line => line.Level == LogLevel.Error);
    }

    /// <summary>Both windows keep their settings in one file.</summary>
    [Fact]
    public void TheLoudspeakerSilencesItsOwnWindowAlsoWhenAnotherOneIsSilent()
    {
        // Plays the other window, which has stored that it is silent. A button that merely flipped
        // the stored value would turn the sound on here.
        mGame.Run("Brenk.UtilLua.GetCache():SaveInt('muted', 1)");
        Click("Main", "btn_sound");
        // Read first and asserted last, so that the sound is on again even if the test fails.
        var isSilent = AudioMgr.Instance.IsCloseSound;
        mGame.Run("SetMuted(false)");
        Assert.True(isSilent);
    }

    [Fact]
    public void WhoeverAPageIsAboutLivesOnIt()
    {
        mGame.Run("Go('Gallery')");
        Arrive("Gallery");
        var book = LuaPanel.TryFindGO("Gallery", "rect_units", eUIWidgetName.rect_)!;
        // Goes from helpers to guests and back, since both use the same page and a model of the
        // one kind could stay for the other.
        foreach (var (tab, ids) in (ReadOnlySpan<(string, int[])>)[("helpers", [1001, 1005, 1003]), ("guests", [2001, 2002, 2006]), ("helpers", [1001])])
        {
            Click("Gallery", $"tog_{tab}", eUIWidgetName.tog_);
            // Fetched after the tab was clicked, because the row of heads belongs to the chosen
            // tab.
            var heads = LuaPanel.TryFindGO("Gallery", "rect_heads", eUIWidgetName.rect_)!.Children;
            foreach (var id in ids)
            {
                // The ids count from 1 within their thousand, the heads from 0: 2006 is at index
                // 5.
                mGame.Click(heads[id % 1000 - 1].Find("btn_head")!);
                mGame.Step(4 * Moment);
                // Exactly one model may be active on the page; one left over from the head before
                // would be a second.
                var model = Assert.Single(book.GetAllInChildren<Animator>(inactive: false), animator => animator.Owner.Name.EndsWith("_fbx"));
                Assert.Equal(($"{id}_fbx", "stand"), (model.Owner.Name, model.State));
                Assert.Equal(book.Position.X, model.Owner.GetInParents<UIRect>()!.Owner.Position.X, 10f);      // on the page in sight
            }
        }
    }

    [Fact]
    public void ANewSpiritAndANewRivalHaveTheirPlaces()
    {
        // The new spirit borrows from 3001 whatever it does not set itself, and belongs to a camp
        // that gets its own row. One rate is text instead of a number, which the gallery has to
        // cope with. The rival's tray holds this one spirit and five empty places.
        mGame.Run("""
            Spirits[3007] = setmetatable({ id = 3007, name = 'seventh', camp = 5 }, { __index = Spirits[3001] })
            Restraints[5] = { damageRate = { 1.1, 1, '1.2', 0.9 } }
            Trays[4] = { name = 'fourth', spirits = { 3007, 0, 0, 0, 0, 0 }, factor = 1 }
            Contests.KeepFoe(4)
            Go('Lineup')
            """);
        Arrive("Lineup");
        Assert.Equal(7, LuaPanel.TryFindGO("Lineup", "rect_spirits", eUIWidgetName.rect_)!.Children.Count);
        Assert.Contains("fourth", Text("Lineup", "txt_theirs"));

        mGame.Run("Go('Gallery')");
        Arrive("Gallery");
        Click("Gallery", "tog_spirits", eUIWidgetName.tog_);
        // The wheel counts from 0, so 6 is the seventh spirit.
        mGame.Run("Screens.Gallery.wheel:SelecIndex(6); Screens.Gallery:ShowTea()");
        Assert.Equal("seventh", Text("Gallery", "txt_name"));
        Assert.Contains("克火 / 风茶", Text("Gallery", "txt_numbers"));
        Click("Gallery", "btn_tea");
        // The button leads on to another spirit, so the name has to change.
        mGame.RunUntil(() => Text("Gallery", "txt_name") != "seventh");
        // The rows are removed only when the gallery has finished drawing, and the assert makes
        // sure of that.
        mGame.Run("assert(not Screens.Gallery.isDrawing); Spirits[3007], Trays[4], Restraints[5] = nil, nil, nil");
    }

    [Fact]
    public void TheGameItselfOpensAndClosesAScreen()
    {
        mGame.Run("Starter.CSToLua(1, 'Maps')");
        Arrive("Maps");
        // The first number opens a screen and the second closes it. With the maps closed the title
        // has to return, or the player would face nothing.
        mGame.Run("Starter.CSToLua(2, 'Maps')");
        Arrive("Main");
        Assert.False(Facade.IsOpen("Maps"));
    }

    /// <summary>There is none of that name, or it finds nothing to show.</summary>
    [Theory]
    [InlineData("Nowhere")]
    [InlineData("Empty")]
    public void ClosesNothingWhenTheNextScreenDoesNotCome(string next)
    {
        // This screen closes itself as it enters. It is registered in both cases, but plays a part
        // only in the second.
        mGame.Scripts["Module/Empty/EmptyMediator"] = $"Module('Empty', '{TestScreen.Template}', {{ OnEnter = function() Brenk.UtilLua.CloseFacade('Empty') end }})";
        var row = new ModuleCfgItem { hierarchy = (int)CANVAS_TAG.ROOT_MAIN };
        row.AddDepend(TestScreen.Template);
        Facade.RegisterFacade(new FacadeItem(new LuaController(), new LuaMediator("Empty", row)) { Name = "Empty" });

        mGame.Run($"Go('{next}')");
        mGame.Step(3 * Moment);
        // The title must still be there and answer clicks after the next screen failed to come.
        Click("Main", "btn_watch");
        Arrive("Maps");
    }

    [Fact]
    public void ASecondPressLeavesTheNewScreenInSight()
    {
        // The second round asks for the screen that is open already. It must not slide itself out
        // of sight.
        for (var press = 0; press < 2; press++)
        {
            mGame.Run("Go('Lineup')");
            Arrive("Lineup");
        }

        // Within this range the player's side of the line-up has slid in fully.
        Assert.InRange(LuaPanel.TryFindGO("Lineup", "rect_mine", eUIWidgetName.rect_)!.Rect!.AnchoredPosition.X, -320, -310);
    }

    [Fact]
    public void EscapeGoesBackAndAsksOnTheTitleBeforeItEndsTheGame()
    {
        Click("Main", "btn_watch");
        Arrive("Maps");
        mGame.Escape();
        Arrive("Main");
        // The Escape that left the maps must not also raise the question on the title.
        Assert.False(IsShown("Main", "rect_quit", eUIWidgetName.rect_));

        mGame.Escape();
        Assert.True(IsShown("Main", "rect_quit", eUIWidgetName.rect_));
        Assert.False(Engine.IsQuitting);
        // With the question open, Back still has to return something true, since Lua's assert
        // fails on false and nil.
        mGame.Run("assert(Starter.Back())");
    }

    /// <summary>Its field may have to be downloaded, and then it comes late or never.</summary>
    [Theory]
    [InlineData("BattlePVE", "Maps", "1")]
    [InlineData("BattlePVP", "Lineup", "9")]
    public void EscapeLeavesABattleThatHasNotBegun(string battle, string home, string field)
    {
        // Ten frames for a load leave time to press Escape between the panel's arrival and the
        // field's.
        Assets.LoadFrames = 10;
        mGame.Run($"Go('{battle}')");
        mGame.RunUntil(() => Scenes.Find($"{battle}Panel") != null);
        mGame.Escape();
        mGame.RunUntil(() => Scenes.Find($"{home}Panel") != null);
        Assets.LoadFrames = 1;
        // Time enough for a field that comes late. It must not stay in its scene once the battle
        // has been left.
        mGame.Step(2 * Moment);
        Assert.Equal((false, true, 0), (Facade.IsOpen(battle), Facade.IsOpen(home), Scenes.Objects(field).Count));
    }

    /// <summary>Whoever has only a mouse would wait for it for ever.</summary>
    [Fact]
    public void ABattleWhoseFieldHasToBeDownloadedLeadsBackAndSaysWhy()
    {
        mGame.OpenNight(1);
        var assets = AssetMgr.Instance;
        // All three are shared by the whole game and are put back below, before anything is
        // asserted.
        var (storage, isDelete, download) = (Settings.StorageType, assets.ActionIsDelete, assets.ActionDownload);
        // Every file counts as missing and the download does nothing, so the field of map 2 will
        // not arrive.
        assets.ActionIsDelete = _ => true;
        assets.ActionDownload = (_, _, _, _) => { };
        mGame.Run("Screens.BattlePVE:Leave('BattlePVE', 2)");
        Settings.StorageType = ResourceStorageType.PersistentDataPath_StreamingAsset;
        // The old settings may return only once the download is under way; earlier, the field
        // would simply be loaded.
        mGame.RunUntil(() => assets.IsDownloading("Scene/2.motor"));
        (Settings.StorageType, assets.ActionIsDelete, assets.ActionDownload) = (storage, isDelete, download);

        Arrive("Maps");
        Assert.False(Facade.IsOpen("BattlePVE"));
        Assert.Contains(Scenes.Find("RewardTipMgr")!.GetAllInChildren<InlineText>(inactive: false), tip => tip.text == Said("onItsWay", "zh"));
    }

    /// <summary>
    /// In Lua a nil differs from the empty string, so each language is tested for both. A failed
    /// assert names the key of the text or the id of the row. Names of maps, helpers and guests
    /// have to be keys of Texts.
    /// </summary>
    [Fact]
    public void EveryTextIsThereInBothLanguages() => mGame.Run("""
        for key, text in pairs(Texts) do assert(text.zh ~= '' and text.en ~= '' and text.zh and text.en, key) end
        for _, rows in ipairs { Maps, Towers, Enemies } do
          for id, row in pairs(rows) do assert(Texts[row.name], id) end
        end
        """);

    /// <summary>
    /// No text has German. English comes first, then whatever language there is, with its numbers
    /// filled in. Without arguments a text is not formatted, or the percent sign in "100% washed"
    /// would break it. An unknown key is said as it stands, and nil becomes "nil". Language and
    /// texts are restored before the assert.
    /// </summary>
    [Fact]
    public void WhatATextLacksIsSaidInAnotherLanguage() => mGame.Run("""
        Texts.foreign, Texts.half, Texts.odd = { fr = 'oui %d' }, { zh = '半' }, { en = '100% washed' }
        SetLanguage('de')
        local said = table.concat({ Say('yard'), Say('foreign', 3), Say('half'), Say('odd'), Say('nobody', 3), Say(nil) }, ', ')
        SetLanguage('zh')
        Texts.foreign, Texts.half, Texts.odd = nil, nil, nil
        assert(said == Texts.yard.en .. ', oui 3, 半, 100% washed, nobody, nil', said)
        """);

    /// <summary>
    /// Won takes the map, stars, lives and seconds. The second night is quicker but has fewer stars
    /// and lives, so the first one stays the best. The test relies on nothing being saved for map 1
    /// at the start, and removes its own entry at the end.
    /// </summary>
    [Fact]
    public void TheBestNightOpensTheNextMap() => mGame.Run("""
        assert(Progress.NextMap() == 1 and not Progress.IsOpen(2))
        Progress.Won(1, 2, 5, 200)
        Progress.Won(1, 1, 3, 100)
        assert(Progress.NextMap() == 2)
        local stars, lives, seconds = Progress.Best(1)
        assert(stars == 2 and lives == 5 and seconds == 200)
        Brenk.UtilLua.GetCache():RemoveKey('map1')
        """);
}
