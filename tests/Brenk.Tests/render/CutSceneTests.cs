/*
 * Plays battle cut scenes in a running game and checks that, however a scene ends, fails or is
 * left, the battle runs on with its figures where the rules have them. Play places a tower, which
 * brings the scene on. A test then ends it by its dialogue callback, a click, Escape or a direct
 * call, and GoesOn or ComesOutOfTheDark looks at what is left. Controllers, proxy and script
 * globals are static and outlive a test, so whatever a test changes there has to be put back
 * before the next one.
 */
namespace Brenk.Tests;

/// <summary>The night stands still while a scene plays over it, and always goes on: same time, same speed, everybody in his place.</summary>
[Collection(RunningGame.Collection)]
public sealed class CutSceneTests : IDisposable
{
    const string King = "Battle/CutScene/king.tmpl";

    readonly RunningGame mGame;
    readonly NightWatch mNight;
    /// <summary>
    /// A bystander with no part in the scene. It shows whether those whom the scene moves aside
    /// come back to their places.
    /// </summary>
    readonly AttributeTower mOther;

    public CutSceneTests(RunningGame game)
    {
        (mGame, mNight) = (game, new NightWatch(game));
        // It has to be placed before a hero is: Play takes the hero from index 1 because this
        // tower holds index 0.
        mOther = mNight.Tower(NightWatch.Stove);
    }

    public void Dispose() => mNight.Dispose();

    static bool IsOn => CommonCutSceneController.Instance != null;
    static SceneObject ViewOf(AttributeTower tower) => PveStage.Views.SafeGetEntityBy(tower)!.Owner;

    /// <summary>The Pot comes through a scene.</summary>
    AttributeTower Play(string scene = King)
    {
        // The name has to be set before the placement, since the placement is what starts the
        // scene.
        NightWatch.Proxy.CutSceneResName = scene;
        mGame.Run("Battle.Place(1001, 3, 1, 4)");
        var hero = NightWatch.Proxy.Datas.Towers.GetIndex(1);
        // This waits for the hero's model, not for the scene. A test that needs the scene itself
        // waits for IsOn or for btn_Skip afterwards.
        mGame.RunUntil(() => hero.IsFinishRender);
        return hero;
    }

    /// <summary>
    /// The common end of these tests. It looks at the flags first, before a step could change them,
    /// then lets 30 steps pass and compares views with rule positions. The comparison is exact, so
    /// it suits only towers and end points that stand still.
    /// </summary>
    void GoesOn(AttributeTower hero)
    {
        Assert.Equal((false, false, false), (IsOn, NightWatch.Proxy.IsPause, hero.ShowingUp));
        Assert.Null(Scenes.Find("btn_Skip"));
        Assert.NotNull(Scenes.Find("UI_3D/3DUI"));
        var before = NightWatch.Proxy.Datas.FrameCount;
        mGame.Step(30);
        Assert.True(NightWatch.Proxy.Datas.FrameCount > before);
        foreach (var tower in (AttributeTower[])[hero, mOther])
            Assert.Equal(tower.PosCurrent, ViewOf(tower).Position);
        foreach (var end in NightWatch.Proxy.Datas.EndPointsMgr.EndPointList)
            Assert.Equal(end.PosCurrent, PveStage.Views.SafeGetEntityBy(end)!.Owner.Position);
    }

    [Fact]
    public void ItPlaysToItsEnd()
    {
        var hero = Play();
        // The hero's view is hung into the set of the scene, which its path tells. From then on
        // the battle has to stand still, so the frame count is read here and compared after the
        // end.
        mGame.RunUntil(() => ViewOf(hero).FullPath.Contains("set/hero"));
        mGame.Step();
        var frame = NightWatch.Proxy.Datas.FrameCount;
        // The bystander's view is away from its rule position now. Without this check, finding it
        // in place later would prove nothing.
        Assert.NotEqual(mOther.PosCurrent, ViewOf(mOther).Position);
        Assert.Null(Scenes.Find("UI_3D/3DUI"));

        // The condition answers the dialogue at each poll, because the scene waits for an answer
        // before it goes on.
        mGame.RunUntil(() =>
        {
            BattleController.Instance.CutScene1DramaCallBack();     // nobody reads here
            return !IsOn;
        });
        // Has to come before GoesOn, whose 30 steps move the count.
        Assert.Equal(frame, NightWatch.Proxy.Datas.FrameCount);
        GoesOn(hero);
    }

