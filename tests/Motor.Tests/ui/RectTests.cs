/*
 * Checks UIRect, which derives place and size from anchors, pivot and the parent's rectangle, and
 * Canvas, which fits itself to its camera's picture. Each test, and each row of data, gets a new
 * Board whose canvas units are pixels, so the expected numbers can be worked out by hand. Many of
 * them read a value right after a change, without a Step, because rectangles must follow at once;
 * meshes and a new screen size are checked after a frame.
 */
namespace Motor.Tests;

public sealed class RectTests : IDisposable
{
    readonly Board board = new();

    public void Dispose() => board.Dispose();

    // A parent of 200 x 100 whose pivot is its lower left corner.
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 10, 20, 50, 30, 110, 70, 50, 30)]     // hangs on the middle
    [InlineData(0, 0, 0, 0, 0, 10, 20, 50, 30, 10, 20, 50, 30)]                     // on the lower left corner
    [InlineData(0, 0, 1, 1, 0.5f, 0, 0, -20, -10, 100, 50, 180, 90)]                // stretched, with a margin
    [InlineData(0, 1, 1, 1, 0, 5, -40, 0, 40, 5, 60, 200, 40)]                      // a strip along the upper edge
    public void SizeAndPlaceFollowTheParent(
        float minX, float minY, float maxX, float maxY, float pivot, float x, float y, float deltaX, float deltaY,
        float placeX, float placeY, float width, float height)
    {
        var parent = board.Add("parent", width: 200, height: 100);
        parent.Pivot = Vector2.Zero;
        var rect = board.Add("rect", parent.Owner, x, y, deltaX, deltaY);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(minX, minY), new(maxX, maxY), new(pivot));

        // The place is counted from the point between the anchors that the pivot picks. In the
        // strip, the anchors lie at the upper edge, so Y is 100 - 40 = 60, and the width is the
        // parent's 200 plus a delta of 0.
        Assert.Equal(new Vector3(placeX, placeY, 0), rect.Owner.LocalPosition);
        Assert.Equal(new Rect(-width * pivot, -height * pivot, width, height), rect.Area);

        // The offsets say the same in another way.
        var (min, max) = (rect.OffsetMin, rect.OffsetMax);
        (rect.AnchoredPosition, rect.SizeDelta) = (Vector2.Zero, Vector2.Zero);
        (rect.OffsetMin, rect.OffsetMax) = (min, max);
        // Place and size were set to zero before, so only the offsets can have brought them back.
        Assert.Equal(new Vector2(x, y), rect.AnchoredPosition);
        Assert.Equal(new Vector2(deltaX, deltaY), rect.SizeDelta);
    }

    [Fact]
    public void WhatIsStretchedGrowsAtOnce()
    {
        var parent = board.Add("parent");
        var inner = board.Add("inner", parent.Owner);
        inner.Fill();
        var deep = board.Add("deep", inner.Owner);
        deep.Fill();

        parent.Width = 300;

        // The new width has to pass through two stretched levels; the height was not touched.
        Assert.Equal(300, deep.Width);
        Assert.Equal(100, deep.Height);
    }

    [Fact]
    public void WhoeverIsWokenByANewParentHasItsSize()
    {
        var off = board.Add("off").Owner;
        // Being inactive keeps Woken's OnEnable from running until the object gets an active
        // parent.
        off.Active = false;
        var inner = new SceneObject("inner", off);
        inner.Add<UIRect>().Fill();
        var woken = inner.Add<Woken>();

        inner.SetParent(board.Add("wide", width: 300).Owner, keepWorld: false);

        // The rectangle must take the new parent's size before components are enabled, or Woken
        // would have noted the old 100.
        Assert.Equal(300, woken.Width);
    }

    [Fact]
    public void GraphicsAreBuiltInTheirNewSize()
    {
        var rect = board.Add("plate");
        var plate = rect.Owner.Add(new Plate([]));
        board.Game.Step();

        rect.Width = 30;
        board.Game.Step();

        // The pivot is in the middle, so the right edge of a plate 30 wide lies at 15; a mesh left
        // from the first frame would still say 50.
        Assert.Equal(15, plate.Mesh.Vertices[2].Position.X);
    }

    [Fact]
    public void AnObjectThatGainsARectangleStaysWhereItIs()
    {
        var parent = board.Add("parent", width: 200, height: 200);
        parent.Pivot = Vector2.Zero;
        var o = new SceneObject("late", parent.Owner) { LocalPosition = new Vector3(30, 40, 5) };

        var rect = o.Add<UIRect>();

        Assert.Equal(new Vector3(30, 40, 5), o.LocalPosition);
        // The new rectangle hangs on the parent's middle, (100, 100) from its lower left corner:
        // 30 - 100 = -70 and 40 - 100 = -60.
        Assert.Equal(new Vector2(-70, -60), rect.AnchoredPosition);

        o.LocalPosition = Vector3.Zero;
        Assert.Equal(new Vector2(-100, -100), rect.AnchoredPosition);

        // The numbers stay when the parent changes, unless the place in the world is to stay.
        var other = board.Add("other", x: 300);
        o.SetParent(other.Owner, keepWorld: false);
        // The other parent has its pivot in its middle, where the anchors are too, so the anchored
        // position is now also the local one.
        Assert.Equal(new Vector3(-100, -100, 0), o.LocalPosition);
        var place = o.Position;
        o.SetParent(parent.Owner, keepWorld: true);
        Assert.True(Vector3.Distance(place, o.Position) < 0.001f);
    }

    [Fact]
    public void ACanvasFillsItsCamerasPicture()
    {
        var canvas = board.Canvas;
        Assert.Equal(new Vector2(1136, 640), canvas.Owner.Rect!.Area.Max * 2);

        var scaler = canvas.Owner.Add(new CanvasScaler { Reference = new Vector2(568, 320), Match = 1 });
        // Match 1 follows the height: 640 / 320 gives a scale of 2, and 1136 / 2 = 568.
        Assert.Equal(568, canvas.Owner.Rect.Width);

        scaler.Reference = new Vector2(1136, 640);
        Screen.SetSize(2000, 1000, false);
        board.Game.Step();
        // The scale is 1000 / 640 = 1.5625, and 2000 / 1.5625 = 1280.
        Assert.Equal((1280f, 640f), (canvas.Owner.Rect.Width, canvas.Owner.Rect.Height));

        scaler.Match = 0;
        // Match 0 follows the width: the scale is 2000 / 1136, which makes 1000 pixels 568 units
        // high. No Step is needed.
        Assert.Equal((1136f, 568f), (canvas.Owner.Rect.Width, canvas.Owner.Rect.Height));

        // Wherever the camera is and however it looks, the corners of the canvas are those of the screen.
        (board.Camera.Orthographic, board.Camera.Owner.Position) = (false, new Vector3(5, 6, 7));
        board.Camera.Owner.Euler = new Vector3(20, 130, 0);
        // A pivot away from the middle shows that the canvas is placed by its corners and not by
        // its pivot.
        canvas.Owner.Rect.Pivot = new Vector2(0, 1);
        board.Game.Step();
        Span<Vector3> corners = stackalloc Vector3[4];
        canvas.Owner.Rect.Corners(corners);
        // Corners 0 and 2 are the lower left and the upper right one; Z is the distance from the
        // camera.
        var (low, high) = (board.Camera.ToScreen(corners[0]), board.Camera.ToScreen(corners[2]));
        Assert.True(Vector3.Distance(new Vector3(0, 0, 100), low) < 0.1f, $"{low}");
        Assert.True(Vector3.Distance(new Vector3(2000, 1000, 100), high) < 0.1f, $"{high}");

        // Back in the world it stays there.
        canvas.Mode = CanvasMode.World;
        var place = canvas.Owner.Position;
        board.Camera.Owner.Position = Vector3.Zero;
        board.Game.Step();
        Assert.Equal(place, canvas.Owner.Position);
    }

    [Fact]
    public void APointOfTheScreenFallsOnTheRectanglesPlane()
    {
        var rect = board.Add("rect", x: 100);
        rect.Pivot = Vector2.Zero;

        Assert.True(rect.FromScreen(Board.Middle + new Vector2(110, 20), null, out var world));
        // The pivot lies 100 right of the middle, so a point 110 right and 20 up is (10, 20) from
        // it.
        var local = rect.Owner.PointToLocal(world);
        Assert.True(Vector3.Distance(new Vector3(10, 20, 0), local) < 0.01f, $"{local}");

        rect.Owner.Euler = new Vector3(0, 90, 0);
        // Turned by 90 degrees, the plane is seen edge-on and the line of sight never crosses it.
        Assert.False(rect.FromScreen(Board.Middle, null, out _));
    }

    sealed class Woken : Component
    {
        public float Width { get; private set; }

        /// <summary>
        /// Keeps the width as it is at the moment of waking, so later corrections cannot hide a
        /// wrong one.
        /// </summary>
        protected override void OnEnable() => Width = Owner.Rect!.Width;
    }
}
