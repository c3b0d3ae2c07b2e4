/*
 * Plays the motions of screens against a running game and checks them at chosen frames: typed
 * texts, filling sliders, tweens, fades, flying copies, wheels and drags. Most tests put a
 * component on a widget of mView, hand it to Lua through the table V, start it by script and step
 * the game. Callbacks made with Hear collect their words, and mView.Heard() returns and empties
 * them, so each check sees just what came since the last. Tests of drags move the pointer instead.
 */
namespace Brenk.Tests;

/// <summary>What moves by itself in screens. A tenth of a second is six frames.</summary>
[Collection(RunningGame.Collection)]
public sealed class MotionTests(RunningGame game) : IDisposable
{
    readonly WidgetView mView = new(game);

    /// <summary>
    /// Each step is the text after one more frame. A letter comes together with its color tags, so
    /// no half tag is shown, and a tag that is never closed is written as it stands. The steps are
    /// split at spaces, so the texts can't hold any.
    /// </summary>
    [Theory]
    [InlineData("tea", "t te tea tea")]
    [InlineData("a<color=#f00>b</color>c", "a a<color=#f00>b</color> a<color=#f00>b</color>c a<color=#f00>b</color>c")]
    [InlineData("<color=#f00>a</color><color=#f00>b</color>!", "<color=#f00>a</color> <color=#f00>a</color><color=#f00>b</color> <color=#f00>a</color><color=#f00>b</color>!")]
    [InlineData("a<color=#f00>b", "a a<color=#f00>b")]
    public void TextsWriteThemselves(string text, string steps)
    {
        // The value works as seconds for each letter: 0.01 is shorter than a frame, so one letter
        // comes in each frame.
        var writer = mView["txt_name"].Add(new TypewriterEffect { charsPerSecond = 0.01f });
        LuaMgr.Instance.GetTable("V")!.Set("writer", writer);
        game.Run($"V.writer:PlayEffect('{text}') Brenk.UtilLua.SetTypewriterFinishCall(V.writer, Hear 'done')");
        foreach (var step in steps.Split(' '))
        {
            game.Step();
            Assert.Equal(step, mView["txt_name"].Get<Label>()!.Text);
        }

        Assert.Equal("done", mView.Heard());
        // Finishing early puts the whole text there and tells the listener within the script,
        // without a frame.
        game.Run("V.writer:PlayEffect('more') Brenk.UtilLua.SetTypewriterFinish(V.writer) assert(L:GetTxt(H'txt_name') == 'more')");
        Assert.Equal("done", mView.Heard());
    }

    [Fact]
    public void ASliderFillsRoundByRound()
    {
        var bar = mView["sld_bar"];
        // Hidden first, so that the slider doesn't start before the script has told it what to do.
        bar.Active = false;
        bar.Add(new AnimationSlider { Time = 0.2f });
        game.Run("L:CallAnimSliderStar(2, H'sld_bar', 3, 0.5, 0.25, Hear 'round')");
        bar.Active = true;
        // A full round takes 0.2 seconds, or 12 frames. The first starts half full and so ends
        // within ten; the other two have ended by frame 35.
        game.Step(10);
        Assert.Equal("round", mView.Heard());
        game.Step(25);
        Assert.Equal(("round round", 0.25f), (mView.Heard(), bar.Get<Slider>()!.Value));

        // Switched on again it stays there, and nobody is told of what nobody asked for.
        bar.Active = false;
        bar.Active = true;
        game.Step(30);
        Assert.Equal(("", 0.25f), (mView.Heard(), bar.Get<Slider>()!.Value));
    }

    [Fact]
    public void TheLastMotionOfAPanelTells()
    {
        var (box, cup) = (mView["rect_box"], mView["img_cup"]);
        box.Active = false;
        box.Add(new AnimationUIMove { Target = cup, Time = 0.12f });
        box.Add(new AnimationScale { TargetScale = new Vector3(2), Time = 0.1f, StartTime = 0.05f });
        // Set while the box is hidden, so the callback is in place before either motion starts.
        game.Run("Brenk.UtilLua.AddAnimationCallback(L:GetGO(8, H'rect_box'), Hear 'ended')");
        box.Active = true;
        // The move takes 0.12 seconds and is over after 8 frames. The scaling ends at 0.05 + 0.1 =
        // 0.15 seconds, or frame 9, so nothing may be heard yet; by frame 11 it is, and once, not
        // for each motion.
        game.Step(8);
        Assert.Equal((cup.Position.X, ""), (box.Position.X, mView.Heard()));
        game.Step(3);
        Assert.Equal((2, "ended"), (box.LocalScale.X, mView.Heard()));
    }

