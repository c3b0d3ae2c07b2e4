/*
 * Feeds presses, moves and wheel turns into the input of a headless board and compares the kinds
 * of gesture that are told with the expected order. The constructor lets heard collect each kind,
 * and the tests mostly check that list as a whole. Input changes something only when the game
 * steps: OneFinger reads its steps from a string, while Press, Move and Release take one frame
 * each. Plates on the board stand for the interface, which keeps touches to itself as long as
 * UIMode is on.
 */
namespace Motor.Tests;

public sealed class GestureTests : IDisposable
{
    readonly Board board = new();
    readonly Gestures gestures;
    readonly List<GestureKind> heard = [];

    public GestureTests()
    {
        gestures = new SceneObject("gestures").Add<Gestures>();
        gestures.Happened += (kind, _) => heard.Add(kind);
        // The box stands 200 to the side, so a touch at the middle misses it and becomes a swipe,
        // while one that begins at 200 becomes a drag.
        var box = new SceneObject("box") { Position = new Vector3(200, 0, 50) };
        box.Add(new BoxCollider { Size = new Vector3(100) });
    }

    InputFrame Input => board.Game.Input;

    public void Dispose() => board.Dispose();

    // d and u: press and release; numbers: a way across; '.': a frame; 'w' a wait of 20 frames, a third of a second.
    [Theory]
    [InlineData(0, "d.u.", "TouchStart Tap TouchUp")]
    [InlineData(0, "du.", "TouchStart Tap TouchUp")]                            // within one frame
    [InlineData(0, "d.u.d.u.", "TouchStart Tap TouchUp TouchStart DoubleTap TouchUp")]
    [InlineData(0, "d.u.wd.u.", "TouchStart Tap TouchUp TouchStart Tap TouchUp")]
    [InlineData(0, "d.wu.", "TouchStart TouchUp")]                              // too slow for a tap
    [InlineData(0, "d.wd.u.", "TouchStart TouchUp TouchStart Tap TouchUp")]     // its end was seen by another window
    [InlineData(0, "d.9.u.", "TouchStart Tap TouchUp")]                         // a little trembling
    [InlineData(0, "d.20.20.u.", "TouchStart SwipeStart Swipe TouchUp SwipeEnd")]
    [InlineData(0, "d20u.", "TouchStart SwipeStart TouchUp SwipeEnd")]
    [InlineData(200, "d.20..20.u.", "TouchStart DragStart Drag TouchUp DragEnd")]      // began on the box
    public void OneFinger(float x, string acts, string expected)
    {
        var place = Board.Middle + new Vector2(x, 0);
        Input.Pointer(0, place);
        for (var i = 0; i < acts.Length; i++)
        {
            if (acts[i] == 'd' || acts[i] == 'u')
                Input.Button(0, 0, acts[i] == 'd');
            else if (acts[i] == '.' || acts[i] == 'w')
                board.Game.Step(acts[i] == '.' ? 1 : 20);
            else
            {
                var end = i + 1;
                while (char.IsDigit(acts[end]))
                    end++;
                // Numbers are added to the last place and run no frame themselves: "20.20." goes
                // to 20, steps, goes to 40 and steps again. The digits are read up to the next
                // other character, so a number must not stand at the end of acts.
                Input.Pointer(0, place += new Vector2(int.Parse(acts[i..end]), 0));
                i = end - 1;
            }
        }

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void TwoFingersPinch()
    {
        var pinched = 0f;
        gestures.Happened += (kind, gesture) => pinched += kind is GestureKind.PinchIn or GestureKind.PinchOut ? gesture.Pinch : 0;

        Press(0, 0);
        Move(0, 20);
        Press(1, 120);
        Move(1, 150);
        // A third finger changes nothing: neither its press, its way nor its release is told.
        Press(2, 300);
        Move(2, 400);
        Release(2);
        Move(0, 30);
        Release(1);
        Move(0, 90);
        Release(0);

        Assert.Equal(
            "TouchStart SwipeStart SwipeEnd TwoFingerStart PinchOut PinchIn TwoFingerUp TouchUp", string.Join(' ', heard));
        // The fingers are 100 apart at first (20 and 120), then 130, then 120. That is 30 outwards
        // and 10 inwards, and since the sum is 40, a pinch inwards counts as positive too.
        Assert.Equal(40, pinched);
    }

    [Fact]
    public void TheWheelIsAPinchThatZoomsCanFollow()
    {
        Input.Pointer(0, Board.Middle);
        Input.Wheel(1);
        board.Game.Step();
        Input.Wheel(-2);
        board.Game.Step();
        Assert.Equal([GestureKind.TwoFingerStart, GestureKind.PinchOut, GestureKind.PinchIn], heard);

        // The wheel has no release, so the pinch ends by itself after some frames without a turn.
        board.Game.Step(20);
        Assert.Equal(GestureKind.TwoFingerUp, heard[^1]);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void TheInterfaceKeepsTouchesToItself()
    {
        var plate = board.Add("plate").Owner.Add(new Plate([]));
        board.Game.Click(plate.Owner);
        Input.Wheel(1);
        board.Game.Step();
        Assert.Equal([GestureKind.TouchUpOverUI], heard);

        heard.Clear();
        gestures.UIMode = false;
        board.Game.Click(plate.Owner);
        Assert.Equal([GestureKind.TouchStart, GestureKind.Tap, GestureKind.TouchUp], heard);
    }

    [Fact]
    public void ASkillCanBeDraggedOutOfTheInterface()
    {
        board.Add("skill").Owner.Add(new Plate([]));
        Press(0, 0);
        Move(0, 30);
        Assert.Empty(heard);

        // The finger has been down since before the switch. Its touch is told only from here on,
        // and the swipe starts from there, though the press itself belonged to the interface.
        gestures.UIMode = false;
        Move(0, 60);
        Move(0, 90);
        Release(0);
        Assert.Equal(
            [GestureKind.TouchStart, GestureKind.SwipeStart, GestureKind.TouchUp, GestureKind.SwipeEnd], heard);
    }

    [Fact]
    public void NothingIsToldOnceItIsOff()
    {
        // Runs for each gesture and turns them off at the tap, so the TouchUp that would follow in
        // the same release must not come.
        gestures.Happened += (kind, _) => gestures.Enabled = kind != GestureKind.Tap;

        Press(0, 0);
        Release(0);

        Assert.Equal([GestureKind.TouchStart, GestureKind.Tap], heard);
    }

    void Press(int finger, float x)
    {
        Input.Pointer(finger, Board.Middle + new Vector2(x, 0));
        Input.Button(finger, 0, true);
        board.Game.Step();
    }

    void Move(int finger, float x)
    {
        Input.Pointer(finger, Board.Middle + new Vector2(x, 0));
        board.Game.Step();
    }

    void Release(int finger)
    {
        Input.Button(finger, 0, false);
        board.Game.Step();
    }
}
