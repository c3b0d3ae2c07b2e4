/*
 * Runs the example duel and checks its bars, notices, names of tricks, damage sums and aim marks.
 * The constructor starts the duel by script, turns automatic fighting off and waits for the bars
 * of both sides. Most tests pause the battle so that only their own calls change it, while the
 * display still moves on with each step. Dispose clears the contest and fails the test if an error
 * was logged since the constructor began.
 */
namespace Brenk.Tests;

/// <summary>What hangs over the generals of the contest, and what the player is told.</summary>
[Collection(RunningGame.Collection)]
public sealed class ContestHudTests : IDisposable
{
    readonly RunningGame mGame;
    /// <summary>
    /// Number of log lines before the duel starts. Dispose skips these, so errors of earlier tests
    /// are not counted here.
    /// </summary>
    readonly int mKnown;
    /// <summary>
    /// Field initialisers run before the constructor body, so this is the rate from before the
    /// duel, and Dispose can put it back.
    /// </summary>
    readonly int mFrameRate = ConstApp.FRAME_PER_SECOND;

    public ContestHudTests(RunningGame game)
    {
        (mGame, mKnown) = (game, game.Log.Count);
        Host.Scripts!.Call("Duel.Example");
        Battle.SetAutoFight(false);
        game.RunUntil(() => Scenes.Find("PVPHPBar") != null && Scenes.Find("PVPDefenderHPBar") != null);
    }

    static PVPController Battle => PVPController.Instance;
    static PVPEntity Mine => Battle.DatasInstance.AttackGenerals.GetIndex(0)!;
    static PVPEntity Rival => Battle.DatasInstance.DefenseGenerals.GetIndex(0)!;

    public void Dispose()
    {
        Battle.Clear();
        ConstApp.SetFps(mFrameRate);
        mGame.LeaveScreens();
        // Comes last, so that the clean-up is done even when it fails, and errors logged during
        // the clean-up count as well.
        Assert.DoesNotContain(mGame.Log.Skip(mKnown), line => line.Level == LogLevel.Error);
    }

    [Fact]
    public void ABarShowsWhatIsLeftAndWhatWasLost()
    {
        // A bar of its own, apart from those of the contest, tied to the general only by his ID.
        var bar = new SceneObject("holder").Add<UIRect>().Owner;
        var body = GameMgr.Loader.Load("Battle/UI/PVPHPBar.tmpl")!.Prefab!.Clone(bar);
        var shown = UtilLua.AddPVPHPBarCom(body);
        UtilLua.SetPVPHPBarComData(shown, Mine.ID);
        var (hp, lost) = (Find<Slider>(body, "sld_hp"), Find<Slider>(body, "sld_handle"));
        Mine.SetHp(Mine.MaxHp);
        mGame.Step();
        Battle.Pause();
        Mine.SetHp(Mine.MaxHp / 5);
        mGame.Step();
        Assert.Equal(0.2f, hp.Value, 0.01f);
        // Health falls from 1 to 0.2 and shows at once. The second slider starts near the lost 0.8
        // and shrinks, so after one step it is still between 0.7 and 0.8, and after 60 more it is
        // 0.
        Assert.InRange(lost.Value, 0.7f, 0.8f);
        mGame.Step(60);
        Assert.Equal((0, "PVPHPBarWeak"), (lost.Value, body.Get<Animator>()!.State));
        Battle.Resume();
        bar.Destroy();
    }

    /// <summary>
    /// Searches hidden parts too, and throws if none has that name.
    /// </summary>
    static T Find<T>(SceneObject o, string name) where T : Component => o.GetAllInChildren<T>(inactive: true).First(part => part.Name == name);

    /// <summary>The ring goes with whoever falls, even when his model is missing and has no feet to stand on.</summary>
    [Fact]
    public void ARingNeedsNoModel()
    {
        // The unusual x of 70 is how IsShown tells this ring from the other shadows under the same
        // root.
        var (node, root) = (new SceneObject("nobody") { Position = new Vector3(70, 0, 0) }, SceneRoot.Instance.GetRoot(RootTag.Shadow));
        var ring = new ModelShadow(Mine, node, new RenderCompBattlePoint(node), ConstString.ShadowPrefabBattle, 1, isOnGround: true);
        bool IsShown() => root.Children.Any(shadow => shadow.Active && shadow.Position.X == 70);
        mGame.RunUntil(IsShown, 60);
        ring.IsHidden = true;
        // No step in between: hiding has to work at once.
        Assert.False(IsShown());
        ring.Clear();
        node.Destroy();
    }