    /// <summary>
    /// The duration of 0.1 seconds is 6 frames. After 9 a loop is halfway through its second pass
    /// and a ping-pong halfway back, both at 0.5; after 12 the ping-pong is at its start again.
    /// Once stays at its end and switches itself off.
    /// </summary>
    [Theory]
    [InlineData(PavoTweener.Style.Once, 10, 1)]
    [InlineData(PavoTweener.Style.Loop, 9, 0.5f)]
    [InlineData(PavoTweener.Style.PingPong, 9, 0.5f)]
    [InlineData(PavoTweener.Style.PingPong, 12, 0)]
    public void TweenersOfTemplatesRun(PavoTweener.Style style, int frames, float x)
    {
        var tweener = mView["rect_box"].Add(new PavoTweenScale { from = Vector3.Zero, duration = 0.1f, style = style });
        game.Step(frames);
        Assert.Equal(x, mView["rect_box"].LocalScale.X, 0.01f);
        Assert.Equal(style != PavoTweener.Style.Once, tweener.Enabled);
    }

    [Fact]
    public void APressPlaysTweeners()
    {
        var (button, box) = (mView["btn_ok"], mView["rect_box"]);
        var told = new SceneObject("told", box);
        // Starts disabled, so that the press sets it going. Its receiver lies inside the box,
        // which is switched off when the tween ends, so the message and the switching off meet and
        // no fade may be left running.
        box.Add(new PavoTweenScale { to = new Vector3(3), duration = 0.1f, Enabled = false, eventReceiver = told, finishMessage = "StartFade" });
        var fade = told.Add<UIFade>();
        button.Add(new PavoPlayTween { tweenTarget = box, disableWhenFinished = PavoTweener.DisableCondition.DisableAfterForward });
        game.Step(3);
        game.Click(button);
        game.Step(12);
        Assert.Equal((3, false), (box.LocalScale.X, box.Active));
        Assert.False(fade.IsActive);
    }

    [Fact]
    public void WhatFadesOrWritesItselfEndsAsItShould()
    {
        var image = mView["img_cup"].Get<Image>()!;
        image.Owner.Add(new UIFade { delay = 0.1f, duration = 0.1f, fromAlpha = 0, toAlpha = 1 });
        // Three frames are still within the delay of 0.1 seconds: the picture keeps its own alpha
        // and doesn't jump to fromAlpha yet.
        game.Step(3);
        Assert.Equal(1, image.Color.A);
        game.Step(12);
        Assert.Equal(1, image.Color.A);

        // Twice faded, it is never gone for a picture.
        var box = mView["rect_box"];
        PavoTweenCanvas.Begin(box, 0.1f, 0, 1);
        game.Step(10);
        PavoTweenCanvas.Begin(box, 0.1f, 1, 0);
        // Checked before any frame runs: the second fade must set its starting value of 1 within
        // the call, or the box would be missing for a picture.
        Assert.Equal(1, box.Get<CanvasGroup>()!.Alpha);

        // Once all letters are there, others may change the text.
        var label = mView["txt_name"].Get<Label>()!;
        label.Text = "tea";
        label.Owner.Add(new PrintTextAnimation { StepTime = 0.02f });
        // Three letters at 0.02 seconds each are long written after 12 frames, so the animation
        // must have let go of the label.
        game.Step(12);
        label.Text = "cake";
        game.Step(3);
        Assert.Equal("cake", label.Text);
    }

    [Fact]
    public void CopiesStreamToAPointOfTheScreen()
    {
        var stream = new SceneObject("stream", mView["rect_box"]);
        var leaf = new SceneObject("leaf", stream);
        var cup = new SceneObject("cup", mView["rect_box"]) { LocalPosition = new Vector3(300, 0, 0) };
        stream.Add(new FlyEffectTool { Prefab = leaf, targetPoint = cup, FlyCount = 1, Interval = 0.01f, FlySpeed = 600, RndOffset = Vector2.Zero });
        game.Step(15);
        // At a speed of 600 a copy covers 150 in 15 frames, a little less for the interval before
        // it starts. The template stays among the children and is left out of the search.
        Assert.InRange(stream.Children.Single(copy => copy != leaf).LocalPosition.X, 100, 160);
        // When the one copy has covered its 300, the stream switches itself off.
        game.RunUntil(() => !stream.Active, 60);
    }

