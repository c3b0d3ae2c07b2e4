/*
 * Presses, drags and wheels scroll views in the running game, then compares the position of their
 * content with worked-out numbers. Each test opens its own ListOnScreen, lays out equal cells with
 * Fill, and sets pointer, button or wheel before running frames with game.Step or through Pull and
 * Drag. Positions are read after those frames, since springs, glides and centring need time to
 * end. The content starts at zero: going on through a vertical list makes its Y grow, going on
 * through a horizontal one makes its X fall below zero.
 */
namespace Brenk.Tests;

/// <summary>Scroll views under the finger, and what comes to rest in them.</summary>
[Collection(RunningGame.Collection)]
public class ScrollTests(RunningGame game)
{
    /// <summary>
    /// Lays the cells out by hand from the top left corner, so a test can work out any position:
    /// the middle of cell i is (i + 0.5) * length from the start. With cells of 200, cell 2 has its
    /// middle at 500. Cells run along the axis the list scrolls on, so horizontal must be set
    /// before this is called.
    /// </summary>
    static UIRect Fill(ListOnScreen list, int count, float length)
    {
        var axis = list.Scroll.horizontal ? 0 : 1;
        var content = list.Content;
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0, 1);
        content.AnchoredPosition = Vector2.Zero;
        content.SizeDelta = axis == 0 ? new Vector2(count * length, 500) : new Vector2(300, count * length);
        for (var i = 0; i < count; i++)
        {
            var rect = ListOnScreen.Cell(axis == 0 ? length : 300, axis == 0 ? 500 : length).Rect!;
            rect.Owner.SetParent(content.Owner, keepWorld: false);
            rect.Owner.Active = true;
            rect.AnchorMin = rect.AnchorMax = new Vector2(0, 1);
            rect.AnchoredPosition = axis == 0 ? new Vector2((i + 0.5f) * length, -250) : new Vector2(150, -(i + 0.5f) * length);
        }

