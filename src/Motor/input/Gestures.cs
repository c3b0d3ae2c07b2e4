/*
 * Turns the pointer acts of a frame into taps, swipes, drags and pinches, and raises them through
 * one event. Take first lets each act begin or end a touch, then tells the movement that is left,
 * then steps the wheel. A touch is quiet while it belongs to the interface; Join makes it count,
 * alone or as the second finger of a pinch. Touches that took part in a pinch are spent: they no
 * longer tap or move by themselves. Listeners run in the middle of this and may switch the
 * component off, which clears the touches.
 */
namespace Motor;

/// <summary>Understands what fingers do on the world behind the interface. The mouse is a finger, its wheel a pinch.</summary>
public sealed class Gestures : Behaviour
{
    const float TapSeconds = 0.3f, MoveDistance = 10;
    static readonly List<Gestures> active = [];

    /// <summary>
    /// In the order of the presses, quiet ones included.
    /// </summary>
    readonly List<Touch> touches = [];
    readonly List<Camera> cameras = [];
    /// <summary>
    /// Used again for each gesture of two fingers, so its values hold only during the event.
    /// </summary>
    readonly Gesture pinch = new() { Touches = 2 };
    readonly WheelPinch wheel;
    /// <summary>
    /// The distance between the two pinching fingers when last looked at, in pixels.
    /// </summary>
    float span, lastTap = float.NegativeInfinity;
    Vector2 lastTapPlace;
    bool isPinching;

    /// <summary>
    /// The wheel raises its events through Raise too, so the same checks hold for them.
    /// </summary>
    public Gestures() => wheel = new WheelPinch(Raise);

    public event Action<GestureKind, Gesture>? Happened;

    /// <summary>The layers whose colliders can be picked.</summary>
    public int PickMask { get; set; } = -1;

    /// <summary>Touches that begin on the interface tell nothing but their end. When this is switched off, those that are still held join in.</summary>
    public bool UIMode { get; set; } = true;

    internal static Gestures? Current => active.Count > 0 ? active[^1] : null;

    /// <summary>Lets a camera pick beside the main one.</summary>
    public void AddCamera(Camera camera)
    {
        if (!cameras.Contains(camera))
            cameras.Add(camera);
    }

    public void RemoveCamera(Camera camera) => cameras.Remove(camera);

    internal void Take(InputFrame frame)
    {
        foreach (var act in frame.Acts)
        {
            var touch = Find(act.Finger);
            // A new press does not move the old touch of the same finger, which would otherwise
            // end with a jump to the new place.
            if (touch != null && !(act.Down && act.Button == 0))
                touch.Gesture.Position = act.Position;
            if (act.Button != 0)
                continue;
            if (touch != null)
                End(touch);     // perhaps only now, because the finger left while another window was in front
            if (act.Down && IsActive)
                Begin(act);
        }

        // One held touch joins per frame; a second one joins in the next and makes a pinch.
        if (!UIMode && !isPinching && touches.Find(static touch => touch.IsQuiet) is { } held)
            Join(held);
        Move();
        wheel.Step(frame.Steps);
    }

    internal override void Activated() => active.Add(this);

    internal override void Deactivated()
    {
        active.Remove(this);
        // Touches that are still held are dropped without an event for their end.
        touches.Clear();
        isPinching = false;
        wheel.Forget();
    }

    void Begin(PointerAct act)
    {
        wheel.End();
        if (isPinching)
            return;     // a third finger means nothing

        var touch = new Touch(act.Finger, act.Position, Clock.Real);
        touches.Add(touch);
        if (!UIMode || !UIHits.HasTaken(act))
            Join(touch);
    }

    void Join(Touch touch)
    {
        // Searched before this touch stops being quiet, or it would find itself.
        var other = touches.Find(static touch => !touch.IsQuiet);
        touch.IsQuiet = false;
        // What the finger moved while it was quiet is left out of the first Delta.
        touch.Seen = touch.Gesture.Position;
        if (other == null)
        {
            Pick(touch);
            Raise(GestureKind.TouchStart, touch.Gesture);
        }
        else
        {
            BeginPinch(other, touch);
        }
    }

    void End(Touch touch)
    {
        // Tells the last stretch up to the release, while the touch is still in the list.
        Move();
        touch.Gesture.Delta = default;      // told already
        touches.Remove(touch);
        if (touch.IsQuiet)
        {
            Raise(GestureKind.TouchUpOverUI, touch.Gesture);
            return;
        }

        // The finger that stays down remains spent, so it does not go on as a swipe; a new press
        // can pinch with it again.
        if (isPinching && touch.IsSpent)
        {
            isPinching = false;
            (pinch.Delta, pinch.Pinch) = (default, 0);
            Raise(GestureKind.TwoFingerUp, pinch);
        }

        // Only the last finger to leave raises TouchUp, so a pinch ends with a single one.
        if (touches.Exists(static touch => !touch.IsQuiet))
            return;

        if (!touch.IsSpent && !touch.IsMoving && Clock.Real - touch.Time <= TapSeconds)
            Tap(touch);
        // The order is Tap or DoubleTap, then TouchUp, then the end of a swipe or drag.
        Raise(GestureKind.TouchUp, touch.Gesture);
        EndMove(touch);
    }