    [Fact]
    public void LightsAndWheelsStopAtTheirSlot()
    {
        var ring = new SceneObject("ring", mView["rect_box"]);
        for (var slot = 0; slot < 4; slot++)
        {
            var lights = new SceneObject($"{slot}", ring);
            for (var i = 0; i < 3; i++)
                _ = new SceneObject($"{i}", lights);
        }

        var table = LuaMgr.Instance.GetTable("V")!;
        table.Set("ring", ring.Add(new WheelActive { MaxTime = 0.02f, MinTime = 0.01f, TimeAfterEnd = 0.1f }));
        table.Set("wheel", mView["img_cup"].Add(new WheelRotate { TotalTimeFactor = 0.1f }));
        game.Run("""
            U = Brenk.UtilLua
            U.PlayWheelActive(V.ring, 0, 2, 1, 4, Hear 'there', function(_, _, slot) Heard = Heard .. slot end)
            U.PlayWheelAnim(V.wheel, 1, 2, 4, -90, Hear 'turned')
            """);
        game.Step(40);
        // The ring reports its slots 0, 1 and 2 as they light up, but tells that it is there after
        // waiting TimeAfterEnd, so the wheel's word comes in between.
        Assert.Equal("012turned there", mView.Heard());
        // Slot 1 after 2 rounds of 4 slots is position 9, and 9 times -90 is -810 degrees, which
        // reads as 270.
        Assert.Equal(270, mView["img_cup"].LocalEuler.Z, 0.01f);

        // It stands beyond that slot already.
        game.Run("U.PlayWheelAnim(V.wheel, 1, 0, 4, -90, Hear 'turned') assert(U.GetWheelIndex(V.wheel) == 9)");
        // Slot 1 without rounds is position 1, behind the 9 where the wheel stands. It doesn't
        // turn back, but its callback must come all the same.
        game.Step();
        Assert.Equal("turned", mView.Heard());
    }

    /// <summary>
    /// With no copies to wait for, the callback must still come.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void CopiesFlyToACounter(int count)
    {
        var spawner = new SceneObject("spawner");
        var leaf = new SceneObject("leaf", spawner);
        leaf.Add(new FlyToScreenPoint { DelayTime = 0.05f, FlyTarget = new SceneObject("shape", leaf), Acceleration = 1000 });
        spawner.Add(new FlyChildByCount { Prefab = leaf, Interval = 0.01f });
        LuaMgr.Instance.GetTable("V")!.Set("spawner", spawner);
        for (var round = 0; round < 2; round++)
        {
            game.Run($"Brenk.UtilLua.ShowDropFxWithCallBack(V.spawner, L:GetGO(3, H'img_cup'), {count}, Hear 'all')");
            game.Step(60);
            Assert.Equal("all", mView.Heard());
            // The template and its copies: the second round must use the copies of the first
            // again, or the number would grow.
            Assert.Equal(count + 1, spawner.Children.Count);
            Assert.DoesNotContain(spawner.Children, copy => copy.Active);
        }

        // Cut off, it still tells.
        game.Run("Brenk.UtilLua.ShowDropFxWithCallBack(V.spawner, L:GetGO(3, H'img_cup'), 9, Hear 'all')");
        // The delay alone takes three frames, so the nine copies can't have arrived. Switching the
        // spawner off must call back at once, or the script would wait for good.
        game.Step(4);
        spawner.Active = false;
        Assert.Equal("all", mView.Heard());
        spawner.Destroy();
    }

    [Fact]
    public void AnItemIsPulledOutOfItsList()
    {
        using var list = new ListOnScreen(game);
        list.Content.Owner.Name = "rect_cell";
        list.Content.Owner.Add<Empty4Raycast>();
        var loader = new ComViewLoader(list.Panel);
        loader.AddNames("rect_cell", eUIWidgetName.rect_);
        loader.LoadWidget();
        LuaMgr.Instance.GetTable("V")!.Set("list", loader);
        game.Run("""
            local cell = Brenk.UtilLua.GetHash('rect_cell')
            V.list:BindDragItemOnDragOutAtFirst(8, cell, Hear 'out')
            V.list:BindDragItemOnDragEnd(8, cell, Hear 'end')
            """);
        // 50 is too short to pull the item out, so just the end is told; 90 is enough, and out
        // comes before end. Afterwards the item lies in its old place.
        list.Pull(new Vector2(0, 50));
        Assert.Equal("end", mView.Heard());
        list.Pull(new Vector2(0, 90));
        Assert.Equal("out end", mView.Heard());
        Assert.Equal(Vector3.Zero, list.Content.Owner.LocalPosition);
        loader.Dispose();
    }