        list.Scroll.Owner.Add<Empty4Raycast>();
        return content;
    }

    /// <summary>
    /// The finger goes down 200 pixels in steps of 10 while the list is at its start, so it pulls
    /// against the end. Y falls below zero there, which is why the checks negate it.
    /// </summary>
    [Theory]
    [InlineData(MovementType.Clamped, 0, 0)]
    [InlineData(MovementType.Elastic, 80, 0)]           // beyond its end it follows less than half as far, and springs back
    [InlineData(MovementType.Unrestricted, 190, 190)]   // all but the ten pixels that make a press a drag
    public void StopAtTheirEnds(MovementType movement, float held, float released)
    {
        using var list = new ListOnScreen(game);
        var content = Fill(list, 20, 100);
        list.Scroll.movementType = movement;
        game.Step();

        game.Input.Pointer(0, ListOnScreen.Middle);
        game.Input.Button(0, 0, true);
        game.Step();
        for (var i = 1; i <= 20; i++)
        {
            game.Input.Pointer(0, ListOnScreen.Middle - new Vector2(0, i * 10));
            game.Step();
        }

        Assert.Equal(held, -content.AnchoredPosition.Y, 1f);
        // The finger rests for a second before it lets go, so that no speed is left. Otherwise the
        // unrestricted list could glide on from 190.
        game.Step(60);
        game.Input.Button(0, 0, false);
        game.Step(90);
        Assert.Equal(released, -content.AnchoredPosition.Y, 0.01f);
    }

    /// <summary>
    /// The inner list only scrolls sideways, so a pull downwards has to reach the outer one.
    /// </summary>
    [Fact]
    public void ComeBackWhenTheListWithinThatIsDraggedGoesAway()
    {
        using var list = new ListOnScreen(game);
        var content = Fill(list, 20, 100);
        var inner = new SceneObject("inner", content.Owner);
        inner.Add(new UIRect { SizeDelta = new Vector2(300, 2000), AnchoredPosition = Vector2.Zero });
        inner.Add<Empty4Raycast>();
        inner.Add(new ScrollRectEx { content = new SceneObject("row", inner).Add<UIRect>(), vertical = false });
        inner.Add<DoubleScrollRectDrag>();
        game.Step();

        game.Input.Pointer(0, ListOnScreen.Middle);
        game.Input.Button(0, 0, true);
        game.Step();
        for (var i = 1; i <= 10; i++)
        {
            game.Input.Pointer(0, ListOnScreen.Middle - new Vector2(0, i * 10));
            game.Step();
        }

        Assert.True(content.AnchoredPosition.Y < -20);
        // The object under the finger goes while the button is still down. The outer list must
        // nevertheless notice the end of the drag and spring back to its start.
        inner.Active = false;
        game.Input.Button(0, 0, false);
        game.Step(90);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void GlideOnAndCanBeStopped()
    {
        using var list = new ListOnScreen(game);
        // With 10000 pixels of rows the glide does not run into the end, which would spoil the
        // comparison.
        var content = Fill(list, 100, 100);
        game.Step();
        game.Drag(ListOnScreen.Middle, ListOnScreen.Middle + new Vector2(0, 200));
        var let = content.AnchoredPosition.Y;
        game.Step(30);
        var glided = content.AnchoredPosition.Y;
        Assert.True(glided > let + 100);

        // A press holds it, even without a drag.
        game.Input.Button(0, 0, true);
        game.Step();
        var held = content.AnchoredPosition.Y;
        game.Input.Button(0, 0, false);
        game.Step(30);
        // Compared without tolerance: the press must take away all speed, not just slow the list
        // down.
        Assert.Equal(held, content.AnchoredPosition.Y);

        // The wheel does not need a finger, and stops at the end.
        game.Input.Wheel(-1);
        game.Step();
        Assert.Equal(held + 60, content.AnchoredPosition.Y);
        // One notch moves it by 60, so this would go far beyond the start. It has to be at 0 after
        // a single frame, without springing back.
        game.Input.Wheel(1000);
        game.Step();
        Assert.Equal(0, content.AnchoredPosition.Y);

        list.Scroll.contentMoveEnable = false;
        game.Drag(ListOnScreen.Middle, ListOnScreen.Middle + new Vector2(0, 200));
        Assert.Equal(0, content.AnchoredPosition.Y);
    }

    [Fact]
    public void HaveArrowsAndBars()
    {
        using var list = new ListOnScreen(game, isVertical: false);
        Fill(list, 9, 100);
        var view = list.Scroll;
        (view.GOArrowLeft, view.GOArrowRight) = (new SceneObject("left", list.Panel), new SceneObject("right", list.Panel));
        view.horizontalScrollbar = new SceneObject("bar", list.Panel).Add<Scrollbar>();
        game.Step();
        Assert.Equal((false, true), (view.GOArrowLeft.Active, view.GOArrowRight.Active));
        // Nine cells of 100 in a view of 300 show a third, and leave 600 to scroll. Half of that
        // is the -300 expected below.
        Assert.Equal(1 / 3f, view.horizontalScrollbar.Size, 0.001f);

        view.horizontalScrollbar.Value = 0.5f;
        game.Step();
        Assert.Equal(-300, list.Content.AnchoredPosition.X, 0.01f);
        Assert.Equal((true, true), (view.GOArrowLeft.Active, view.GOArrowRight.Active));

        view.ScrolllToHorizontalPercent(0, 1);
        game.Step();
        // This comes while the scroll to 0 is still under way and must replace it. If both went
        // on, the list would not end exactly at 1.
        view.ScrolllToHorizontalPercent(1, 0.5f);       // the last word counts
        game.Step(61);
        Assert.Equal(1, view.horizontalNormalizedPosition);
        Assert.Equal((true, false), (view.GOArrowLeft.Active, view.GOArrowRight.Active));

        // Narrower than the view of 300, the content has nowhere to scroll to, so the bar and both
        // arrows have to go.
        list.Content.Width = 200;
        game.Step(60);
        Assert.False(view.horizontalScrollbar.Owner.Active);
        Assert.Equal((false, false), (view.GOArrowLeft.Active, view.GOArrowRight.Active));
    }

    [Fact]
    public void FadeTheirBarsIn()
    {
        using var list = new ListOnScreen(game);
        Fill(list, 20, 100);
        var bar = new SceneObject("bar", list.Panel).Add<Scrollbar>();
        var image = bar.Owner.Add<Image>();
        // Off to the side, away from the middle where the finger comes down.
        bar.Owner.Rect!.AnchoredPosition = new Vector2(400, 0);
        (list.Scroll.IsBarHideWithAlpha, list.Scroll.IsBarHideWithDrag, list.Scroll.verticalScrollbar) = (true, true, bar);
        game.Step(60);
        Assert.Equal(0, image.Color.A);

        game.Input.Pointer(0, ListOnScreen.Middle);
        game.Input.Button(0, 0, true);
        game.Step();
        game.Input.Pointer(0, ListOnScreen.Middle + new Vector2(0, 50));
        game.Step(60);
        Assert.Equal(Color.White, image.Color);

        game.Input.Button(0, 0, false);
        game.Step(60);
        Assert.Equal(0, image.Color.A);
    }

    /// <summary>
    /// To have child i in the middle of a view of 500, X must be 250 - (i + 0.5) * 200: 150 for the
    /// first, -50 for the second, -250 for the third. At X = 0 the middle of the view lies 50 from
    /// the second child and 150 from the first, so the second is chosen without a touch.
    /// </summary>
    [Fact]
    public void ComeToRestWithAChildInTheMiddle()
    {
        using var list = new ListOnScreen(game, isVertical: false, width: 500);
        var content = Fill(list, 9, 200);
        content.Owner.Add(new WrapPrefabSize { CellSize = new Vector2(200, 500) });
        SceneObject? centred = null;
        list.Scroll.Owner.Add(new CenterChild { onCenter = child => centred = child });
        game.Step(60);
        Assert.Equal(content.Owner.Children[1], centred);
        Assert.Equal(-50, content.AnchoredPosition.X);

        // From -50 this leads to about -200, where the third child is nearer to the middle than
        // the second.
        list.Pull(new Vector2(-150, 0));
        game.Step(60);
        Assert.Equal(content.Owner.Children[2], centred);
        Assert.Equal(-250, content.AnchoredPosition.X);

        // The first can be pulled to the middle and no further.
        list.Pull(new Vector2(500, 0));
        // 150 lies beyond the ordinary start at 0, so the spring at the end must not pull the
        // content back from there.
        game.Step(120);
        Assert.Equal(150, content.AnchoredPosition.X, 0.1f);

        // Thrown against the end, too, and after a turn of the wheel.
        game.Drag(ListOnScreen.Middle, ListOnScreen.Middle - new Vector2(240, 0));
        game.Drag(ListOnScreen.Middle, ListOnScreen.Middle + new Vector2(240, 0));
        game.Step(180);
        Assert.Equal(150, content.AnchoredPosition.X, 0.1f);
        // The wheel has no release that could start the centring, yet the list must not stay
        // between two children.
        game.Input.Wheel(-2);
        game.Step(120);
        Assert.Equal(-50, content.AnchoredPosition.X, 0.1f);
    }

    [Fact]
    public void MapsComeToRestAtTheirPoints()
    {
        using var list = new ListOnScreen(game, isVertical: false, width: 500);
        var content = Fill(list, 9, 200);
        // The marks share the places of cells 2 and 6, whose middles are at 500 and 1300. Centred
        // in the view they give X = 250 - 500 = -250 and 250 - 1300 = -1050.
        var marks = new[] { 2, 6 }.Select(i => new SceneObject("mark", content.Owner) { LocalPosition = content.Owner.Children[i].LocalPosition }).ToArray();
        var map = content.Owner.Add(new CenterToPoint { Points = marks });
        // There are just two points, yet an index of 5 is accepted and leads to the last of them,
        // within one frame.
        map.CenterToChildByIndex(5);
        game.Step();
        Assert.Equal(-1050, content.AnchoredPosition.X, 0.01f);

        // From -1050 this leads to about -550, which is 300 from the first point and 500 from the
        // second. Cells without a mark are passed over, however near they are.
        list.Pull(new Vector2(500, 0));
        game.Step(120);
        Assert.Equal(-250, content.AnchoredPosition.X, 0.01f);
    }
}