    void Tap(Touch touch)
    {
        // Counts from the release of the first tap to the press of the second: released at 5.0 and
        // pressed again at 5.2 makes a double tap. It then forgets the time, so a third quick tap
        // is a plain one.
        var isSecond = touch.Time - lastTap <= TapSeconds && Vector2.Distance(touch.Start, lastTapPlace) < MoveDistance;
        (lastTap, lastTapPlace) = (isSecond ? float.NegativeInfinity : Clock.Real, touch.Start);
        Raise(isSecond ? GestureKind.DoubleTap : GestureKind.Tap, touch.Gesture);
    }

    void Move()
    {
        if (isPinching)
        {
            MovePinch();
            return;
        }

        // Goes by index because a listener may clear the list meanwhile, which would break a
        // foreach.
        for (var i = 0; i < touches.Count; i++)
            Move(touches[i]);
    }

    void Move(Touch touch)
    {
        var gesture = touch.Gesture;
        if (touch.IsQuiet || touch.IsSpent || gesture.Position == touch.Seen)
            return;
        // Seen stays as it is here, so the first Delta holds the whole way. From x = 100, a move
        // to 106 tells nothing, 112 starts with a Delta of 12, and 115 goes on with 3.
        if (!touch.IsMoving && Vector2.Distance(gesture.Position, touch.Start) < MoveDistance)
            return;

        gesture.Delta = gesture.Position - touch.Seen;
        touch.Seen = gesture.Position;
        var isFirst = !touch.IsMoving;
        touch.IsMoving = true;
        if (touch.Drags)
            Raise(isFirst ? GestureKind.DragStart : GestureKind.Drag, gesture);
        else
            Raise(isFirst ? GestureKind.SwipeStart : GestureKind.Swipe, gesture);
    }

    void EndMove(Touch touch)
    {
        if (touch.IsMoving)
            Raise(touch.Drags ? GestureKind.DragEnd : GestureKind.SwipeEnd, touch.Gesture);
        touch.IsMoving = false;
    }

    void BeginPinch(Touch first, Touch second)
    {
        first.Gesture.Touches = second.Gesture.Touches = 2;
        // A swipe or drag that is under way ends before the pinch starts.
        EndMove(first);
        first.IsSpent = second.IsSpent = isPinching = true;
        (pinch.Finger, pinch.Camera, pinch.Picked) = (first.Gesture.Finger, first.Gesture.Camera, first.Gesture.Picked);
        (pinch.Position, pinch.Delta, pinch.Pinch) = ((first.Gesture.Position + second.Gesture.Position) / 2, default, 0);
        span = Vector2.Distance(first.Gesture.Position, second.Gesture.Position);
        Raise(GestureKind.TwoFingerStart, pinch);
    }

    void MovePinch()
    {
        var first = touches.Find(static touch => touch.IsSpent)!.Gesture.Position;
        var second = touches.FindLast(static touch => touch.IsSpent)!.Gesture.Position;
        var (before, middle) = (span, (first + second) / 2);
        span = Vector2.Distance(first, second);
        // Fingers that move side by side tell nothing yet; the middle is not stored either, so
        // that way is part of the next Delta.
        if (span == before)
            return;

        (pinch.Delta, pinch.Position, pinch.Pinch) = (middle - pinch.Position, middle, MathF.Abs(span - before));
        // Fingers at 100 and 200 that come to 100 and 220 raise PinchOut with a Pinch of 20 and a
        // Delta of 10.
        Raise(span < before ? GestureKind.PinchIn : GestureKind.PinchOut, pinch);
    }

    /// <summary>The nearest collider that the main camera or one of the added ones shows under the finger.</summary>
    void Pick(Touch touch)
    {
        var gesture = touch.Gesture;
        gesture.Camera = Camera.Main;
        var nearest = float.PositiveInfinity;
        Look(Camera.Main);
        foreach (var camera in cameras)
            Look(camera);
        // Settled once for the whole touch: it drags if something was picked and swipes if not.
        touch.Drags = gesture.Picked != null;

        void Look(Camera? camera)
        {
            // On equal distance the camera that looked first wins, and the main one looks first.
            if (camera is not { IsActive: true } || Picking.First(gesture.Position, camera, PickMask) is not { } hit || hit.Distance >= nearest)
                return;

            nearest = hit.Distance;
            (gesture.Camera, gesture.Picked) = (camera, hit.Collider.Owner);
        }
    }

    Touch? Find(int finger)
    {
        foreach (var touch in touches)
            if (touch.Gesture.Finger == finger)
                return touch;
        return null;
    }

    void Raise(GestureKind kind, Gesture gesture)
    {
        if (!IsActive)
            return;     // a listener has switched it off

        // Asked anew for each event, as the finger may have moved onto or off the interface.
        gesture.OverUI = EventSystem.Current?.IsOverUI(gesture.Finger) == true;
        try
        {
            // A listener's exception is reported here, so the state of the touches is still
            // brought up to date after it.
            Happened?.Invoke(kind, gesture);
        }
        catch (Exception e)
        {
            Report(kind.ToString(), e);
        }
    }
}
