/*
 * Drives lists that turn page by page, a wheel of items and a panel that rests at one of two ends,
 * partly by finger and partly from Lua. C# objects are put into the Lua table V so that scripts
 * run with game.Run can call them, and Lua globals collect what the callbacks report. Pulls and
 * glides need frames to come to rest, hence the game.Step before the checks.
 */
namespace Brenk.Tests;

/// <summary>Lists that turn page by page, and wheels.</summary>
[Collection(RunningGame.Collection)]
public sealed class PageTests(RunningGame game)
{
    const string Item = "UI/Common/knot.tmpl";

    [Fact]
    public void TurnByPullsAndKeepTheirItems()
    {
        using var list = new ListOnScreen(game, isVertical: false, width: 400, height: 300);
        var dots = new SceneObject("dots", list.Panel);
        new SceneObject("dot", dots).Add<UIRect>();
        list.Content.Owner.Name = "pageView_units";
        list.Content.Owner.Add(new PageViewConfig
        {
            EachPageCount = 4, maxPerLine = 2, MoveType = PageViewConfig.eMoveType.Distance, pageIndex = dots.Add<PageIndex>(),
        });
        var loader = new ComViewLoader(list.Panel);
        loader.AddNames("pageView_units", eUIWidgetName.pageView_);
        loader.LoadWidget();
        game.Run("V = {}");
        LuaMgr.Instance.GetTable("V")!.Set("loader", loader);
        // With two dollar signs only {{Item}} is filled in, and single braces stay Lua tables.
        // Items are used again, so the table keeps the index that each one got last. The 7 is the
        // index of an item: at four per page it lies on page 7 / 4 = 1.
        game.Run($$"""
            Pages, Items, Centers, P = V.loader, {}, '', Brenk.UtilLua.GetHash('pageView_units')
            Pages:SetPageView(P, '{{Item}}', nil, function(item, index) Items[item] = index end)
            Pages:AddPageViewCenter(P, function(_, page) Centers = Centers .. page end)
            Pages:SetPageViewCount(P, 10, true)
            Pages:SetPageViewIndex(P, 7)
            """);
        game.RunUntil(() => Page() == 1);
        game.Step(20);
        // 10 items at 4 per page make 3 pages, and the single dot is multiplied to match.
        Assert.Equal(3, dots.Children.Count);

        list.Pull(new Vector2(-150, 0));        // too short
        game.Step(60);
        Assert.Equal(1, Page());
        list.Pull(new Vector2(-399, 0));
        game.Step(60);
        Assert.Equal(2, Page());
        Assert.Equal([false, false, true], dots.Children.Select(dot => dot.Get<Toggle>()!.IsOn));
        // Items 8 and 9 are all that the last page has. Items of another page may still be active,
        // so only the end of the sorted list is checked.
        game.Run("""
            local shown = {}
            for item, index in pairs(Items) do if item.ActiveInHierarchy then shown[#shown + 1] = index end end
            table.sort(shown)
            assert(table.concat(shown, ' '):find('8 9$'), table.concat(shown, ' '))
            """);

        // More pages, while the first is shown.
        game.Run("Pages:SetPageViewIndex(P, 0)");
        game.Step(20);
        game.Run("Pages:SetPageViewCount(P, 20, true)");
        game.Step(20);
        Assert.Equal([true, false, false, false, false], dots.Children.Select(dot => dot.Get<Toggle>()!.IsOn));

        // Without items and with very many it is as good.
        game.Run("Pages:SetPageViewCount(P, 0, true)");
        game.Step(5);
        Assert.Equal(-1, Page());
        // Item 9999 lies on page 9999 / 4 = 2499, yet fewer than five children have to do for 2500
        // pages.
        game.Run("Pages:SetPageViewCount(P, 10000, true) Pages:SetPageViewIndex(P, 9999)");
        game.Step(20);
        Assert.Equal(2499, Page());
        Assert.True(list.Content.Owner.Children.Count < 5);
        loader.Dispose();

        int Page() => loader.GetPageIndex(TextHash.Of("pageView_units"));
    }

