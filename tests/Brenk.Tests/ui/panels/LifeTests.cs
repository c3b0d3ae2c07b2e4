/*
 * Opens, hides, closes and releases screens in the running game and compares what their scripts
 * record with the expected order. Each test registers modules under its own names through
 * TestScreen, asks for them through Facade and steps the game where an effect comes only with a
 * later frame. Reading Told also empties it, so an assertion sees just what was recorded since the
 * one before. The game and the switches in GameSettings are shared by the tests.
 */
namespace Brenk.Tests;

/// <summary>How screens come and go, also when something goes wrong.</summary>
[Collection(RunningGame.Collection)]
public sealed class LifeTests(RunningGame game) : IDisposable
{
    static SceneObject Layer => ViewMgr.Instance.GetCanvasRect(CANVAS_TAG.ROOT_MAIN).Owner;

    /// <summary>
    /// The test framework calls this after each test case, every row of a theory included. Both
    /// switches are static, so a value left behind would change how screens hide or appear in
    /// whichever test runs next.
    /// </summary>
    public void Dispose()
    {
        GameSettings.IsMoveUIAndUnVisible = false;
        GameSettings.UIIsUseMotor = true;
    }

    [Fact]
    public void ClosedWhileItLoadsItLeavesNothingBehind()
    {
        var before = Layer.Children.Count;
        using var screen = new TestScreen(game, "LifeLoading", isRelease: true);
        Facade.Open("LifeLoading");
        // No frame has passed since the request, so the close meets a screen that isn't ready. The
        // expected words still run through a whole life: it is built and entered first and only
        // then taken down.
        screen.Close();
        game.RunUntil(() => UtilClick.IsVaildClick);
        game.Step();
        Assert.Equal("BuildUI OnEnter seen OnBeginExit OnExit DestroyMono", screen.Told);
        Assert.Equal(before, Layer.Children.Count);
        // Load serves as a probe: it gives null once nobody holds the template any more. That
        // needs isRelease, and it also needs the other tests to leave no screen behind that uses
        // the same template.
        Assert.Null(GameMgr.Loader.Load(TestScreen.Template));
    }

    [Fact]
    public void AskedForTenTimesItOpensOnce()
    {
        using var screen = new TestScreen(game, "LifeOften");
        // All ten requests fall into one frame. The eleventh comes from screen.Open(), which also
        // waits until the input is free again.
        for (var i = 0; i < 10; i++)
            Facade.Open("LifeOften");
        screen.Open();
        Assert.Equal("BuildUI OnEnter seen", screen.Told);
        Assert.Equal(1, Layer.Children.Count(child => child.Name == "LifeOften" && child.Get<Canvas>() != null));
    }

    [Fact]
    public void OpenedAgainInTheFrameOfItsEndItIsANewOne()
    {
        using var screen = new TestScreen(game, "LifeAgain", isRelease: true).Open();
        // Kept because the mediator forgets this panel when it is released and later points to the
        // new one.
        var old = screen.Panel;
        // This screen lies over the first one, hence the "covered" in the words expected below.
        using var other = new TestScreen(game, "LifeOther").Open();
        screen.Close();
        Facade.Open("LifeAgain");
        game.RunUntil(() => screen.Mediator.Panel != null);
        game.Step();
        Assert.True(old.IsDestroyed);
        Assert.Equal("BuildUI OnEnter seen covered OnBeginExit OnExit DestroyMono BuildUI OnEnter seen", screen.Told);
        Assert.True(LuaPanel.TryFindPanel("LifeAgain"));
        // Both views are built on the same script table, LifeAgainPanel. When the old one goes, it
        // must not wipe the loader and gameObject that the new one has put there.
        game.Run("assert(LifeAgainPanel.loader and LifeAgainPanel.gameObject)");
    }

    [Fact]
    public void OneWithoutTemplateOrWithABrokenScriptLeavesTheOthersWorking()
    {
        using var good = new TestScreen(game, "LifeGood").Open();
        using var broken = new TestScreen(game, "LifeBroken", inBuild: "local cup = nil + 1").Open();
        // The script notes each word before it runs the text passed in, so BuildUI is recorded
        // although it fails, and the screen is entered and seen all the same.
        Assert.Equal("BuildUI OnEnter seen", broken.Told);
        var error = game.Log.Last(line => line.Text.Contains("call lua fun BuildUI")).Text;
        // The 8 and the 12 count rows of the script text in TestScreen: the 8th holds the inBuild
        // text, the 12th is the enter function that calls U.Open. A row added or removed above
        // them there must be followed here.
        Assert.Contains("Module/LifeBroken/LifeBrokenMediator.lua:8", error);
        Assert.Contains("at Module/LifeBroken/LifeBrokenMediator.lua:12", error);

        // It gets a layer of its own, so the count of 0 below isn't disturbed by the two screens
        // open on the main layer.
        using var missing = new TestScreen(game, "LifeMissing", CANVAS_TAG.ROOT_POPUP, template: "UI/None.tmpl").Open();
        Assert.Equal(0, ViewMgr.Instance.GetOpenViewCount(CANVAS_TAG.ROOT_POPUP));
        broken.Close();
        Assert.False(good.IsCovered);

        // Whoever opens one that fails at once goes on.
        game.Run("LifeBrokenMediator.OnEnter = function() error('no tea left') end Brenk.UtilLua.OpenFacade('LifeBroken', false)");
        Assert.Contains(game.Log, line => line.Text.Contains("no tea left"));
    }

