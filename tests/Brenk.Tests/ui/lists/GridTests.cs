/*
 * Tests WrapContent, which shows a long list with a few children that are filled again as rows
 * come into view. ListOnScreen sets up the view, by default 300 x 500; its Grid adds cell sizes, a
 * template and a fill callback that notes the row of each child, and Shown reads the rows of the
 * active children back in order. With rows of 100 five fit, and one more child covers the edge.
 * The content's Y is 250 at the top and grows by the distance scrolled. Most changes need
 * game.Step before they can be seen.
 */
namespace Brenk.Tests;

/// <summary>Lists that show any number of rows with few children.</summary>
[Collection(RunningGame.Collection)]
public class GridTests(RunningGame game)
{
    static WrapPrefabSize Cells(float width, float height) => new() { CellSize = new Vector2(width, height) };

    [Fact]
    public void FillOnlyRowsThatComeIntoView()
    {
        using var list = new ListOnScreen(game);
        var grid = list.Grid(100, Cells(300, 100));
        Assert.Equal([0, 1, 2, 3, 4, 5], list.Shown);
        Assert.Equal(10000, list.Content.Height);

        list.Fills = 0;
        // At 260 the view covers 260 to 760, which is rows 2 to 7. The children of 2 to 5 keep
        // their rows, so only 6 and 7 are filled.
        list.Pull(new Vector2(0, 260));
        Assert.Equal([2, 3, 4, 5, 6, 7], list.Shown);
        Assert.Equal(2, list.Fills);

        // However far it jumps, each child gets one place; and the way back has no gap.
        list.Scroll.verticalNormalizedPosition = 0;
        // The end lies at 10000 - 500 = 9500, where 95 to 99 are in view and the sixth child holds
        // 94. Pulling 240 back gives 9260, with the middle at 9510 in row 95.
        game.Step(2);
        Assert.Equal([94, 95, 96, 97, 98, 99], list.Shown);
        list.Pull(new Vector2(0, -240));
        Assert.Equal([92, 93, 94, 95, 96, 97], list.Shown);
        Assert.Equal(95, grid.CurIndex());
    }

    /// <summary>
    /// Rows run from 0 to count - 1, so row 100 of 100 is one past the last and must land where the
    /// list ends.
    /// </summary>
    [Theory]
    [InlineData(100, 50, false)]
    [InlineData(100, 50, true)]
    [InlineData(100, 0, false)]
    [InlineData(100, 100, false)]   // the end of the list
    [InlineData(4, 2, false)]       // nothing to scroll
    public void BringARowIntoView(int count, int row, bool isAtTop)
    {
        using var list = new ListOnScreen(game);
        var config = Cells(300, 100);
        config.curTargeType = isAtTop ? eCurTargeType.Top : eCurTargeType.Center;
        var grid = list.Grid(count, config);
        grid.MoveToIndex(row);

        // The row at the top edge. To be in the middle, row 50 needs two above it, which gives 48
        // and a Y of 5050; at the top it is 50 and 5250. The clamp stops at the end: 100 - 2 = 98
        // becomes 95, and with 4 rows it stays 0.
        var first = Math.Clamp(isAtTop ? row : row - 2, 0, Math.Max(0, count - 5));
        var seen = Enumerable.Range(first, Math.Min(count, 5));
        Assert.Equal(seen, seen.Intersect(list.Shown));
        Assert.Equal(first * 100 + 250, list.Content.AnchoredPosition.Y, 0.1f);

        // Gliding back from there ends in the same place as a jump.
        grid.ScrollToIndex(Math.Min(row, count) / 2, -1);
        game.Step(400);
        var glided = list.Content.AnchoredPosition;
        grid.MoveToIndex(row / 2);
        Assert.Equal(glided, list.Content.AnchoredPosition);
    }

    [Fact]
    public void StayFilledWhenTheirCountChanges()
    {
        using var list = new ListOnScreen(game);
        var grid = list.Grid(30, Cells(300, 100));
        grid.MoveToIndex(29);

        // So far down there are no rows any more: the list springs back to its new end.
        grid.SetCellCount(12, false, false);
        game.Step(120);
        Assert.Equal([7, 8, 9, 10, 11], list.Shown.TakeLast(5));

        // Also when it was on its way to a row that has gone.
        grid.SetCellCount(30, false, true);
        grid.ScrollToIndex(29, -1);
        game.Step(30);
        // The glide aims at row 29, past the new end; it has to come to rest at 700, which is a Y
        // of 950.
        grid.SetCellCount(12, false, false);
        game.Step(200);
        Assert.Equal(950, list.Content.AnchoredPosition.Y, 0.1f);

        grid.SetCellCount(3, false, false);
        game.Step(120);
        Assert.Equal([0, 1, 2], list.Shown);

        grid.SetCellCount(-1, false, false);
        Assert.Empty(list.Shown);
        Assert.Equal((-1, 0), (grid.CurIndex(), list.Content.Height));

        // Rows that a script has thrown away are made again.
        grid.SetCellCount(4, false, true);
        UtilLua.ClearChild(list.Content.Owner);
        game.Step();
        grid.SetCellCount(6, false, true);
        game.Step(10);
        Assert.Equal([0, 1, 2, 3, 4, 5], list.Shown);
    }

