/*
 * Tries small scene components one at a time in a running game: cameras that follow or are led, a
 * ground picture, and nodes that are hidden, shown, turned or laid out. A test builds its objects
 * under one root, lets the game step and compares the numbers. Dispose destroys that root and
 * steps once more, so that the removal is done before the next test. Settings outside the root,
 * such as the main camera's mask or the list of hidden nodes, are put back by the tests that
 * change them.
 */
namespace Brenk.Tests;

/// <summary>The small parts that scenes are made of: cameras that scripts lead, and things that come at their time.</summary>
[Collection(RunningGame.Collection)]
public sealed class SceneCameraTests(RunningGame game) : IDisposable
{
    const float Tolerance = 0.001f;

    /// <summary>
    /// The test framework makes a new instance for each test, so no two tests share this root.
    /// </summary>
    readonly SceneObject mScene = new("parts");

    public void Dispose()
    {
        mScene.Destroy();
        game.Step();
    }

    SceneObject New(string name = "part") => new(name, mScene);

    [Fact]
    public void ACameraFollowsWithinItsLimitsAndLetsThePlayerLookAround()
    {
        var (camera, guest) = (New("camera"), New("guest"));
        (camera.Position, guest.Position) = (new Vector3(0, 5, -8), new Vector3(1, 0, 0));
        camera.Add(new ExplorTargetCam { OffsetUnit = 0 });
        UtilLua.SetExplorLimit(-10, 10, -50, 50);
        // The camera stands at the guest's x of 1 plus 2, which is 3. The two 99s must not show: y
        // and z stay 5 and -8, as the camera had them.
        UtilLua.SetExplorCam(guest, 2, 99, 99, 30, 0, 0);       // its height and depth are its own
        Assert.Equal(new Vector3(3, 5, -8), camera.Position);

        game.Drag(new Vector2(500, 300), new Vector2(600, 300));
        // A drag of 100 to the right moves the camera 6 to the left, from 3 to -3.
        Assert.Equal(3 - 6, camera.Position.X, Tolerance);

        // What begins on the interface is no look around, wherever it leads.
        using (var view = new WidgetView(game))
        {
            // The button's place is turned into screen coordinates, so that the drag surely starts
            // on it. It ends far away, and the camera still stays at -3.
            var button = ViewMgr.Instance.Camera2DBack.ToScreen(view["btn_ok"].Position);
            game.Drag(new Vector2(button.X, button.Y), new Vector2(1000, 600));
            Assert.Equal(3 - 6, camera.Position.X, Tolerance);
        }

        guest.Position = new Vector3(20, 0, 0);
        game.Step(2);
        // The guest at 20 asks for more than 10, with or without the 6 of the drag, so the camera
        // stands exactly on the limit.
        Assert.Equal(10, camera.Position.X);

        // The guest goes first, while the camera still follows him. It has to bear two steps
        // without a target.
        guest.Destroy();
        game.Step(2);
        UtilLua.ExplorExit();
    }

    [Fact]
    public void AScriptLeadsTheCameraAlongItsWay()
    {
        // Asked before a SchoolCamProcess has been made here, the getter answers with the middle.
        Assert.Equal(0.5f, UtilLua.GetSchoolProcess());
        var (bar, panel, content) = (New("bar").Add<UIRect>(), New("panel").Add<UIRect>(), new SceneObject("content"));
        content.SetParent(bar.Owner, keepWorld: false);
        (bar.Width, content.Add<UIRect>().Width) = (100, 300);
        var view = bar.Owner.Add(new ScrollRectEx { content = content.Rect });
        var way = New().Add(new SchoolCamProcess { SCV = view, RootTs = panel });
        // Closes the circle: the process moves the scroll view, and the view's change reports back
        // to the process, which moves the panel.
        view.onValueChanged.Add(_ => way.SetProgressBySCV());

        UtilLua.SetSchoolProcess(0, 0.9f);      // the next one takes over
        UtilLua.SetSchoolProcess(1, 0.5f);
        game.Step(60);
        // The goal was 1, yet the way ends at 0.99. The first call, towards 0, has left no trace.
        Assert.Equal((0.99f, 1136f), (UtilLua.GetSchoolProcess(), panel.AnchoredPosition.X));
    }

    [Fact]
    public void SlowMachinesGetAPictureOfTheGround()
    {
        var main = MainCamera.Instance.Camera;
        // The whole mask is kept, because the main camera belongs to the game and outlives this
        // test.
        var (before, floor) = (main.Mask, ConstLayer.GetMask(ConstLayer.sFloor));
        var camera = New().Add(new Camera { HalfHeight = 5, Orthographic = true });
        var ground = camera.Owner.Add<CameraToRT>();
        // Adding the component switches its camera off, and the main camera goes on drawing the
        // floor.
        Assert.Equal((false, floor), (camera.Enabled, main.Mask & floor));

        ground.SetLowQuality();
        // Now the roles change: the main camera no longer draws the floor, and the small one draws
        // it into a target half as high as the image that shows it.
        Assert.Equal((true, 0, 1000f, 500), (camera.Enabled, main.Mask & floor, ground.image!.Owner.Rect!.Height, camera.Target!.Height));
        game.Step(130);
        // The camera stops after a while, but its picture stays. The floor is not drawn anew in
        // each frame.
        Assert.False(camera.Enabled);
        Assert.NotNull(Scenes.Find("RT_Image"));

        camera.Owner.Destroy();
        game.Step();
        Assert.Null(Scenes.Find("RT_Image"));
        // Whoever took the floor from the main camera has to give it back when destroyed.
        Assert.Equal(floor, main.Mask & floor);
        main.Mask = before;
    }