    [Fact]
    public void OneWhoseScriptFailsToCloseItGoesAllTheSame()
    {
        using var below = new TestScreen(game, "LifeBelow").Open();
        using var stuck = new TestScreen(game, "LifeStuck").Open();
        // The replaced function is the one that calls U.Close, so the script no longer hides its
        // view. Facade.Close has to get the view hidden and the screen below uncovered without it.
        game.Run("LifeStuckMediator.OnExit = function() error('cup') end");
        stuck.Close();
        Assert.False(below.IsCovered);
        Assert.False(stuck.Panel.ViewRootGO.ActiveInHierarchy);
    }

    [Fact]
    public void BuiltLateItHearsEverythingInOrder()
    {
        using var screen = new TestScreen(game, "LifeLate").Open();
        Assert.Equal("BuildUI OnEnter seen", screen.Told);

        GameSettings.UIIsUseMotor = false;
        // A second view on the table of the open screen, so its words land in the same Told.
        var late = ViewMgr.Instance.AddLuaView(TestScreen.Template, LuaMgr.Instance.GetTable("LifeLatePanel")!, screen.Mediator);
        foreach (var isVisible in new[] { true, false, true })
            late.SetVisible(isVisible);
        // All three SetVisible calls come before the view is built. Only OnBeginExit is told at
        // once, by the hiding. OnEnter, OnExit and OnEnter wait for the build and then follow in
        // the order of the calls: true, false, true.
        Assert.Equal("OnBeginExit", screen.Told);
        game.Step();
        Assert.Equal("BuildUI OnEnter OnExit OnEnter", screen.Told);

        // Hidden before it is ready, it is seen all the same later.
        var hasty = ViewMgr.Instance.AddLuaView(TestScreen.Template, LuaMgr.Instance.GetTable("LifeLatePanel")!, screen.Mediator);
        hasty.SetVisible(true);
        hasty.SetVisible(false);
        game.Step();
        hasty.SetVisible(true);
        game.Step();
        Assert.True(game.Frame.Shows(hasty.ViewGO));

        // Another one has come before it is ready.
        using var first = new TestScreen(game, "LifeFirst");
        using var second = new TestScreen(game, "LifeSecond");
        // Facade.Open is called directly because TestScreen.Open would wait for the first screen
        // to be ready before asking for the second.
        Facade.Open("LifeFirst");
        Facade.Open("LifeSecond");
        game.Step(10);
        Assert.Equal((true, false), (first.IsCovered, second.IsCovered));
    }

    /// <summary>Far away it costs nothing. Scripts may change the way of hiding while it is hidden.</summary>
    [Theory]
    [InlineData("LifeFar", true, true)]
    [InlineData("LifeFarAndBack", true, false)]
    [InlineData("LifeNear", false, true)]
    public void ItComesBackHoweverItWasHidden(string name, bool isMoved, bool isMovedThen)
    {
        // The first value rules how the screen is hidden, the second how it is set when the screen
        // returns. LifeFarAndBack is moved away and then shown with moving switched off, so
        // showing must go by how it was hidden, not by the switch.
        GameSettings.IsMoveUIAndUnVisible = isMoved;
        using var screen = new TestScreen(game, name).Open();
        var view = screen.Panel.ViewGO;
        var animator = view.Add<Animator>();
        // It loops so that it can't run out by itself, and a stop can only come from the hiding.
        var sparks = new SceneObject("sparks", view).Add(new ParticleSystem { Loop = true });
        sparks.Play();

        screen.Close();
        game.Step();
        // A screen moved away stays active and is merely out of the picture. Its animator,
        // particles and raycaster must therefore be stopped one by one, whereas a deactivated
        // object needs none of that.
        Assert.Equal(isMoved, view.ActiveInHierarchy);
        Assert.False(game.Frame.Shows(view));
        if (isMoved)
            Assert.Equal((false, false, false), (animator.Enabled, sparks.IsPlaying, screen.Panel.ViewRootGO.Get<Raycaster>()!.Enabled));

        GameSettings.IsMoveUIAndUnVisible = isMovedThen;
        screen.Open();
        game.Step();
        Assert.True(game.Frame.Shows(view));
        Assert.Equal((true, true, true), (animator.Enabled, sparks.IsPlaying, screen.Panel.ViewRootGO.Get<Raycaster>()!.Enabled));
    }