    [Theory]
    [InlineData(0)]         // in its first frame
    [InlineData(40)]
    public void AClickSkipsIt(int frames)
    {
        var hero = Play();
        mGame.RunUntil(() => Scenes.Find("btn_Skip") != null);
        mGame.Step(frames);
        // Kept in a variable because Instance is null once the scene has been skipped, and the
        // second skip below still needs the object.
        var scene = CommonCutSceneController.Instance!;
        // An angle that can be recognised afterwards: if the hero is later found at 270, it was
        // taken from the scene.
        scene.ShangTaiEuler = new Vector3(0, 270, 0);
        mGame.Click("btn_Skip");
        // A second skip on a scene that is already over has to change nothing.
        scene.ClickSkip();
        GoesOn(hero);

        // He stays as the scene has left him, also when he is improved.
        Assert.Equal(270, ViewOf(hero).Euler.Y, 0.1f);
        mGame.Run("Battle.coins = 999 Battle.Upgrade(3)");
        // Read again from the list, as the entity at index 1 need not be the same one after the
        // upgrade.
        hero = NightWatch.Proxy.Datas.Towers.GetIndex(1);
        mGame.RunUntil(() => hero.IsFinishRender);
        Assert.Equal(270, ViewOf(hero).Euler.Y, 0.1f);
    }

    /// <summary>On its map, where the screen shows what is said: a press goes on, and a skip in the middle of a dialogue leaves no pause behind.</summary>
    [Fact]
    public void TheKingIsAnsweredOrNot()
    {
        mGame.OpenNight(3);
        // With bossFrame at 0 the scene comes without playing up to it. The chain of "and" in Line
        // gives a text only while a scene has a line, and otherwise nil or false, so it can be
        // polled before the scene is there.
        mGame.Run("""
            Screens.BattlePVE.bossFrame = 0
            function Line() return Screens.BattlePVE.scene and Screens.BattlePVE.scene.line and Screens.BattlePVE.loader:GetTxt(Screens.BattlePVE.txt_said_hash) end
            """);
        mGame.RunUntil(() => Line() == "这树下的茶，都归我！");
        Assert.True(NightWatch.Proxy.IsPause);
        mGame.Click("btn_drama");
        mGame.RunUntil(() => Line() == "先问过我们。", 30);
        // The second line is still open here. That is the moment in which the pause of a dialogue
        // could be left behind, so the flags are read with no wait after the click.
        mGame.Click("btn_Skip");
        Assert.Equal((false, false), (IsOn, NightWatch.Proxy.IsPause));
        Assert.Null(Scenes.Find("btn_drama"));
        mGame.LeaveScreens();

        static string? Line() => Host.Scripts!.Function("Line")!.Call<string?>();
    }

    /// <summary>From the first ink on, by either way: the night goes on.</summary>
    [Theory]
    [InlineData("king", "btn_Skip")]
    [InlineData("king", "Escape")]
    [InlineData("dawn", "btn_Skip")]
    [InlineData("dawn", "Escape")]
    public void ItCanBeLeftInEachPicture(string scene, string way)
    {
        mGame.OpenNight(3);
        // PlayAgain empties playedScenes before it calls PlayScene, so that the same scene can be
        // played once per round.
        mGame.Run($$"""
            function PlayAgain()
              Brenk.UtilLua.GetBattleController():SetEndPointHp(1, 20)
              Screens.BattlePVE.playedScenes = {}
              Screens.BattlePVE:PlayScene('{{scene}}')
            end
            """);
        var stuck = new List<int>();
        // Each round plays the scene afresh and leaves it one picture later: round 0 before a
        // step, round 1 after one step, and so on. The loop ends with the first count at which
        // btn_drama has already gone by itself.
        for (var pictures = 0; IsSeenFor(pictures); pictures++)
        {
            // "Escape" is no object's name here, so those cases take the second branch. So does
            // btn_Skip in pictures where the button is not there yet.
            if (Scenes.Find(way) != null)
                mGame.Click(way);
            else
                mGame.Escape();
            if (Scenes.Find("btn_on") != null)
                mGame.Click("btn_on");      // it ended by itself just before, so this was a pause

            mGame.RunUntil(() => Scenes.Find("btn_drama") == null);
            if (!Moves())
            {
                // The picture is noted and the battle resumed, so that one bad picture does not
                // spoil the rounds after it. The final assert then names them all.
                stuck.Add(pictures);
                BattleController.Instance.ResumeBattle();
            }
        }

        Assert.Empty(stuck);
        mGame.LeaveScreens();

        bool IsSeenFor(int pictures)
        {
            Host.Scripts!.Function("PlayAgain")!.Call();
            for (var i = 0; i < pictures; i++)
            {
                mGame.Step();
                BattleController.Instance.CutScene1DramaCallBack();     // whoever reads it has done so at once
            }

            return Scenes.Find("btn_drama") != null;
        }
    }