    [Fact]
    public void ShowEachRowOnceWheneverTheirCountChanges()
    {
        // As long as before, but with more rows in its last line.
        using var wide = new ListOnScreen(game);
        var cells = Cells(100, 100);
        cells.maxPerLine = 3;
        var grid = wide.Grid(37, cells);
        grid.MoveToIndex(36);
        grid.SetCellCount(39, false, false);
        Assert.Equal(Enumerable.Range(24, 15), wide.Shown.TakeLast(15));

        // Its last line goes, in which there was only one child.
        using var tall = new ListOnScreen(game);
        cells = Cells(100, 120);
        cells.maxPerLine = 3;
        // 16 rows make 6 lines, 15 make 5, which are 600 high. At the end, 100 down, the first
        // line still shows its last 20 pixels, so all 15 rows are there.
        grid = tall.Grid(16, cells);
        grid.SetCellCount(15, false, false);
        grid.MoveToIndex(14);
        Assert.Equal(Enumerable.Range(0, 15), tall.Shown);

        // Scrolled far while its children are still being made.
        using var list = new ListOnScreen(game);
        grid = list.Grid(2, Cells(300, 100));
        // No frame passes between the new count and the scroll. 41 rows leave 4100 - 500 = 3600 to
        // scroll, and 0.8 counts from the bottom: 720 down, rows 7 to 12.
        grid.SetCellCount(41, false, false);
        list.Scroll.verticalNormalizedPosition = 0.8f;
        game.Step(20);
        Assert.Equal([7, 8, 9, 10, 11, 12], list.Shown);
    }

    [Fact]
    public void FollowAJumpOfAHorizontalList()
    {
        using var list = new ListOnScreen(game, isVertical: false, width: 500);
        list.Grid(100, Cells(100, 500));
        // Of 10000 pixels 9500 can be scrolled. Half of that is 4750, in the midst of row 47, so
        // 48 to 51 are the four that are whole.
        foreach (var (place, first) in new[] { (1f, 95), (0f, 0), (0.5f, 48) })
        {
            list.Scroll.horizontalNormalizedPosition = place;
            game.Step(2);
            var seen = Enumerable.Range(first, 4);
            Assert.Equal(seen, seen.Intersect(list.Shown));
        }
    }

    [Fact]
    public void GoOnWhenTheyAreShownAgain()
    {
        using var list = new ListOnScreen(game);
        var grid = list.Grid(2, Cells(300, 100));
        grid.SetCellCount(100, false, true);
        game.Step(3);
        // Children are made over several frames; this makes sure that the list is hidden before it
        // has them all.
        Assert.True(list.Content.Owner.Children.Count < 6);

        list.Panel.Active = false;
        game.Step(5);
        grid.MoveToIndex(40);
        list.Panel.Active = true;
        game.Step(20);
        Assert.Equal(40, grid.CurIndex());

        // A glide that was cut off is at its end.
        grid.MoveToIndex(5);
        // From row 5 (a Y of 550) the glide to row 0 is cut off after three frames; being shown
        // again puts it at its goal at once.
        grid.ScrollToIndex(0, -1);
        game.Step(3);
        list.Panel.Active = false;
        list.Panel.Active = true;
        Assert.Equal(250, list.Content.AnchoredPosition.Y);

        // Not when the list was begun anew meanwhile.
        grid.ScrollToIndex(40, -1);
        // The last argument begins the list at its top again and drops the glide to row 40, so no
        // goal is left to jump to.
        grid.SetCellCount(90, false, true);
        list.Panel.Active = false;
        list.Panel.Active = true;
        Assert.Equal(250, list.Content.AnchoredPosition.Y);

        // A list that was hidden learns of its new count later.
        list.Panel.Active = false;
        grid.Count = 1;
        list.Panel.Active = true;
        Assert.Equal([0], list.Shown);
    }