    /// <summary>Each side has its own bars. Nothing of a contest is left in what comes after it.</summary>
    [Fact]
    public void NoticesAndBarsGoWithTheContest()
    {
        var screen = PVPRenderCtrl.Instance;
        screen.AddKill(Mine, Rival);
        screen.ShowRedUIItem();
        screen.ShowRedUIItem();
        mGame.RunUntil(() => Scenes.Find("kill") != null && Scenes.Find("red") != null, 60);
        Assert.True(Scenes.Find("rect_KillR") is { Active: true });
        screen.AddKill(Rival, Mine);
        // Waits until no notice hangs, so that the one found after the next kill is not a leftover
        // of the first, which showed the other side.
        mGame.RunUntil(() => Scenes.Find("kill") == null, 200);

        screen.AddKill(Rival, Mine);
        mGame.RunUntil(() => Scenes.Find("kill") != null, 60);
        Assert.True(Scenes.Find("rect_KillL") is { Active: true });
        // Cleared while the last notice is still up. All four objects have to be gone without
        // another step.
        Battle.Clear();
        foreach (var name in new[] { "kill", "red", "PVPHPBar", "PVPDefenderHPBar" })
            Assert.Null(Scenes.Find(name));
    }

    [Fact]
    public void WhatAGeneralCastsIsSaidInThePlayersLanguage()
    {
        Battle.Pause();
        // Fixes the language, so that the label can be compared with a known word.
        mGame.Run("SetLanguage('en')");
        PVPRenderCtrl.Instance.CheckShowSkillCastInfo(Mine, Mine.SkillData!.GetSkillById(30012)!);
        mGame.RunUntil(() => Scenes.Find("SkillCastInfoAtk")?.GetInChildren<Label>(inactive: false) is { Text: "Shadows" }, 60);
        // The notice has to go by itself, even though the battle is paused.
        mGame.RunUntil(() => Scenes.Find("SkillCastInfoAtk") == null, 90);
        Battle.Resume();
    }

    /// <summary>Everybody else stands still and keeps silent then.</summary>
    [Fact]
    public void AnybodysTrickIsNamedWhileItIsShown()
    {
        mGame.RunUntil(() => PVPHalfPauseMgr.IsAnyHalfPausingNow() && Scenes.Find("SkillCastInfoDef")?.GetInChildren<CanvasGroup>(inactive: false) is { Alpha: 1 }, 1800);
    }

    /// <summary>Of a single hit the sum would only repeat the number. No body hides a digit of it.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void ATrickOfSeveralHitsHasASum(int hits, bool hasSum)
    {
        // A half pause or sum left from the fight would mix with the one made here, so both must
        // be over first.
        mGame.RunUntil(() => !PVPHalfPauseMgr.IsAnyHalfPausingNow() && Scenes.Find("DamagePVPTotal") == null, 300);
        Battle.Pause();
        PVPHalfPauseMgr.AddHalfPause(Mine, Mine.SkillData!.ActiveSkill);
        // Starts the sum from nothing, so two hits of -100 give "-200". After a single hit the
        // pattern does not match, whether or not there is an object.
        PVPRenderCtrl.Instance.ResetHalfPauseDamage();
        for (var i = 0; i < hits; i++)
            PVPRenderCtrl.Instance.AddHalfPauseDamage(Mine, -100);
        PVPRenderCtrl.Instance.CheckHalfPauseTotalDamage();
        DamageTextMgr.Instance.UpdateLogic();
        mGame.Step(3);
        var sum = Scenes.Find("DamagePVPTotal");
        Assert.Equal(hasSum, sum?.GetInChildren<Label>(inactive: false) is { Text: "-200" });
        foreach (var general in Battle.DatasInstance.AttackGenerals)
            Assert.True(sum == null || Depth(sum.Position) < Depth(general.BaseData.Position) - 2);
        Battle.Resume();
    }

    /// <summary>
    /// Distance from the camera into the scene; smaller is nearer.
    /// </summary>
    static float Depth(Vector3 point) => MainCamera.Instance.Camera.ToScreen(point).Z;

    /// <summary>Whoever aims sees whom he would meet, and nothing in the fight changes by it.</summary>
    [Fact]
    public void TheElfsAimMarksWhomItMeets()
    {
        const int Skill = 30037;
        Battle.Pause();
        var place = Rival.BaseData.Position;
        // Taken before the aim starts and compared while it is still up, so any change that aiming
        // makes to the state of the fight shows.
        var hash = Battle.DatasInstance.GetStateHash();
        UtilLua.OnPVPSkillRangeStart(Skill, Vector3.Zero, place, 6);
        mGame.RunUntil(() => Scenes.Find("rect_bot") != null, 60);
        // The mark must stand exactly where the rival does. Aimed elsewhere, no mark may stay
        // active.
        Assert.Contains(Scenes.Find("rect_bot")!.Children, mark => mark.Active && mark.Position == place);
        UtilLua.RefreshPVPSkillRange(Skill, Vector3.Zero, new Vector3(0, 0, 90), 6);
        Assert.DoesNotContain(Scenes.Find("rect_bot")!.Children, mark => mark.Active);
        Assert.Equal(hash, Battle.DatasInstance.GetStateHash());
        UtilLua.OnPVPSkillRangeCancel();
        Assert.Null(Scenes.Find("rect_bot"));
        Battle.Resume();
    }
}
