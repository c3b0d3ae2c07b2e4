/*
 * Checks which pointer events reach graphics and colliders, and in what order, by feeding input to
 * a headless board and reading the diary that the plates write. Add puts plates at the middle
 * unless told otherwise, so later ones cover earlier ones. Input takes effect with the next step
 * of the game, and Drag and Click of the headless game stand for whole movements. Hits asks the
 * event system directly what lies under a point, front first.
 */
namespace Motor.Tests;

public sealed class PointerTests : IDisposable
{
    readonly Board board = new();
    readonly List<string> diary = [];

    InputFrame Input => board.Game.Input;

    public void Dispose() => board.Dispose();

    [Fact]
    public void AClickWithinOneFrameCounts()
    {
        Add(new Plate(diary), "button");

        Input.Pointer(0, Board.Middle);
        Input.Button(0, 0, true);
        Input.Button(0, 0, false);
        board.Game.Step();

        Assert.Equal(["button enter", "button down", "button up", "button click"], diary);
        // Both edges are seen in the same frame although the button is up again by its end; the
        // next frame must clear them.
        Assert.True(Motor.Input.Pressed(0) && Motor.Input.Released(0) && !Motor.Input.IsDown(0));

        board.Game.Step();
        Assert.False(Motor.Input.Pressed(0) || Motor.Input.Released(0));

        // Nor does it matter that another button is held.
        Input.Button(0, 1, true);
        board.Game.Step();
        diary.Clear();
        Input.Button(0, 0, true);
        Input.Button(0, 0, false);
        board.Game.Step();
        // The first "up" belongs to the button that was already held: the new press ends it before
        // it begins its own. There is no "enter", as the pointer has not left.
        Assert.Equal(["button up", "button down", "button up", "button click"], diary);
    }

    [Fact]
    public void ADragTargetIsClickedAtTheEndOfItsDrag()
    {
        var sledge = Add(new Sledge(diary), "sledge");

        board.Game.Drag(Board.Middle, Board.Middle + new Vector2(40, 0), frames: 2);

        // Of a target that is itself dragged, the click is kept and comes between the release and
        // the end of the drag.
        Assert.Equal(
            ["sledge enter", "sledge down", "sledge init", "sledge begin", "sledge drag", "sledge drag", "sledge up", "sledge click", "sledge end"],
            diary);
        Assert.Equal(new Vector2(40, 0), sledge.Way);
    }

    [Fact]
    public void ADragTakesAButtonsClickAway()
    {
        var sledge = Add(new Sledge(diary), "list");
        Add(new Plate(diary), "button", sledge.Owner);

        // A way of 8 is still too short to begin a drag, so the button inside the list gets its
        // click. With 20, below, the list takes over: the button hears "up" before "list begin",
        // and no click follows.
        board.Game.Drag(Board.Middle, Board.Middle + new Vector2(8, 0), frames: 1);
        Assert.Equal(["button enter", "list enter", "button down", "list init", "button up", "button click"], diary);

        diary.Clear();
        board.Game.Drag(Board.Middle, Board.Middle + new Vector2(20, 0), frames: 1);
        Assert.Equal(["button down", "list init", "button up", "list begin", "list drag", "list end"], diary);
    }

    [Fact]
    public void AnotherButtonTakesNothingFromADrag()
    {
        var sledge = Add(new Sledge(diary), "sledge");
        Input.Pointer(0, Board.Middle);
        Input.Button(0, 0, true);
        board.Game.Step();

        for (var way = 20; way <= 60; way += 20)
        {
            Input.Pointer(0, Board.Middle + new Vector2(way, 0));
            // The second button is down only in the frame of 40 and let go in that of 60; the
            // three moves of 20 must still add up to 60.
            Input.Button(0, 1, way == 40);
            board.Game.Step();
        }

        Assert.Equal(60, sledge.Way.X);
    }

    [Fact]
    public void AReleaseBesideTheButtonIsNoClick()
    {
        Add(new Plate(diary), "button");

        board.Game.Drag(Board.Middle, Vector2.One, frames: 1);

        Assert.Equal(["button enter", "button down", "button exit", "button up"], diary);
    }