    /// <summary>However quick the finger is, it takes along what it was pressed on, and nothing else.</summary>
    [Fact]
    public void AQuickPullTakesTheItemAlong()
    {
        // The list scrolls sideways and the pull goes up, so the drag belongs to the item and not
        // to the list.
        using var list = new ListOnScreen(game, isVertical: false);
        list.Scroll.Owner.Add<Empty4Raycast>();
        foreach (var (name, x) in new[] { ("here", 0), ("beside", 120) })
        {
            var slot = new SceneObject("slot", list.Content.Owner);
            slot.Add<UIRect>().AnchoredPosition = new Vector2(x, 0);
            var item = new SceneObject(name, slot);
            (item.Add<UIRect>().Width, item.Rect!.Height) = (80, 80);
            // V.item is overwritten in each turn, so the script has to bind the item before the
            // next one is made.
            LuaMgr.Instance.GetTable("V")!.Set("item", item);
            game.Run($"Brenk.ViewTool.AddDragScrollViewItem(V.item, Hear '{name}', function(at) At = at.y end, function(at) Heard = Heard .. at.y - At end)");
        }

        game.Step();
        game.Drag(ListOnScreen.Middle, ListOnScreen.Middle + new Vector2(0, 150), 2);
        // The item at 0 reaches from -40 to 40 and is the one pressed. The 0 says that the height
        // told at the end is the one told last before it.
        Assert.Equal("here 0", mView.Heard());
    }

    [Fact]
    public void APanelIsDraggedWithinItsArea()
    {
        var area = mView["rect_box"];
        (area.Rect!.Width, area.Rect.Height) = (400, 200);
        var corner = new SceneObject("corner", area);
        corner.Add<UIRect>().AnchoredPosition = new Vector2(-100, 0);
        var panel = new SceneObject("panel", corner);
        (panel.Add<UIRect>().Width, panel.Rect!.Height) = (50, 50);
        panel.Add<Image>();
        panel.Add(new DragUI { AreaRectTransform = area.Rect });
        game.Step();

        var place = ViewMgr.Instance.Camera2DBack.ToScreen(panel.Position);
        var finger = new Vector2(place.X, place.Y);
        // The first argument is read before the second moves the finger on, so the drag starts at
        // the old point and the next one where this one ended.
        game.Drag(finger, finger += new Vector2(60, 30));
        Assert.Equal(new Vector2(60, 30), panel.Rect.AnchoredPosition, Near);
        game.Drag(finger, finger + new Vector2(900, -300));
        // The area ends 200 to the right and 100 below its middle. Half the panel, 25, must stay
        // inside, which leaves 175 and -75; as the corner lies at -100, 175 becomes 275.
        Assert.Equal(new Vector2(275, -75), panel.Rect.AnchoredPosition, Near);

        static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.1f;
    }

    /// <summary>
    /// What counts is how far from the press the finger is let go: both rows go 50 away first, but
    /// 8 still clicks and 40 doesn't.
    /// </summary>
    [Theory]
    [InlineData(8, "clicked")]
    [InlineData(40, "")]
    public void AButtonInAListBearsASmallDrag(int way, string heard)
    {
        using var list = new ListOnScreen(game);
        list.Content.Owner.Name = "btn_row";
        list.Content.Owner.Add<Image>();
        list.Content.Owner.Add<DragClickButton>();
        LuaMgr.Instance.GetTable("V")!.Set("button", list.Content.Owner);
        game.Run("L:BindClick(V.button:Get('ButtonEx'), Hear 'clicked')");
        game.Step(3);
        // Waits until touches count, or the press could be ignored whatever the drag did.
        game.RunUntil(UtilClick.IsVaildTouch);

        // Far enough to be a drag, and back.
        game.Input.Pointer(0, ListOnScreen.Middle);
        game.Input.Button(0, 0, true);
        game.Step();
        foreach (var y in new[] { 50, way })
        {
            game.Input.Pointer(0, ListOnScreen.Middle + new Vector2(0, y));
            game.Step();
        }

        game.Input.Button(0, 0, false);
        game.Step();
        Assert.Equal(heard, mView.Heard());
    }

    [Fact]
    public void DataBecomesALuaTable()
    {
        var data = new Dictionary<string, object> { ["a"] = 1, ["b"] = new List<object> { true, "x" } };
        Assert.Equal("T = \n{\n   [\"a\"]=1,\n   [\"b\"]={true,\"x\"}\n}", Util.Json2Lua(data, "T"));

        // Each part could break a Lua text: the quote, the backslash, the line break, the "]]"
        // that closes a long text, and a zero character followed by digits, which a short decimal
        // escape would swallow.
        const string odd = "\"茶\\\r\n\0007 ]] \t";
        data = new() { [odd] = odd, ["deep"] = new Dictionary<string, object> { ["half"] = 0.1f, ["big"] = 1e300, ["less"] = -2.5m } };
        game.Run(Util.Json2Lua(data, "T"));
        Assert.Equal(odd, LuaMgr.Instance.GetTable("T")!.Get<string>(odd));
        // The float must arrive as 0.1 and not with the extra digits it gets when widened to a
        // double.
        game.Run("assert(T.deep.half == 0.1 and T.deep.big == 1e300 and T.deep.less == -2.5)");
    }

    public void Dispose() => mView.Dispose();
}
