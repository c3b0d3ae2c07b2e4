/*
 * Checks how groups, fitters and layout elements share out room on a Board. Most tests build a
 * small tree, let one Step do the layout and compare sizes and edges, which Left and Top measure
 * from the parent's upper left corner. Restless and Faulty are components that misbehave on
 * purpose, to show that one of them cannot hang or stop the layout of the others.
 */
namespace Motor.Tests;

public sealed class LayoutTests : IDisposable
{
    readonly Board board = new();

    public void Dispose() => board.Dispose();

    [Fact]
    public void ALineSharesItsRoom()
    {
        var line = board.Add("line", width: 300, height: 50);
        // Padding runs left, bottom, right, top.
        line.Owner.Add(new LineGroup { ResizeChildren = true, Padding = new Vector4(10, 0, 10, 0), Spacing = new Vector2(10, 0) });
        var fixedOne = Child(line, new LayoutElement { PreferredWidth = 60, PreferredHeight = 20 });
        var gone = Child(line, new LayoutElement { PreferredWidth = 60 });
        var free = Child(line, new LayoutElement { PreferredWidth = 20, FlexibleWidth = 1, FlexibleHeight = 1 });
        gone.Owner.Active = false;

        board.Game.Step();

        Assert.Equal((10f, 60f, 20f), (Left(fixedOne), fixedOne.Width, fixedOne.Height));
        // Of 300, the padding leaves 280. The wishes 60 + 20 and one gap of 10 take 90, and the
        // other 190 go to the only flexible child: 20 + 190 = 210. The inactive child takes
        // neither room nor a gap.
        Assert.Equal((80f, 210f, 50f), (Left(free), free.Width, free.Height));

        gone.Owner.Active = true;
        board.Game.Step();
        // Now 60 + 60 + 20 and two gaps take 160, so 120 are left: 20 + 120 = 140, starting at 10
        // + 60 + 10 + 60 + 10 = 150.
        Assert.Equal((150f, 140f), (Left(free), free.Width));
    }

    [Theory]
    [InlineData(Align.UpperLeft, 0, 0)]
    [InlineData(Align.MiddleCenter, 100, 40)]
    [InlineData(Align.LowerRight, 200, 80)]
    public void ChildrenThatKeepTheirSizeAreAligned(Align align, float left, float top)
    {
        var line = board.Add("line", width: 240, height: 100);
        line.Owner.Add(new LineGroup { Vertical = true, Align = align });
        // The free room is 240 - 40 = 200 across and 100 - 20 = 80 down; the middle takes half of
        // each.
        var child = board.Add("child", line.Owner, width: 40, height: 20);

        board.Game.Step();

        Assert.Equal((left, top), (Left(child), Top(child)));
    }

    [Theory]
    [InlineData(GridLimit.None, 0, false, "0,0 50,0 0,50 50,50 0,100")]         // as many as fit side by side
    [InlineData(GridLimit.None, 0, true, "0,0 0,50 0,100 50,0 50,50")]
    [InlineData(GridLimit.Columns, 3, false, "0,0 50,0 100,0 0,50 50,50")]
    [InlineData(GridLimit.Columns, 3, true, "0,0 0,50 50,0 50,50 100,0")]
    [InlineData(GridLimit.Rows, 1, false, "0,0 50,0 100,0 150,0 200,0")]
    public void AGridFillsItsCells(GridLimit limit, int count, bool columnsFirst, string expected)
    {
        // Without a limit the size decides: two cells need 40 + 10 + 40 = 90 of the 110 across,
        // and three need 140 of the 150 down. With a limit, cells may reach beyond the grid.
        var grid = board.Add("grid", width: 110, height: 150);
        grid.Owner.Add(new GridGroup
        {
            CellSize = new Vector2(40), Spacing = new Vector2(10), Limit = limit, Count = count, ColumnsFirst = columnsFirst
        });
        var cells = Enumerable.Range(0, 5).Select(i => board.Add($"cell{i}", grid.Owner)).ToList();

        board.Game.Step();

        Assert.Equal(expected, string.Join(' ', cells.Select(cell => $"{Left(cell)},{Top(cell)}")));
        Assert.All(cells, cell => Assert.Equal((40f, 40f), (cell.Width, cell.Height)));
    }

