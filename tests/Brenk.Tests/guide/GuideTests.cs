/*
 * Takes GuideMgr through its steps by hand, with a Lua table as its script that writes down in
 * Told what the guide asks for. A step searches for a target, takes it up, places the hole around
 * it and then lets a touch through; the calls have to come in that order, as each works on what
 * the one before left in the manager. The manager is shared, so Dispose gives back targets, depth
 * and state. Tests with a NightWatch press towers and guests through the game's input.
 */
using Brenk.Guide;

namespace Brenk.Tests;

/// <summary>What the guide shows leads to what lies below it, and never holds anything up.</summary>
[Collection(RunningGame.Collection)]
public sealed class GuideTests : IDisposable
{
    static readonly GuideMgr Guide = GuideMgr.Instance;

    readonly RunningGame mGame;
    readonly SceneObject mPanel = new("panel");

    public GuideTests(RunningGame game)
    {
        mGame = game;
        // Told is emptied here for each test, because the Lua state outlives them.
        game.Run("""
            Told = ''
            Teacher = { _btnJump = function() Told = Told .. 'jump ' end, ToNextGroup = function() Told = Told .. 'next ' end,
              _logError = function(_, text) Told = Told .. text .. ' ' end }
            function GetTold() return Told end
            """);
        Guide.Init(LuaMgr.Instance.GetTable("Teacher")!);
        Guide.SetGuideState(eGuideState.Step);
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_MAIN, mPanel);
    }

    static string Told => LuaMgr.Instance.GetFunction("GetTold")!.Call<string>()!;

    public void Dispose()
    {
        Guide._clearSceneTarget();
        Guide._clearCurrentUIDepth();
        Guide.SetAppointedGuideAttrID(-1);
        Guide._doStop();
        Guide.SetGuideState(eGuideState.Stop);
        mPanel.Destroy();
        mGame.Step();
    }

    T Widget<T>(float width = 100, float height = 100) where T : Selectable, new()
    {
        var widget = new SceneObject("widget", mPanel);
        // The expected place of the hole is reckoned from this one: an offset of (0, 10) makes
        // (60, 100).
        widget.Add(new UIRect { SizeDelta = new Vector2(width, height), AnchoredPosition = new Vector2(60, 90) });
        widget.Add<Empty4Raycast>();
        return widget.Add<T>();
    }

    /// <summary>
    /// The guide remembers what it finds, and the calls that follow work on that. An inactive
    /// widget counts as not found.
    /// </summary>
    static bool Find(SceneObject widget) => Guide._doSearching(widget.FullPath, eSearchType.GLOBAL, "", "");

    /// <summary>The cover takes all clicks but those in the hole, which follows the widget and is never too small for a finger.</summary>
    [Fact]
    public void OnlyTheWidgetInTheHoleCanBePressed()
    {
        var (button, clicks) = (Widget<ButtonEx>(30, 80), 0);
        button.AddListener(() => clicks++);
        Assert.True(Find(button.Owner));
        Guide._doUITarget();
        Guide._doUINormal(0, 10, true);
        // The hole is 50 wide although the button has only 30, while its height of 80 is kept; its
        // place is moved by the given offset.
        Assert.Equal((new Vector2(50, 80), new Vector2(60, 100)), (Guide.SizeRectTouch, Guide.PosRectTouch));

        Assert.True(NightWatch.Proxy.IsGuideRunning);
        // Over the button the touch area lies on top and passes the press on; anywhere else the
        // cover does and keeps it.
        Assert.Equal("_goTouch", OnTop(button.Owner));
        Assert.Equal("goBg", OnTop(mPanel));
        Guide._doUITouch();
        Assert.Equal(1, clicks);

        Guide.SetBgRaycast(false);
        Assert.False(NightWatch.Proxy.IsGuideRunning);
        Assert.NotEqual("goBg", OnTop(mPanel));

        button.Owner.Active = false;
        Assert.False(Find(button.Owner));
        // The last argument decides about a lost widget: with false nothing is said, with true the
        // script is told to jump on.
        Guide._doUINormal(0, 0, false);
        Assert.Equal("", Told);
        Guide._doUINormal(0, 0, true);
        Assert.Equal("jump ", Told);
    }

    /// <summary>
    /// Gives the name of the first object hit at that place, or empty text if there is none. The
    /// step before it lets changes to the screen take effect.
    /// </summary>
    string OnTop(SceneObject place)
    {
        mGame.Step();
        var hits = new List<UIHit>();
        EventSystem.Current!.HitAll(Vec2(ViewMgr.Instance.GetCam2D().ToScreen(place.Position)), hits);
        return hits is [var hit, ..] ? hit.Object!.Name : "";
    }

    static Vector2 Vec2(Vector3 point) => new(point.X, point.Y);

    [Fact]
    public void AMissingWidgetIsGivenUpAfterAWhile()
    {
        // The loop includes the limit itself and stays silent. The call after it finds the count
        // at 151, past the limit, so it logs the loss and asks for the next group instead of
        // waiting for ever.
        for (var i = 0; i <= GameSettings.MaxGuideUIErrorFindCount; i++)
            Guide._doUITouch();
        Assert.Equal("", Told);
        Guide._doUITouch();
        Assert.Equal("current ui component is null. _countUIError 151 next ", Told);

        // The guide still works after giving up, and a touch also switches a toggle.
        var toggle = Widget<ToggleEx>();
        Find(toggle.Owner);
        Guide._doUITarget();
        Guide._doUITouch();
        Assert.True(toggle.IsOn);
    }

    /// <summary>Afterwards it has what it had before: its own order, or none. The step may have ended first.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void AWidgetIsLiftedAndPutBack(bool hasOrder, bool isOver)
    {
        var widget = Widget<ButtonEx>().Owner;
        if (hasOrder)
            widget.Add(new UIDepth { Order = 7 });
        mGame.Step();
        Find(widget);
        Guide._doUITarget();
        Guide.ResetCurrentOrder(14005);
        mGame.Step();
        Assert.Equal(14005, Guide.GetCurrentOrder());

        // The order has to come back even if the step is over before the depth is cleared.
        if (isOver)
            Guide._doStop();
        Guide._clearCurrentUIDepth();
        mGame.Step(4);
        // A widget with an order of its own is back at 7; for one without, the canvas it was
        // lifted with must be gone, which gives null.
        Assert.Equal(hasOrder ? 7 : null, widget.Get<Canvas>()?.SortingOrder);
        Assert.True(widget.Active);
    }

    [Fact]
    public void WhoeverIsLitGoesBackIntoTheDarkAfterTheStep()
    {
        using var night = new NightWatch(mGame);
        var pot = PveStage.Views.SafeGetEntityBy(night.Tower(NightWatch.Pot))!.Owner;
        var (layer, depth) = (pot.Layer, MainCamera.Instance.Comp.EffectCamDepth);
        Find(pot);
        Guide._doSceneTarget();
        Assert.Equal(ConstLayer.FxLayer, pot.Layer);

        // The step ends before the target is cleared, so the old layer and camera depth have to be
        // kept beyond its end.
        Guide._doStop();
        Guide._clearSceneTarget();
        Assert.Equal((layer, depth), (pot.Layer, MainCamera.Instance.Comp.EffectCamDepth));
    }

    /// <summary>Who stands behind a price tag begins no trick.</summary>
    [Fact]
    public void APressOnAWidgetIsNotOneOnTheTowerBehindIt()
    {
        using var night = new NightWatch(mGame);
        var place = night.Tower(NightWatch.Pot).PosCurrent + Vector3.UnitY;
        var tag = Widget<ButtonEx>().Owner;
        // Puts the button on the screen just where the tower is seen, so that one press meets
        // both.
        tag.Position = new Vector3(UICamera.Instance.FromScenePoint(place), 0);
        // Without the cover, only the button can keep the press from the tower.
        Guide.SetBgRaycast(false);
        Find(tag);
        Guide._doUITarget();
        Guide._doUINormal(0, 0, true);
        mGame.Step();

        mGame.Input.Pointer(0, NightWatch.OnScreen(place));
        mGame.Input.Button(0, 0, true);
        mGame.Step();
        // A press that reaches the pot pauses the battle, as the test below shows, so no pause
        // means that it got no further than the button.
        Assert.False(NightWatch.Proxy.IsPause);
        mGame.Input.Button(0, 0, false);
        mGame.Step();
    }

    /// <summary>A press on the guided pot, a drag towards the appointed guest, and what comes of it.</summary>
    [Theory]
    [InlineData("near", true)]
    [InlineData("far", false)]
    [InlineData("the hole closes", false)]
    [InlineData("another tower", false)]
    public void ATrickIsCastOnlyAtTheAppointedGuest(string end, bool isCast)
    {
        using var night = new NightWatch(mGame);
        var (pot, guest) = (night.Tower(NightWatch.Pot), night.Guest());
        Guide.SetBgRaycast(end == "another tower");
        // For "another tower" the guide points at the guest instead, so the pot that is pressed is
        // not the guided one.
        Guide._doSearching($"Scene/Entity/{(end == "another tower" ? guest.ID : pot.ID)}", eSearchType.SCENE, "", "");
        Guide._doSceneTarget();
        Guide._setTouchSize(120, 130);
        Guide._doSceneNormal(0, 0);
        Guide.SetAppointedGuideAttrID(guest.ID);

        var (from, to) = (NightWatch.OnScreen(pot.PosCurrent + Vector3.UnitY), NightWatch.OnScreen(guest.PosCurrent));
        // With the touch area at full size, the press is not refused for lying outside the hole
        // but because the pot is not the target.
        if (end == "another tower")
            Guide._setTouchSizeFull();
        mGame.Step();
        mGame.Input.Pointer(0, from);
        mGame.Input.Button(0, 0, true);
        mGame.Step();
        Assert.Equal(end != "another tower", NightWatch.Proxy.IsPause);
        // A release 150 beside the guest still counts as aimed at it; 220 is too far.
        mGame.Input.Pointer(0, to + (end == "far" ? new Vector2(220, 0) : new Vector2(150, 0)));
        mGame.Step(2);
        // Ends the step in the middle of the drag, after which letting go must not cast.
        if (end == "the hole closes")
            Guide._doStop();
        mGame.Input.Button(0, 0, false);
        mGame.Step();
        // A cast uses up the energy of the pot, so an empty one tells that it happened.
        Assert.Equal(isCast, pot.CurEnergy == 0);
        // The battle has to run on in each case, also when nothing was cast.
        mGame.RunUntil(() => !NightWatch.Proxy.IsPause);
    }
}
