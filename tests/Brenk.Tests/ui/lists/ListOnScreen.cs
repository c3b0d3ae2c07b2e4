namespace Brenk.Tests;

/// <summary>A list in the middle of the screen, above everything else. One unit of it is one pixel.</summary>
internal sealed class ListOnScreen : IDisposable
{
    readonly RunningGame mGame;

    public ListOnScreen(RunningGame game, bool isVertical = true, float width = 300, float height = 500)
    {
        mGame = game;
        Panel = new SceneObject("panel");
        Panel.Add<UIRect>().Fill();
        ViewMgr.Instance.AddToAndCanvas(CANVAS_TAG.ROOT_ABSOLUTE_TOP, Panel);

        var view = new SceneObject("list", Panel);
        (view.Add<UIRect>().Width, view.Rect!.Height) = (width, height);
        Content = new SceneObject("content", view).Add<UIRect>();
        Scroll = view.Add(new ScrollRectEx { content = Content, horizontal = !isVertical, vertical = isVertical });
    }

    public SceneObject Panel { get; }
    public ScrollRectEx Scroll { get; }
    public UIRect Content { get; }

    /// <summary>Where the finger goes down.</summary>
    public static Vector2 Middle => new(Screen.Width / 2f, Screen.Height / 2f);

    /// <summary>What each child shows now, in the order that they lie in.</summary>
    public Dictionary<SceneObject, int> Rows { get; } = [];

    /// <summary>How often a row was filled.</summary>
    public int Fills { get; set; }

    public IEnumerable<int> Shown => Content.Owner.Children.Where(child => child.Active).Select(child => Rows[child]).Order();

    public static SceneObject Cell(float width, float height)
    {
        var cell = new SceneObject("cell") { Active = false };
        (cell.Add<UIRect>().Width, cell.Rect!.Height) = (width, height);
        return cell;
    }

    /// <summary>Makes a grid of it, whose children are all there.</summary>
    public WrapContent Grid(int count, WrapPrefabSize config)
    {
        Content.Owner.Add(config);
        var grid = Content.Owner.Add<WrapContent>();
        grid.Set(Cell(config.CellSize.X, config.CellSize.Y), null, (child, index) =>
        {
            Rows[child] = index;
            Fills++;
        });
        grid.SetCellCount(count, false, true);
        mGame.Step(40);
        return grid;
    }

    /// <summary>Pulls with the finger and holds still before it lets go.</summary>
    public void Pull(Vector2 way)
    {
        mGame.Input.Pointer(0, Middle);
        mGame.Input.Button(0, 0, true);
        mGame.Step();
        for (var i = 1; i <= 10; i++)
        {
            mGame.Input.Pointer(0, Middle + way * i / 10);
            mGame.Step();
        }

        mGame.Step(60);
        mGame.Input.Button(0, 0, false);
        mGame.Step();
    }

    public void Dispose()
    {
        Panel.Destroy();
        mGame.Step();
        ModelPoolMgr.Instance.Clear();      // cells that wait there hold their templates
        mGame.Step();
    }
}