    [Theory]
    [InlineData(true, 1, 3, 0, 150)]        // one below the other: three of 100 in 500
    [InlineData(false, 1, 3, 150, 200)]     // and side by side in 600 x 500
    [InlineData(true, 2, 3, 100, 150)]
    public void LieInTheMiddleWhenShort(bool isVertical, int perLine, int count, float left, float top)
    {
        using var list = new ListOnScreen(game, isVertical, width: isVertical ? 400 : 600);
        var config = Cells(100, 100);
        (config.CenterAlignment, config.maxPerLine) = (true, perLine);
        var grid = list.Grid(count, config);

        CheckPlace();

        // Also when the count has changed while nobody could see it.
        list.Panel.Active = false;
        grid.SetCellCount(count - 1, false, false);
        grid.SetCellCount(count, false, false);
        grid.SetCellCount(count + 1, false, false);
        list.Panel.Active = true;
        game.Step(10);
        Assert.Equal(Enumerable.Range(0, count + 1), list.Shown);
        // Each active child needs a place of its own; two on one spot would hide a row that Shown
        // still counts.
        Assert.Equal(count + 1, list.Content.Owner.Children.Where(child => child.Active).Select(child => child.LocalPosition).Distinct().Count());

        void CheckPlace()
        {
            // The position is that of the cell's middle, so half a cell of 100 comes off to get
            // its edge. Three rows at two per line make (3 + 2 - 1) / 2 = 2 lines, with (500 -
            // 200) / 2 = 150 above them.
            var first = list.Content.Owner.Children[0].Rect!.AnchoredPosition;
            var lines = (count + perLine - 1) / perLine;
            Assert.Equal(isVertical ? (400 - 100 * perLine) / 2f : left, first.X - 50);
            Assert.Equal(isVertical ? (500 - 100 * lines) / 2f : top, -first.Y - 50);
        }
    }

    [Fact]
    public void FollowTheSizesOfWindowAndRows()
    {
        using var list = new ListOnScreen(game);
        var grid = list.Grid(100, Cells(300, 100));
        grid.MoveToIndex(50);
        list.Scroll.Owner.Rect!.Height = 700;
        game.Step(20);
        Assert.Equal(50, grid.CurIndex());
        // 700 / 100 gives seven rows in view and one more child. Rows of 50 take 14 + 1 and rows
        // of 35 take 20 + 1; after a new size the list stands at row 0.
        Assert.Equal(8, list.Shown.Count());

        // Smaller rows need more children, too.
        grid.SetCellSize(300, 50);
        game.Step(20);
        Assert.Equal(Enumerable.Range(0, 15), list.Shown);

        var known = game.Log.Count;
        list.Panel.Active = false;
        grid.SetCellSize(300, 35);
        list.Panel.Active = true;
        game.Step(20);
        Assert.Equal(Enumerable.Range(0, 21), list.Shown);
        Assert.Equal(known, game.Log.Count);
    }

    [Fact]
    public void ShowWhatLiesBeyond()
    {
        using var list = new ListOnScreen(game);
        var config = Cells(300, 100);
        (config.DirectLeft, config.DirectRight, config.doScale) = (new SceneObject("up", list.Panel), new SceneObject("down", list.Panel), true);
        var (grid, seen) = (list.Grid(100, config), new List<int>());
        grid.AddCenterListener((_, index) => seen.Add(index));
        Assert.Equal((false, true), (config.DirectLeft.Active, config.DirectRight.Active));

        config.onClickRight();
        game.Step(60);
        config.onClickRight();
        game.Step(60);
        Assert.Equal((true, true), (config.DirectLeft.Active, config.DirectRight.Active));
        // At the top, row 2 is in the middle, 250 down. Each click moves on by one row, and the
        // listener hears each row once.
        Assert.Equal([2, 3, 4], seen);

        grid.MoveToIndex(100);
        Assert.Equal((true, false), (config.DirectLeft.Active, config.DirectRight.Active));

        // In the middle full size, half a view away 0.6 + 0.6 x 0.4; the largest is drawn last.
        var sizes = list.Content.Owner.Children.Select(child => child.LocalScale.X).ToList();
        Assert.Equal(1, sizes[^1], 0.001f);
        Assert.Equal(sizes.Order(), sizes);
    }

    [Fact]
    public void ComeToRestWithARowInTheMiddle()
    {
        using var list = new ListOnScreen(game, isVertical: false, width: 500);
        var config = Cells(200, 500);
        config.Spacing = new Vector2(20, 0);
        var grid = list.Grid(40, config);
        list.Scroll.Owner.Add<CenterChild>();
        grid.MoveToIndex(30);
        game.Step(60);
        Assert.Equal(30, RowInTheMiddle());

        // From one row to the next it is 200 + 20 = 220. 190 is more than half of that, so the
        // list goes on to 31 and not back to 30.
        list.Pull(new Vector2(-190, 0));
        game.Step(60);
        Assert.Equal(31, RowInTheMiddle());

        // The last one can be pulled to the middle and no further.
        grid.MoveToIndex(39);
        list.Pull(new Vector2(-400, 0));
        game.Step(90);
        Assert.Equal(39, RowInTheMiddle());

        int RowInTheMiddle()
        {
            // The child's place in the content and the content's place in the view cancel out when
            // the child lies in the middle.
            Assert.Equal(0, list.Content.AnchoredPosition.X + grid.CurCenterChild!.Rect!.AnchoredPosition.X, 0.1f);
            return grid.CurIndex();
        }
    }