    /// <summary>Its own script may turn it back half way, in both ways of hiding.</summary>
    [Theory]
    [InlineData("LifeShy", false, "BuildUI OnEnter OnBeginExit OnExit", "")]
    [InlineData("LifeShyFar", true, "BuildUI OnEnter OnBeginExit OnExit", "")]
    [InlineData("LifeNotYet", false, "BuildUI OnEnter seen", "OnBeginExit seen")]
    [InlineData("LifeNotYetFar", true, "BuildUI OnEnter seen", "OnBeginExit seen")]
    [InlineData("LifeOnceMore", false, "BuildUI OnEnter seen", "OnBeginExit OnExit OnEnter seen")]
    [InlineData("LifeOnceMoreFar", true, "BuildUI OnEnter seen", "OnBeginExit OnExit OnEnter seen")]
    public void WhatItsScriptWishesLastHappens(string name, bool isMoved, string opened, string closed)
    {
        GameSettings.IsMoveUIAndUnVisible = isMoved;
        // The global flag, for example LifeNotYetCame, lets the script reopen its screen just
        // once. Without it the second Close below would be undone as well and the screen could not
        // be closed.
        var again = $"if not {name}Came then {name}Came = true U.OpenFacade('{name}', false) end";
        // The row's name picks the hook: "Shy" closes in OnEnter, "NotYet" reopens in OnBeginExit,
        // "OnceMore" reopens in OnExit. A row renamed without these words would run with no hook
        // at all.
        using var screen = new TestScreen(game, name, inEnter: name.Contains("Shy") ? $"U.CloseFacade('{name}')" : "",
            inBeginExit: name.Contains("NotYet") ? again : "", inExit: name.Contains("OnceMore") ? again : "");
        var before = ViewMgr.Instance.GetOpenViewCount(CANVAS_TAG.ROOT_MAIN);
        screen.Open();
        Assert.Equal(opened, screen.Told);
        // The "Shy" rows have closed themselves while opening and go straight to the last check.
        if (closed != "")
        {
            screen.Close();
            Assert.Equal(closed, screen.Told);
            Check(isOpen: true);
            screen.Close();
        }

        Check(isOpen: false);

        // Compares three accounts of the same state after one frame: the picture, Facade and the
        // layer's count. The count is taken relative to the one before the screen was opened.
        void Check(bool isOpen)
        {
            game.Step();
            Assert.Equal((isOpen, isOpen, before + (isOpen ? 1 : 0)),
                (game.Frame.Shows(screen.Panel.ViewGO), Facade.IsOpen(name), ViewMgr.Instance.GetOpenViewCount(CANVAS_TAG.ROOT_MAIN)));
        }
    }

    [Theory]
    [InlineData("LifeReturns", false)]
    [InlineData("LifeReturnsNew", true)]
    public void OneThatOpensItselfAgainAsItGoesStays(string name, bool isRelease)
    {
        using var screen = new TestScreen(game, name, isRelease: isRelease).Open();
        // This wraps OnExit of the mediator, not of the panel. The wrapper first puts the real
        // function back, so the reopening happens once, then lets the real one close the view and
        // asks for the screen again.
        game.Run($$"""
            local exit = {{name}}Mediator.OnExit
            {{name}}Mediator.OnExit = function()
              {{name}}Mediator.OnExit = exit
              exit()
              Brenk.UtilLua.OpenFacade('{{name}}', false)
            end
            """);
        screen.Close();
        game.Step();
        Assert.True(screen.Panel.ViewRootGO.ActiveInHierarchy);

        screen.Close();
        game.Step();
        // With isRelease there may be no panel left. The pattern is false for null too, where
        // screen.Panel.ViewRootGO would throw.
        Assert.False(screen.Mediator.Panel is { ViewRootGO.ActiveInHierarchy: true });
        Assert.True(screen.Open().Panel.ViewRootGO.ActiveInHierarchy);
    }

    [Fact]
    public void OneWhoseFilesCannotBeAskedForLeavesTheInputOpen()
    {
        using var screen = new TestScreen(game, "LifeNoFiles");
        // The null entry makes the request for the module's files fail before the template's own
        // entry is reached.
        screen.Mediator.Config.dependRes.Insert(0, null!);
        Facade.Open("LifeNoFiles");
        // Checked without stepping a frame: when Open returns, the input must not be left locked.
        Assert.True(UtilClick.IsVaildClick);
    }
}