    [Fact]
    public void ScriptsHideTheChildrenOfANode()
    {
        var node = New();
        for (var i = 0; i < 4; i++)
            _ = new SceneObject($"{i}", node);
        // The numbers are child indices from 0, so "0" and "2" go and "1" and "3" stay. They are
        // set before the component exists, which reads them when it is added.
        game.Run("Brenk.UtilLua.AddHideNodes(0) Brenk.UtilLua.AddHideNodes(2)");
        node.Add<HideNodeByAstro>();            // before the first picture
        Assert.Equal(["1", "3"], node.Children.Where(child => child.Active).Select(child => child.Name));
        game.Run("Brenk.UtilLua.ClearHideNodes()");
        game.Step();
        Assert.All(node.Children, child => Assert.True(child.Active));
    }

    [Fact]
    public void APreviewShowsEachThingAtItsTime()
    {
        var thing = New("previewed");
        var preview = New().Add(new ArtistPreview { items = [new PreviewItem { target = thing, delayTime = 0.5f }] });
        // The original is hidden as soon as the preview has it. What is found later is a copy.
        Assert.Null(Scenes.Find("previewed"));
        game.Step(60);
        var copy = Scenes.Find("previewed");
        Assert.NotNull(copy);
        // The copy hangs on no parent, so destroying the root would not remove it. The preview has
        // to do so itself when it is switched off.
        Assert.Null(copy.Parent);
        preview.Owner.Active = false;
        game.Step();
        Assert.Null(Scenes.Find("previewed"));
    }

    /// <summary>This one is 1.775 times as wide as high. Whoever changes the height meanwhile does so until it is switched on again.</summary>
    [Theory]
    [InlineData(1.5f, 0, 2 - (1.775f - 1.5f) * 0.93f, 2 - (1.775f - 1.5f) * 0.93f)]
    [InlineData(1.9f, 0, 3, 5)]
    [InlineData(1.9f, 1.8f, 3 * 1.8f / 1.775f, 3 * 1.8f / 1.775f)]
    public void AWideWindowShowsLessHeightAndANarrowOneMore(float usual, float least, float height, float afterwards)
    {
        // A usual ratio of 1.5 is less than 1.775, so the height is 2 - 0.275 * 0.93, about 1.744.
        // With 1.9 and no least ratio the camera keeps its 3. With a least ratio of 1.8 it gets 3
        // * 1.8 / 1.775, about 3.042.
        var place = New();
        var size = place.Add(new AutoCamSize { NormalRatio = usual, LeastRatio = least });
        var camera = place.Add(new Camera { HalfHeight = 3 });
        game.Step();
        Assert.Equal(height, camera.HalfHeight, Tolerance);

        size.Enabled = false;
        camera.HalfHeight = 5;
        // Switching on reckons at once, without a step, and from the first height of 3. The 5 is
        // therefore lost in the first and last case and stays in the second, where nothing is
        // reckoned.
        size.Enabled = true;
        Assert.Equal(afterwards, camera.HalfHeight, Tolerance);
    }

    [Fact]
    public void APressEndsTheSlowPicturesOfAContest()
    {
        Host.Scripts!.Call("Duel.Example");
        game.RunUntil(() => PVPController.Instance.DatasInstance.Status == BattleStatus.BattleRunning);
        New().Add<PVPSlowPlayCamera>();
        game.Step();
        Assert.Equal(BattleStatus.BattleRunning, PVPController.Instance.DatasInstance.Status);
        // Start and end are the same point, so this is a press and no drag. Just before it the
        // contest was still running, so the press is what ends it.
        game.Drag(new Vector2(500, 300), new Vector2(500, 300), 1);
        game.RunUntil(() => PVPController.Instance.DatasInstance.Status != BattleStatus.BattleRunning, 10);
        PVPController.Instance.Clear();
        ConstApp.SetFps(60);
        game.LeaveScreens();
    }

    /// <summary>Without a lady among them the second child is the model. Its light turns the other way.</summary>
    [Fact]
    public void AModelTurnsWithTheFinger()
    {
        // The viewer is handed the light but not the model, which it has to find among these named
        // nodes.
        var dress = new SceneObject("rect_dress", New("rect_scenelady"));
        var (_, body, light) = (new SceneObject("Bg", dress), new SceneObject("Body", dress), New("light"));
        var viewer = New().Add(new RotaLady { lightTran = light });
        viewer.OnDrag(new PointerEvent { Delta = new Vector2(100, 40) });
        Assert.Equal((-35f, 70f), (Turned(body), Turned(light)));

        // Brings the angle into -180 to 180 before rounding, so that 325 reads as -35.
        static float Turned(SceneObject o) => MathF.Round(MathF.IEEERemainder(o.LocalEuler.Y, 360));
    }

    [Fact]
    public void ChildrenThatAreSeenTakeThePlacesInOrder()
    {
        var list = New();
        var children = Enumerable.Range(0, 5).Select(i => new SceneObject($"{i}", list) { Active = i > 0 }).ToList();
        list.Add(new CustomUILayout { ChildConfigs = [.. Enumerable.Range(1, 3).Select(x => new ChildLayoutConfig { Pos = new Vector3(x, 0, 0) })] });
        game.Step();
        // The first child is hidden and takes no place. The next three get 1, 2 and 3, and the
        // fifth finds no place left and stays at 0.
        Assert.Equal([0, 1, 2, 3, 0], children.Select(child => child.LocalPosition.X));
    }
}