    [Fact]
    public void TakeTheTemplateAskedForLast()
    {
        const string Known = "UI/Common/Night.tmpl", Slow = "UI/Loading/LoadingPanel.tmpl";
        using var list = new ListOnScreen(game);
        list.Content.Owner.Add(Cells(300, 100));
        Resource? held = null;
        GameMgr.Loader.LoadAsyncAsset(Known, (res, _) => (held = res).Retain());
        game.RunUntil(() => held != null);

        var grid = list.Content.Owner.Add<WrapContent>();
        grid.Set(Slow, null, null);
        grid.Set(Known, null, null);
        grid.Count = 1;
        game.Step(20);
        Assert.NotNull(Assert.Single(list.Content.Owner.Children).Find("moon"));

        // Until the next one is there, the children are those of the last.
        var pool = PoolUIViewItem.Instance;
        pool.mCachePath.Add(Slow);
        grid.Set(Slow, null, null);
        grid.UnLoad();
        // The pool is shared, so the path has to be gone before other tests run.
        pool.mCachePath.Clear();
        Assert.NotEmpty(list.Content.Owner.Children);
        held!.Release();
    }

    /// <summary>On a tab, for example, that nobody has opened before its screen was closed.</summary>
    [Fact]
    public void LetTheirTemplateGoAlsoWhenTheyWereNeverSeen()
    {
        const string Template = "UI/Common/Night.tmpl";
        Resource? held = null;
        GameMgr.Loader.LoadAsyncAsset(Template, (res, _) => (held = res).Retain());
        game.RunUntil(() => held != null);

        var tab = new SceneObject("tab") { Active = false };
        new SceneObject("grid", tab).Add<WrapContent>().Set(Template, null, null);
        var recycler = new SceneObject("recycler", tab).Add<RecycleScroller>();
        recycler.Controller = new ScrollerControllerLua(recycler, null, Template, null, null);
        new SceneObject("loop", tab).Add<PlenkoVerticalScrollRect>().Set(Template, null, null, null);
        ReloadChildCompoent.Get(new SceneObject("filler", tab), (ReloadChildCompoent.OnInitItem?)null, null, Template, null, null);
        game.RunUntil(() => !AssetMgr.Instance.IsRunningTask());
        // One hold is the test's own, and each of the four kinds of list on the hidden tab adds
        // one. Destroying the tab must give back exactly those four.
        Assert.Equal(5, held!.RetainCount);

        tab.Destroy();
        game.Step();
        Assert.Equal(1, held.RetainCount);
        held.Release();
    }

    [Fact]
    public void AreFilledByScripts()
    {
        using var list = new ListOnScreen(game);
        list.Content.Owner.Name = "grid_rows";
        list.Content.Owner.Add(Cells(300, 100));
        game.Scripts["RowsTest"] = """
            Rows, Calls = {}, ''
            function FillRows(loader, count)
              loader:AddNames('grid_rows', 9)
              loader:LoadWidget()
              local name = Brenk.UtilLua.GetHash('grid_rows')
              loader:SetGridCreateFinish(name, function() Calls = Calls .. 'all ' end)
              loader:SetGrid(name, 'UI/Common/Night.tmpl', function(child) Calls = Calls .. 'new ' end, function(child, index)
                if index == 1 then error('row 1 is broken') end
                Rows[index] = child
              end, 1)
              loader:SetGridCount(name, count, true)
            end
            """;
        LuaMgr.Instance.RequireFile("RowsTest");
        var loader = new ComViewLoader(list.Panel);
        var known = game.Log.Count;
        LuaMgr.Instance.CallFunction("FillRows", loader, 3);
        game.Step(20);

        // Row 1 fails in its callback, yet row 2 is filled, and the finish call comes once, after
        // all three children are made.
        game.Run("assert(Rows[0] and not Rows[1] and Rows[2] and Calls == 'new new new all ', Calls)");
        Assert.Contains(game.Log.Skip(known), entry => entry.Text.Contains("RowsTest.lua:8: row 1 is broken"));
        loader.Dispose();
    }
}