    [Fact]
    public void AHandlerMaySwitchAllInputOff()
    {
        Add(new Sledge(diary), "button").Heard = what => board.Events.Enabled = what != "click";

        board.Game.Drag(Board.Middle, Board.Middle + new Vector2(20, 0), frames: 1);

        // Switching off during the click must not leave the drag open: its end and the exit are
        // still told. The press that follows then adds nothing to the diary.
        Assert.Equal(["button click", "button end", "button exit"], diary[^3..]);
        Input.Button(0, 0, true);
        Input.Button(0, 0, false);
        board.Game.Step();
        Assert.Equal("button exit", diary[^1]);
        Assert.DoesNotContain(board.Game.Log, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void HitsFollowTheDrawingOrder()
    {
        Add(new Plate(diary), "first");
        var second = Add(new Plate(diary), "second");
        var child = Add(new Plate(diary), "child", second.Owner);
        Assert.Equal(["child", "second", "first"], Hits());

        // Moving the parent to the back takes its child along, but the child stays in front of its
        // parent.
        second.Owner.SiblingIndex = 0;
        Assert.Equal(["first", "child", "second"], Hits());

        child.Owner.Add(new Canvas { OverrideSorting = true, SortingOrder = 5 });
        Assert.Equal(["first", "second"], Hits());      // a nested canvas needs its own raycaster
        child.Owner.Add<Raycaster>();
        Assert.Equal(["child", "first", "second"], Hits());

        second.RaycastTarget = false;
        var group = child.Owner.Add(new CanvasGroup { BlocksRaycasts = false });
        Assert.Equal(["first"], Hits());
        // The group is switched off first so that it cannot be the reason for the empty list.
        // Layer 3 would need the bit 8 in the mask of the camera, which has only 1.
        group.Enabled = false;
        board.Canvas.Owner.Layer = 3;
        board.Camera.Mask = 1;
        Assert.Empty(Hits());
    }

    [Fact]
    public void MasksCutHitsAway()
    {
        var window = board.Add("window", width: 50, height: 50);
        window.Owner.Add<RectMask>();
        var plate = Add(new Plate(diary), "plate", window.Owner);

        // The window is 50 wide, so it reaches 25 from the middle: 20 is inside and 30 is cut off.
        // The plate itself is wider, as the last check shows once it ignores the mask.
        Assert.Equal(["plate"], Hits(20));
        Assert.Empty(Hits(30));
        plate.Maskable = false;
        Assert.Equal(["plate"], Hits(30));
    }

    [Fact]
    public void CollidersHearOfPressesThatTheInterfaceDoesNotCover()
    {
        var box = new SceneObject("box") { Position = new Vector3(0, 0, 50) };
        box.Add(new BoxCollider { Size = new Vector3(200) });
        box.Add(new Pressed(diary));

        board.Game.Drag(Board.Middle, Vector2.Zero, frames: 1);
        Assert.Equal(["pressed", "dragged", "let go"], diary);

        diary.Clear();
        var plate = Add(new Plate([]), "plate");
        board.Game.Step();
        board.Game.Click(plate.Owner);
        Assert.Empty(diary);
    }

    [Fact]
    public void AFrameWithoutNewsAllocatesNothing()
    {
        for (var i = 0; i < 100; i++)
            Add(new Plate(diary), "plate");
        Input.Pointer(0, Board.Middle);
        board.Game.Step(100);

        // The steps before this let everything that is made only once be made. The count of the
        // thread only grows, so an equal number means that nothing was allocated. Pointers and
        // Canvases are stepped directly to leave the rest of the frame out, and the pointer
        // trembles by one pixel without leaving the plates.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            Input.Pointer(0, Board.Middle + new Vector2(i % 2, 0));
            Pointers.Step(Input);
            Canvases.Step();
        }

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    T Add<T>(T plate, string name, SceneObject? parent = null, float x = 0) where T : Graphic =>
        board.Add(name, parent, x).Owner.Add(plate);

    List<string> Hits(float x = 0)
    {
        // Changes made by the test are taken up by a frame before the hits are asked for.
        board.Game.Step();
        var hits = new List<UIHit>();
        board.Events.HitAll(Board.Middle + new Vector2(x, 0), hits);
        return hits.ConvertAll(hit => hit.Object!.Name);
    }

    sealed class Pressed(List<string> diary) : Component, IColliderPress
    {
        public void OnColliderDown() => diary.Add("pressed");
        public void OnColliderDrag() => diary.Add("dragged");
        public void OnColliderUp() => diary.Add("let go");
    }
}
