/*
 * Opens test screens on the canvases of ViewMgr and checks who covers whom, which sorting orders
 * they get, what the camera leaves out and how the canvases follow the window. Screens are held
 * with using, so each is gone when its test ends and can't cover those of the next. The way of
 * hiding and the window size are global, so Dispose puts them back.
 */
namespace Brenk.Tests;

/// <summary>Screens that lie above each other: their order, and what covers what.</summary>
[Collection(RunningGame.Collection)]
public sealed class LayerTests(RunningGame game) : IDisposable
{
    const CANVAS_TAG Popups = CANVAS_TAG.ROOT_POPUP;

    static ViewMgr Views => ViewMgr.Instance;

    public void Dispose()
    {
        GameSettings.IsMoveUIAndUnVisible = false;
        Screen.SetSize(1136, 640, fullScreen: false);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyTheHighestPopupIsSeenAndTheNextComesBackWhenItCloses(bool isMoved)
    {
        GameSettings.IsMoveUIAndUnVisible = isMoved;
        using var low = new TestScreen(game, "PopupLow", Popups).Open();
        using var middle = new TestScreen(game, "PopupMiddle", Popups).Open();
        using var high = new TestScreen(game, "PopupHigh", Popups).Open();
        using var window = new TestScreen(game, "PopupWindow", Popups, isWindow: true).Open();
        // The window is on top but covers nothing, so the popup right below it stays visible,
        // while that popup covers the two under it.
        Assert.Equal([true, true, false, false], Covered());
        Assert.Equal(4, Views.GetOpenViewCount(Popups));

        window.Close();
        high.Close();
        Assert.False(middle.IsCovered);
        Assert.True(low.IsCovered);
        // When covered screens are moved away instead of hidden, being uncovered must also bring
        // them back to their place.
        Assert.Equal(Vector3.Zero, middle.Panel.ViewRootGO.LocalPosition);

        // Opened again, the lowest is the highest.
        low.Open();
        Assert.Equal((false, true), (low.IsCovered, middle.IsCovered));

        bool[] Covered() => [low.IsCovered, middle.IsCovered, high.IsCovered, window.IsCovered];
    }

    /// <summary>One that opens may open the next at once, or see that it has nothing to show.</summary>
    [Theory]
    [InlineData("PopupGuide", "U.OpenFacade('PopupNext', false)", "PopupNext")]
    [InlineData("PopupEmpty", "U.CloseFacade('PopupEmpty')", "PopupFirst")]
    public void TheHighestIsHereWhateverOthersDidAsTheyCame(string name, string script, string seen)
    {
        GameSettings.IsMoveUIAndUnVisible = true;
        using var first = new TestScreen(game, "PopupFirst", Popups).Open();
        using var next = new TestScreen(game, "PopupNext", Popups).Open();
        // Opened and closed beforehand, so that the script can open it again at once, while the
        // other popup is still entering.
        next.Close();
        using var opened = new TestScreen(game, name, Popups, inEnter: script).Open();
        game.Step();
        // Counts as seen what is both drawn in the frame and at its proper place; a popup that was
        // moved away fails the second test.
        Assert.Equal([seen], new[] { first, next, opened }.Where(popup => game.Frame.Shows(popup.Panel.ViewGO) && popup.Panel.ViewRootGO.LocalPosition == Vector3.Zero).Select(popup => popup.Mediator.GetModuleName()));
    }

    [Fact]
    public void APopupHidesWhatLiesBelowItFromTheCamera()
    {
        var main = Layers.Mask("UI_MAIN");
        using (new TestScreen(game, "PopupOver", Popups).Open())
        {
            Assert.Equal(0, Views.GetCam2D().Mask & main);
            // A script can show the main layer again although the popup is still open, and hide it
            // once more before the popup goes.
            game.Run("Brenk.UtilLua.SetCullingMask(false)");
            Assert.NotEqual(0, Views.GetCam2D().Mask & main);
            game.Run("Brenk.UtilLua.SetCullingMask(true)");
        }

        Assert.NotEqual(0, Views.GetCam2D().Mask & main);
    }

    /// <summary>
    /// The design is 1136 by 640. A wider window keeps the height and grows in width: 2000 by 1000
    /// gives 640 * 2 = 1280. A narrower one keeps the width: 1136 * 600 / 800 = 852. The loading
    /// canvas keeps the width in all three rows, so the wide window gives it 1136 / 2 = 568.
    /// </summary>
    [Theory]
    [InlineData(2000, 1000, 1280, 640, 568)]
    [InlineData(800, 600, 1136, 852, 852)]
    [InlineData(1136, 640, 1136, 640, 640)]
    public void TheyFitIntoTheWindowAsThePlayerSizesIt(int screenWidth, int screenHeight, float width, float height, float loadingHeight)
    {
        Screen.SetSize(screenWidth, screenHeight, fullScreen: false);
        game.Step(2);
        Assert.Equal(new Vector2(width, height), UtilLua.GetScreenSize());
        Assert.Equal(loadingHeight, Views.GetCanvasRect(CANVAS_TAG.ROOT_LOADING).Height);
    }

    [Fact]
    public void ALayerWithoutFreeOrdersBeginsAgain()
    {
        const CANVAS_TAG layer = CANVAS_TAG.ROOT_NOTIFY;
        using var first = new TestScreen(game, "NotifyFirst", layer).Open();
        using var second = new TestScreen(game, "NotifySecond", layer).Open();
        var canvas = new SceneObject("sign").Add<Canvas>();
        int last;
        // Uses up the layer's orders with one canvas: each call gives it a higher one, until the
        // numbers run out and it falls back.
        do
        {
            last = canvas.SortingOrder;
            Views.SetCanvasSortingOrder(canvas, layer);
        }
        while (canvas.SortingOrder > last);

        Assert.Equal(12000, last);
        // When the orders are used up, the open screens are numbered afresh from the layer's start
        // in their old sequence, and the canvas that asked comes after them. The next call for it
        // goes on from there.
        Assert.Equal([10005, 10010, 10015], new[] { first.Panel.mCanvas!, second.Panel.mCanvas!, canvas }.Select(screen => screen.SortingOrder));
        Views.SetCanvasSortingOrder(canvas, layer);
        Assert.Equal(10017, canvas.SortingOrder);
        canvas.Owner.Destroy();
    }

    [Fact]
    public void ALooseObjectLiesOnItsLayerUntilItsNumberIsCalled()
    {
        var layer = Views.GetCanvasRect(CANVAS_TAG.ROOT_TOP).Owner;
        var before = layer.Children.Count;
        game.Run($$"""
            local U = Brenk.UtilLua
            Night = U.AddPrefabByPath('{{TestScreen.Template}}', 6)
            U.DestroyPrefabByAudoID(U.AddPrefabByPath('{{TestScreen.Template}}', 6))
            """);
        // Waits for the loading to end, or a late second object would escape the count below.
        game.RunUntil(() => !AssetMgr.Instance.IsRunningTask());
        game.Step();
        Assert.Equal(before + 1, layer.Children.Count);
        Assert.InRange(layer.Children[^1].Get<Canvas>()!.SortingOrder, 12001, 14000);

        game.Run("Brenk.UtilLua.DestroyPrefabByAudoID(Night)");
        game.Step();
        Assert.Equal(before, layer.Children.Count);
        // With the last object gone, its template must be let go too.
        Assert.Null(GameMgr.Loader.Load(TestScreen.Template));
    }
}