    [Fact]
    public void AWheelTurnsToWhatIsPressed()
    {
        using var view = new WidgetView(game);
        var box = view["rect_box"];
        var template = new SceneObject("cup", view["rect_box"].Parent) { Active = false };
        template.Add<Image>();
        var pivot = new SceneObject("pivot", box.Parent);
        // Marks the top of the wheel: 100 above its middle, as much as R. The chosen item comes to
        // rest at this height.
        pivot.Add<UIRect>().AnchoredPosition = box.Rect!.AnchoredPosition + new Vector2(0, 100);
        box.SiblingIndex = int.MaxValue;

        // The first item lies to the right, so the wheel stands a quarter of a turn on.
        box.LocalEuler = new Vector3(0, 0, 90);
        var wheel = box.Add(new CircleLoop { ItemBase = template, Pivot = pivot, ItemNum = 6, SelectNum = 6, R = 100, HideNotNear = false });
        LuaMgr.Instance.GetTable("V")!.Set("wheel", wheel);
        game.Run("""
            W, Entries = V.wheel, {}
            W.OnResetItemIndex = function(item, entry) Entries[item] = entry end
            W.OnTweenCompelete = Hear 'rests'
            W:Init()
            assert(W:GetIndex() == 0)
            """);
        view.Heard();

        var second = box.Children.First(item => item.Name == "2");
        game.Click(second);
        game.RunUntil(() => wheel.GetIndex() == 2);
        game.Step(60);
        Assert.Equal(pivot.Position.Y, second.Position.Y, 0.01f);
        Assert.EndsWith("rests", view.Heard());

        // From 2 back to 5 it is three steps either way, to 1 only one.
        wheel.MoveToIndex(1);
        game.Step(60);
        Assert.Equal(1, wheel.GetIndex());

        // A tap may be over within a frame.
        var first = ViewMgr.Instance.Camera2DBack.ToScreen(box.Children.First(item => item.Name == "0").Position);
        game.Input.Pointer(0, new Vector2(first.X, first.Y));
        game.Input.Button(0, 0, true);
        game.Input.Button(0, 0, false);
        game.Step(60);
        Assert.Equal(0, wheel.GetIndex());
        wheel.MoveToIndex(1);
        game.Step(60);

        // 120 pixels are 18 degrees, and whoever holds still gives it no swing.
        foreach (var (pull, chosen) in new[] { (150, 1), (240, 2) })
        {
            var item = ViewMgr.Instance.Camera2DBack.ToScreen(second.Position);
            var place = new Vector2(item.X, item.Y);
            game.Input.Pointer(0, place);
            game.Input.Button(0, 0, true);
            game.Step();
            for (var i = 1; i <= 10; i++)
            {
                game.Input.Pointer(0, place + new Vector2(0, pull * i / 10));
                game.Step();
            }

            game.Step(3);
            game.Input.Button(0, 0, false);
            game.Step(60);
            Assert.Equal(chosen, wheel.GetIndex());
        }

        // SelecIndex takes effect without a frame. Afterwards the six items must still hold six
        // different indices.
        game.Run("W:SelecIndex(4) assert(W:GetIndex() == 4)");
        Assert.Equal([0, 1, 2, 3, 4, 5], box.Children.Select(item => item.Get<CircleLoopItemBase>()!.SelectIndex).Order());
    }

    [Theory]
    [InlineData(-90, 0, 0)]
    [InlineData(-140, -200, 1)]
    public void APanelSticksToItsEnds(int pull, int rest, int end)
    {
        using var list = new ListOnScreen(game, isVertical: false, width: 400, height: 300);
        // With anchor and pivot on the left edge, an X of 0 is the left end and 400 - 600 = -200
        // the right one.
        list.Content.AnchorMin = list.Content.AnchorMax = list.Content.Pivot = new Vector2(0, 0.5f);
        var panel = list.Scroll.Owner.Add(new StickOnBorder { ContentMid = new SceneObject("middle", list.Content.Owner).Add<UIRect>() });
        list.Scroll.Owner.Add<Empty4Raycast>();
        game.Run("V, Told = {}, ''");
        LuaMgr.Instance.GetTable("V")!.Set("panel", panel);
        // The listener gone is taken off again and must not be heard. The listener once takes
        // itself off while the end of the drag is being told, and the one after it must still get
        // its call.
        game.Run("""
            local function gone() Told = Told .. 'gone' end
            V.panel:AddBeginDragCall(function() Told = Told .. 'begin ' end)
            V.panel:AddBeginDragCall(gone)
            V.panel:RemoveBeginDragCall(gone)
            local function once() V.panel:RemoveEndDragCall(once) end
            V.panel:AddEndDragCall(once)
            V.panel:AddEndDragCall(function(place) Told = Told .. place end)
            """);
        game.Step();
        Assert.Equal((600, 200), (list.Content.Width, panel.Offset));

        // 90 of the 200 is too little and the panel returns to 0; 140 takes it to the other end,
        // which is told as 1.
        list.Pull(new Vector2(pull, 0));
        game.Step(60);
        Assert.Equal(rest, list.Content.AnchoredPosition.X, 0.1f);
        game.Run($"assert(Told == 'begin {end}', Told) Told = '' V.panel:SetToRight()");
        game.Step(3);
        Assert.Equal(-200, list.Content.AnchoredPosition.X);
        game.Run("assert(Told == 'begin 1', Told)");

        // Where drags are forbidden, nothing moves.
        game.Run("V.panel.IsCanDrag = false");
        list.Pull(new Vector2(150, 0));
        Assert.Equal(-200, list.Content.AnchoredPosition.X);
    }

    [Fact]
    public void WhatIsTiedToAPanelThatWasHiddenComesAfterIt()
    {
        using var list = new ListOnScreen(game, isVertical: false, width: 400, height: 300);
        list.Content.AnchorMin = list.Content.AnchorMax = list.Content.Pivot = new Vector2(0, 0.5f);
        var middle = new SceneObject("middle", list.Content.Owner);
        var panel = list.Scroll.Owner.Add(new StickOnBorder { ContentMid = middle.Add<UIRect>() });
        var follower = new SceneObject("follower", list.Panel);
        follower.Add<UIRect>();
        panel.AddMidSync(follower);
        game.Step();
        panel.MoveToRight();
        game.Step(5);
        // Hidden five frames after the move began, and compared without a frame in between, so the
        // follower has to be in place as soon as the panel is shown.
        panel.Owner.Active = false;
        panel.Owner.Active = true;
        Assert.Equal(middle.Position, follower.Position);
    }
}
