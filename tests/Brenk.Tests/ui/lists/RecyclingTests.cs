namespace Brenk.Tests;

/// <summary>The two other lists that use their cells again: one with cells of any length, one with a script as its source.</summary>
[Collection(RunningGame.Collection)]
public sealed class RecyclingTests(RunningGame game) : IDisposable
{
    const string Cell = "UI/Common/Night.tmpl";

    const string Script = """
        Rows, Places, New = {}, {}, 0
        function NewRow(cell) New = New + 1 end
        function FillRow(cell, row, place) Rows[cell], Places[cell] = row, place end
        function RowsAre(...)
          local seen = {}
          for cell, row in pairs(Rows) do
            if cell.ActiveInHierarchy then table.insert(seen, row) end
          end
          table.sort(seen)
          local text = table.concat(seen, ' ')
          assert(text == table.concat({...}, ' '), text)
        end
        """;

    // Cells of a list without end wait in the pool for the next one, and hold their template.
    public void Dispose()
    {
        ModelPoolMgr.Instance.Clear(Cell);
        game.Step();
    }

    (ComViewLoader Loader, int Name) Bind(ListOnScreen list, SceneObject widget, eUIWidgetName kind)
    {
        game.Scripts["RecyclingTest"] = Script;
        LuaMgr.Instance.RequireFile("RecyclingTest");
        game.Run("Rows, Places, New = {}, {}, 0");
        var loader = new ComViewLoader(list.Panel);
        loader.AddNames(widget.Name, kind);
        loader.LoadWidget();
        return (loader, TextHash.Of(widget.Name));
    }

    static LuaFunction Function(string name) => LuaMgr.Instance.GetFunction(name)!;

    [Theory]
    [InlineData(eScrollType.Verticle)]
    [InlineData(eScrollType.Horizontal)]
    public void ListsMayHaveNoEnd(eScrollType way)
    {
        using var list = new ListOnScreen(game, width: 500);
        var back = way == eScrollType.Verticle ? new Vector2(0, -1) : new Vector2(1, 0);
        var view = new SceneObject("loop_rect_rows", list.Panel);
        (view.Add<UIRect>().Width, view.Rect!.Height) = (500, 500);
        view.Add<Empty4Raycast>();
        view.Add(new WrapPrefabSize { scrollType = way });
        var content = new SceneObject("content", view).Add<UIRect>();
        content.Fill();

        // Each cell fills the view, and the next one waits just beyond.
        var (loader, name) = Bind(list, view, eUIWidgetName.loop_rect_);
        loader.SetLoopRect(name, Cell, Function("NewRow"), Function("FillRow"), content);
        loader.SetLoopRectCount(name, 3);
        game.Step(5);
        game.Run("RowsAre()");

        loader.SetLoopRectIndex(name, 0);
        game.Run("RowsAre(0, 1)");
        Assert.Equal(Vector2.Zero, content.AnchoredPosition);
        list.Pull(back * 200);
        game.Step(60);
        Assert.Equal(0, content.AnchoredPosition.Length(), 0.01f);

        loader.SetLoopRectCount(name, -1);
        loader.SetLoopRectIndex(name, 7);
        list.Pull(back * 210);
        game.Run("RowsAre(6, 7)");
        Assert.All(content.Owner.Children, cell => Assert.Equal(Vector3.One, cell.LocalScale));

        // Beyond its end, or before its start, there is nothing to begin with.
        loader.SetLoopRectCount(name, 3);
        loader.SetLoopRectIndex(name, 20);
        game.Run("RowsAre(1, 2)");
        loader.SetLoopRectIndex(name, -5);
        game.Run("RowsAre(0, 1)");

        // The rows that are seen are no more: it goes back to its new end.
        loader.SetLoopRectCount(name, 2);
        loader.SetLoopRectRefresh(name);
        game.Step(120);
        game.Run("RowsAre(0, 1)");
        loader.Dispose();
    }

    [Fact]
    public void ScriptsAreTheSourceOfAList()
    {
        using var list = new ListOnScreen(game);
        list.Scroll.Owner.Name = "recycle_scv_rows";
        list.Scroll.Owner.Add(new RecycleScroller { CellSize = 100 });
        var (loader, name) = Bind(list, list.Scroll.Owner, eUIWidgetName.recycle_scv_);
        loader.SetRecycleSCVController(name, Cell, Function("NewRow"), Function("FillRow"));
        game.Step(5);
        game.Run("RowsAre()");

        loader.SetRecycleSCVCount(name, 50);
        game.Run("RowsAre(0, 1, 2, 3, 4)");
        list.Pull(new Vector2(0, 260));
        game.Run("RowsAre(2, 3, 4, 5, 6, 7) assert(New == 6)");
        loader.SetRecycleSCVIndex(name, 49);
        game.Run("RowsAre(45, 46, 47, 48, 49)");

        // In a loop the shorter way from the last row to the first is forward.
        loader.SetRecycleSCVLoop(name, true);
        loader.SetRecycleSCVIndex(name, 49);
        game.Run("RowsAre(0, 1, 2, 3, 49) for cell, row in pairs(Rows) do if row == 49 and cell.ActiveInHierarchy then assert(Places[cell] == -1) end end");

        // Another template, and rows before it is loaded. One asked for before, which comes later, makes no cells.
        Assets.LoadFrames = 3;
        loader.SetRecycleSCVController(name, "UI/Common/seal.tmpl", Function("NewRow"), Function("FillRow"));
        Assets.LoadFrames = 1;
        loader.SetRecycleSCVController(name, "UI/Common/knot.tmpl", Function("NewRow"), Function("FillRow"));
        loader.SetRecycleSCVCount(name, 3);
        game.Step(5);
        list.Pull(new Vector2(0, 50));
        Assert.All(list.Content.Owner.Children, cell => Assert.Equal("knot", cell.Name));
        loader.Dispose();
    }

    /// <summary>Scripts may let cells shrink towards the ends of the view.</summary>
    [Theory]
    [InlineData(true, "0.00 0.29 0.29 0.57 0.57")]
    [InlineData(false, "")]
    public void VerticalListsTellHowFarFromTheMiddleTheirCellsAre(bool isVertical, string shares)
    {
        using var list = new ListOnScreen(game, isVertical, 500);
        list.Scroll.Owner.Name = "recycle_scv_rows";
        list.Scroll.Owner.Add(new RecycleScroller { CellSize = 100 });
        var (loader, name) = Bind(list, list.Scroll.Owner, eUIWidgetName.recycle_scv_);
        loader.SetRecycleSCVController(name, Cell, Function("NewRow"), Function("FillRow"));
        loader.SetRecycleSCVCount(name, 50);
        game.Step(5);
        game.Run("Shares = {} function Near(cell, share) Shares[cell] = ('%.2f'):format(share) end");
        loader.SetAdjustPosCall(name, Function("Near"), 0, 1);
        loader.SetRecycleSCVIndex(name, 10);
        game.Step();
        game.Run($$"""
            local all = {}
            for _, share in pairs(Shares) do table.insert(all, share) end
            table.sort(all)
            assert(table.concat(all, ' ') == '{{shares}}', table.concat(all, ' '))
            """);
        loader.Dispose();
    }
}