    [Fact]
    public void FittersFollowTheirContentsAtOnceWhenAsked()
    {
        var outer = board.Add("outer", width: 10, height: 10);
        outer.Owner.Add(new ContentFitter { Horizontal = Fit.Preferred, Vertical = Fit.Preferred });
        outer.Owner.Add(new LineGroup { Vertical = true, Padding = new Vector4(1, 2, 3, 4) });
        var inner = board.Add("inner", outer.Owner);
        inner.Owner.Add(new ContentFitter { Horizontal = Fit.Preferred, Vertical = Fit.Min });
        var size = inner.Owner.Add(new LayoutElement { PreferredWidth = 70, MinHeight = 30 });

        // Works without a Step. The inner size must be settled before the outer one: 70 + 1 + 3 =
        // 74 wide and 30 + 2 + 4 = 36 high.
        Layout.Rebuild(outer);
        Assert.Equal((74f, 36f), (outer.Width, outer.Height));
        Assert.Equal((1f, 4f), (Left(inner), Top(inner)));

        // The change alone must mark the layout as outdated, up through inner to outer.
        size.PreferredWidth = 80;
        board.Game.Step();
        Assert.Equal(84, outer.Width);
    }

    [Fact]
    public void WhatFitsItsContentsKeepsThatSizeInAGroup()
    {
        LayoutGroup[] groups = [new GridGroup { CellSize = new Vector2(40) }, new LineGroup { ResizeChildren = true }];
        foreach (var group in groups)
        {
            var member = Child(board.Add("group").Owner.Add(group).Owner.Rect!, new LayoutElement { MinWidth = 70, PreferredWidth = 90, PreferredHeight = 40 });
            // Group and fitter both want to set the width. The fitter's minimum of 70 must win
            // over the grid's cell of 40 and the line's preferred 90, while the height stays with
            // the group.
            member.Owner.Add(new ContentFitter { Horizontal = Fit.Min });

            board.Game.Step(2);

            Assert.Equal((70f, 40f), (member.Width, member.Height));
        }

        Assert.Empty(board.Game.Log);       // nobody complains of a layout without rest
    }

    [Fact]
    public void WhoChangesWithEveryLayoutIsReportedOnce()
    {
        var restless = board.Add("restless").Owner.Add<Restless>();

        board.Game.Step(3);

        // Each change of width causes the next, so the layout must give up after a limited number
        // of rounds; the range covers all three frames.
        Assert.InRange(restless.Told, 10, 30);
        Assert.Single(board.Game.Log, entry => entry.Text.Contains("restless"));
    }

    [Fact]
    public void AComponentThatFailsStopsNobody()
    {
        board.Add("bad").Owner.Add<Faulty>().Owner.Add(new ContentFitter { Horizontal = Fit.Preferred });
        var good = board.Add("good").Owner.Add(new ContentFitter { Horizontal = Fit.Preferred }).Owner.Add(new LayoutElement { PreferredWidth = 30 });
        // The pointer lies over the faulty graphic, so that IsHit is called as well.
        board.Game.Input.Pointer(0, Board.Middle);

        board.Game.Step();

        Assert.Equal(30, good.Owner.Rect!.Width);
        Assert.Contains(board.Game.Log, entry => entry.Text.Contains("canvas/bad: Faulty.IsHit"));
        Assert.Contains(board.Game.Log, entry => entry.Text.Contains("canvas/bad: Faulty.ILayoutSize"));
    }

    UIRect Child(UIRect parent, LayoutElement size)
    {
        var rect = board.Add("child", parent.Owner);
        rect.Owner.Add(size);
        return rect;
    }

    /// <summary>
    /// LocalPosition leads from the parent's pivot to the child's, and Area is measured from its
    /// own pivot. With both pivots in the middle, a child 60 wide at -110 in a parent 300 wide
    /// gives -110 - 30 + 150 = 10.
    /// </summary>
    static float Left(UIRect rect) => rect.Owner.LocalPosition.X + rect.Area.X - rect.Owner.Parent!.Rect!.Area.X;
    /// <summary>
    /// Y grows upwards, so the distance from the top is the parent's upper edge less the child's.
    /// </summary>
    static float Top(UIRect rect) => rect.Owner.Parent!.Rect!.Area.Max.Y - rect.Owner.LocalPosition.Y - rect.Area.Max.Y;

    sealed class Faulty : Graphic, ILayoutSize
    {
        public int Priority => 0;
        public float Min(int axis) => throw new InvalidOperationException();
        public float Preferred(int axis) => throw new InvalidOperationException();
        public float Flexible(int axis) => throw new InvalidOperationException();
        public override bool IsHit(Vector2 screen, Camera? camera) => throw new InvalidOperationException();
    }

    sealed class Restless : Component
    {
        public int Told { get; private set; }

        /// <summary>
        /// Widening the rectangle from within the notice of its change makes the next notice due.
        /// </summary>
        protected override void OnRectChanged()
        {
            Told++;
            Owner.Rect!.Width++;
        }
    }
}