    /// <summary>By a script that waits for nothing. The next one may begin at once.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OneThatEndsAtOnceTakesNobodyAlong(bool hasNext)
    {
        var hero = Play();
        mGame.RunUntil(() => IsOn);
        // Ends the scene that the placement brought, so that the next one is begun by hand from a
        // known state.
        CommonCutSceneController.SkipCutScene();
        var scene = GameMgr.Loader.Load(King)!;
        scene.Retain();                             // it comes within the call now

        // No step lies between beginning and skipping, so the scene has to be undone before a
        // frame has passed.
        CommonCutSceneController.InitCutScene1((EntityTower)PveStage.Views.SafeGetEntityBy(hero)!);
        CommonCutSceneController.SkipCutScene();
        if (hasNext)
        {
            // Begun in the same frame in which the first was skipped. Whatever that one leaves to
            // be done later would now meet its successor.
            CommonCutSceneController.PlayCutScene();
            mGame.Step(2);
            CommonCutSceneController.SkipCutScene();
        }

        mGame.Step();
        GoesOn(hero);
        scene.Release();
    }

    /// <summary>While the ink falls, behind it, and in the middle: Escape ends the scene, and the night comes out of the dark and goes on.</summary>
    [Theory]
    [InlineData("king", 1, 1)]
    [InlineData("king", 9, 3)]
    [InlineData("dawn", 10, 1)]
    [InlineData("dawn", 11, 1)]
    [InlineData("dawn", 40, 3)]
    public void EscapeSkipsItAtAnyMoment(string scene, int frames, int speed)
    {
        mGame.OpenNight(3);
        // The speed is set first, so that the scene begins in a night that already runs at it.
        mGame.Run($"Screens.BattlePVE:SetSpeed({speed}) Screens.BattlePVE:PlayScene('{scene}')");
        mGame.Step(frames);
        mGame.Escape();
        ComesOutOfTheDark();
        mGame.LeaveScreens();
    }

    /// <summary>The player sees his night again, and it moves.</summary>
    void ComesOutOfTheDark()
    {
        // The cover of the dialogue may take up to 300 to go, as the scene ends first. Ink and
        // light then have 60, so a picture that stays dark fails here.
        mGame.RunUntil(() => Scenes.Find("btn_drama") == null, 300);
        mGame.RunUntil(() => Scenes.Find("img_ink") == null && Scenes.Find("img_light") == null, 60);
        Assert.Equal((false, false), (IsOn, NightWatch.Proxy.IsPause));
        // "hanging" cannot be found while the dawn is on, so finding it shows that the things of
        // the night are back.
        Assert.NotNull(Scenes.Find("hanging"));
        Assert.True(Moves());
    }

    /// <summary>
    /// Tells whether the rules advance, not merely the pictures. It costs three steps, so a frame
    /// count read before it is out of date.
    /// </summary>
    bool Moves()
    {
        var frame = NightWatch.Proxy.Datas.FrameCount;
        mGame.Step(3);
        return NightWatch.Proxy.Datas.FrameCount > frame;
    }

    [Fact]
    public void ANightWhoseSceneIsMissingDoesNotStayDark()
    {
        mGame.OpenNight(3);
        // The replacement serves one call: it first puts the real PlayScene back and then asks for
        // 'nothing' in place of 'king'. Later scenes are therefore not touched.
        mGame.Run("""
            local play = Battle.PlayScene
            function Battle.PlayScene(_, stand) Battle.PlayScene = play play('nothing', stand) end
            Screens.BattlePVE:PlayScene('king')
            """);
        ComesOutOfTheDark();
        mGame.LeaveScreens();
    }

    [Fact]
    public void WhatNobodySaysIsLeftOut()
    {
        mGame.OpenNight(3);
        // With his entry gone, the king's opening line has no speaker. The first text to appear
        // has to be the answer, which is the second line when he is there. The entry is kept in
        // King and put back below.
        mGame.Run("King = Enemies[2006] Enemies[2006] = nil Screens.BattlePVE:PlayScene('king')");
        mGame.RunUntil(() => Scenes.Find("txt_said") != null, 300);
        Assert.Equal("先问过我们。", Scenes.Find("txt_said")!.Get<Label>()!.Text);
        mGame.Run("Enemies[2006] = King");
        mGame.LeaveScreens();
    }

    /// <summary>His smoke and the last words of the jar have their time also when the player pauses.</summary>
    [Fact]
    public void TheDawnWaitsForThePlayer()
    {
        mGame.OpenNight(3);
        // The fall is set to this very moment, and the pause begins with it. After 100 paused
        // steps the time since the fall still has to be about 0, so the pause does not count as
        // waiting.
        mGame.Run("Battle.kingFell = Brenk.UtilLua.GetTime() Screens.BattlePVE:SetPause(true)");
        mGame.Step(100);
        mGame.Run("Screens.BattlePVE:SetPause(false) function SinceHisFall() return Brenk.UtilLua.GetTime() - Battle.kingFell end");
        using var passed = LuaMgr.Instance.GetFunction("SinceHisFall")!;
        Assert.Equal(0, passed.Call<float>(), 0.2f);
        mGame.LeaveScreens();
    }

    /// <summary>A morning brings its own light, which goes with it, seen to its end or not.</summary>
    [Fact]
    public void AfterTheDawnTheNightHasItsLightBack()
    {
        mGame.OpenNight(3);
        var night = Ambient.Sky;
        mGame.Run("Screens.BattlePVE:PlayScene('dawn')");
        // Red above 1 is the sign that the light of the dawn has come. A skip before that would
        // leave nothing to take back.
        mGame.RunUntil(() => Ambient.Sky.R > 1);
        Assert.Null(Scenes.Find("hanging"));
        mGame.Click("btn_Skip");
        // Compared exactly and within 10, so a sky that merely comes near the old one is not
        // enough.
        mGame.RunUntil(() => Ambient.Sky == night, 10);
        Assert.NotNull(Scenes.Find("hanging"));
        mGame.LeaveScreens();
    }

    [Theory]
    [InlineData("Battle/CutScene/nothing.tmpl")]        // there is none
    [InlineData("Battle/Role/2001.tmpl")]               // is no scene
    public void WhatCannotPlayIsOver(string scene)
    {
        var hero = Play(scene);
        // Waits for the hero and not for IsOn, which may not become true at all with such a name.
        mGame.RunUntil(() => !hero.ShowingUp);
        GoesOn(hero);
    }

    [Fact]
    public void WithoutItsClipItIsOver()
    {
        var hero = Play();
        mGame.RunUntil(() => IsOn);
        // Taken away while the scene runs. The controller has two steps to find that it has
        // nothing to play and to end.
        CommonCutSceneController.Instance!.MainAnimator!.States = null;
        mGame.Step(2);
        GoesOn(hero);
    }

    /// <summary>What needs one does nothing.</summary>
    [Fact]
    public void ItNeedsNoHero()
    {
        NightWatch.Proxy.CutSceneResName = King;
        mGame.Run("Brenk.UtilLua.PlayCutScene()");
        mGame.RunUntil(() => IsOn);
        mGame.RunUntil(() =>
        {
            BattleController.Instance.CutScene1DramaCallBack();
            return !IsOn;
        });
        // Nobody was placed, so the bystander stands in for the hero and is simply checked twice.
        GoesOn(mOther);
    }

    [Fact]
    public void NothingOfTheNightLiesOverIt()
    {
        BattleController.Instance.GenBubble("closed", 60, false, mOther.ID, "", 1, 0, 0, 0, 0, 100, "");
        BattleController.Instance.FlyEffectByID(mOther.ID, "Battle/Pendant/coin.tmpl", Scenes.Find("UI_2D")!);
        // Both have to be seen first, or their absence during the scene would mean nothing.
        mGame.RunUntil(() => IsSaid() && HasCoin());
        Play();
        mGame.Step();
        Assert.Equal((true, false, false), (NightWatch.Proxy.IsPause, IsSaid(), HasCoin()));
        mGame.RunUntil(() => Scenes.Find("btn_Skip") != null);
        mGame.Click("btn_Skip");
        // The bubble is only hidden by the scene and comes back. The coin is not asked for again.
        mGame.RunUntil(IsSaid);

        // Looks at active labels only, so a bubble that exists but is switched off counts as not
        // said.
        static bool IsSaid() => Scenes.Find("UI_2D")!.GetAllInChildren<Label>(inactive: false).Any(label => label.Text == "closed");
        static bool HasCoin() => FlyEffect.Instance.Rect.Children.Count > 0;
    }

    [Fact]
    public void ItEndsWithItsNight()
    {
        Play();
        mGame.RunUntil(() => Scenes.Find("btn_Skip") != null);
        // The end of the battle takes the scene away but keeps its own pause. A scene asked for
        // afterwards must not begin, and the 30 steps give a late one time to show. Clear then
        // lifts the pause and lets go of the tower, which is static and would otherwise reach the
        // next battle.
        BattleController.Instance.EndBattle();
        Assert.Equal((false, true), (IsOn, NightWatch.Proxy.IsPause));
        CommonCutSceneController.PlayCutScene();
        mGame.Step(30);
        Assert.False(IsOn);
        BattleController.Instance.Clear();
        Assert.False(NightWatch.Proxy.IsPause);
        Assert.Null(CommonCutSceneController.mCutSceneTower);
    }
}
