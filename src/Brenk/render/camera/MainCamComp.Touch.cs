/*
 * Turns touch gestures into movement and zoom of the camera. The gesture handlers mostly just
 * record fingers, targets and pinch distance; LateUpdate then moves the camera through
 * FollowPinch, FollowFingers and Glide, while Update slows the glide through Brake in fixed steps.
 * Positions are kept in the space of the camera's parent. Releasing a drag turns its recent speeds
 * into mVelocity, which carries the camera on until it is braked to zero or a finger touches down.
 */
namespace Brenk.Cam;

// What fingers do.
public sealed partial class MainCamComp
{
    const int TouchLayer = 90000;
    const int MostSamples = 5;
    const float MostSpeed = 60;
    const float PinchFactor = 0.001f;
    const float FullBrakeAfter = 0.5f;

    // How fast the ground moved under the camera in the last frames of a drag.
    readonly Queue<Vector2> mSpeeds = [];
    Vector2 mVelocity;
    Vector2 mDragStart, mFinger;
    Vector3 mDragStartPos, mTarget, mPinchStartPoint;
    Vector2 mPinchCenter, mSmoothCenter;
    /// <summary>
    /// The distances are ratios that start at 1 with each pinch, not pixels; the zoom at its start
    /// is divided by them.
    /// </summary>
    float mPinchDistance, mSmoothDistance, mPinchStartZoom, mDragEnd;

    public bool IsDragging { get; private set; }
    public bool IsPinching { get; private set; }
    public bool IsAutoScrolling => mVelocity != Vector2.Zero;

    /// <summary>How much speed it loses in a second when it glides on.</summary>
    public float AutoScrollDamp { get; set; } = 300;

    void AddTouches()
    {
        Add(TouchEventType.Tap, _ => true);
        Add(TouchEventType.TouchStart, gesture =>
        {
            OnFingerDown(gesture.Position);
            return true;
        });
        foreach (var (begin, move, end) in new[]
        {
            (TouchEventType.SwipeBegin, TouchEventType.Swipe, TouchEventType.SwipeEnd),
            (TouchEventType.DragBegin, TouchEventType.Drag, TouchEventType.DragEnd),
        })
        {
            Add(begin, BeginDrag);
            Add(move, OnDrag);
            Add(end, EndDrag);
        }

        Add(TouchEventType.PinchBegin, OnPinchStart);
        Add(TouchEventType.PinchIn, gesture => OnPinch(gesture, -gesture.Pinch));
        Add(TouchEventType.PinchOut, gesture => OnPinch(gesture, gesture.Pinch));
        Add(TouchEventType.PinchEnd, OnPinchStop);
    }

    /// <summary>
    /// While the view is fixed, each handler is skipped and the gesture counts as not handled.
    /// </summary>
    static void Add(int code, EventCall handler) =>
        TouchMgr.Instance.AddEvent(TouchLayer, code, gesture => !IsCannotControl && handler(gesture));

    static void RemoveTouches() => TouchMgr.Instance.RemoveLayer(TouchLayer);

    // Forgets all fingers.
    void Rest()
    {
        (IsDragging, IsPinching) = (false, false);
        (mVelocity, mDragEnd) = (Vector2.Zero, 0);
        mSpeeds.Clear();
    }

    /// <summary>A finger stops its gliding.</summary>
    public void OnFingerDown(Vector2 position) => mVelocity = Vector2.Zero;

    /// <summary>Where drags and pinches lead it, as its parent sees it.</summary>
    public void SetTargetPosition(Vector3 position) => mTarget = position;

    bool BeginDrag(Gesture gesture)
    {
        if (IsPinching)
            return false;

        Rest();
        IsDragging = true;
        mDragStart = mFinger = gesture.Position;
        mTarget = mDragStartPos = Owner.LocalPosition;
        return true;
    }

    bool OnDrag(Gesture gesture)
    {
        mFinger = gesture.Position;
        // Both points are cast from the camera as it stands now, so its own movement since the
        // drag began cancels out in their difference. Subtracting that moves the camera against
        // the finger, and the ground seems to stick to it.
        if (IsDragging)
            mTarget = GetClampToBoundaries(mDragStartPos - (PointUnder(gesture.Position) - PointUnder(mDragStart)));
        return IsDragging;
    }

    bool EndDrag(Gesture gesture)
    {
        if (!IsDragging)
            return false;

        mVelocity = GetVelocityFromMoveHistory();
        if (mVelocity.LengthSquared() >= MostSpeed * MostSpeed)
            mVelocity = Vec.Normalize(mVelocity) * MostSpeed;
        // Brake measures its ramp from this moment.
        mDragEnd = Clock.Real;
        IsDragging = false;
        mSpeeds.Clear();
        return true;
    }

    Vector2 GetVelocityFromMoveHistory()
    {
        var sum = Vector2.Zero;
        foreach (var speed in mSpeeds)
            sum += speed;
        // A drag that ends before any frame was sampled gives zero speed instead of a division by
        // zero.
        return sum / Math.Max(1, mSpeeds.Count);
    }

    bool OnPinchStart(Gesture gesture)
    {
        mPinchStartZoom = CamZoom;
        mPinchStartPoint = PointUnder(gesture.Position);
        mPinchCenter = mSmoothCenter = gesture.Position;
        mPinchDistance = mSmoothDistance = 1;
        mTarget = Owner.LocalPosition;
        IsPinching = true;
        return true;
    }

    bool OnPinch(Gesture gesture, float pixels)
    {
        mPinchCenter = gesture.Position;
        // 100 pixels outwards raise the distance from 1 to 1.1, which takes a starting zoom of 11
        // towards 10.
        mPinchDistance += pixels * PinchFactor;
        return true;
    }

    // A drag goes on from where the pinch has left the camera.
    bool OnPinchStop(Gesture gesture)
    {
        IsPinching = false;
        (mDragStart, mDragStartPos) = (mFinger, Owner.LocalPosition);
        // A drag may still be under way. Its start was moved to the present finger and camera so
        // that it doesn't jump, and the samples taken during the pinch must not count in its
        // release speed.
        mSpeeds.Clear();
        return true;
    }

    // As the camera's parent sees it, because there the camera moves.
    Vector3 PointUnder(Vector2 finger) => Owner.Parent!.PointToLocal(PointAt(finger));

    /// <summary>
    /// The share of the remaining way covered in this frame: at factor 15, a frame of 0.02 seconds
    /// covers 0.3 of it. The clamp keeps long frames from overshooting.
    /// </summary>
    float Follow(float seconds) => IsSmoothingEnabled ? Numbers.Clamp01(seconds * CamFollowFactor) : 1;

    // The point that was under the fingers stays there.
    void FollowPinch(float seconds)
    {
        mSmoothDistance = Numbers.Lerp(mSmoothDistance, mPinchDistance, Follow(seconds));
        mSmoothCenter = Vec.Lerp(mSmoothCenter, mPinchCenter, Follow(seconds));
        // The zoom must be set before the target is worked out: it changes what lies under the
        // fingers, and its setter renews the bounds that the clamp uses.
        CamZoom = Within(mPinchStartZoom / Math.Max(mSmoothDistance, LeastPinch), CamOverzoomMargin);
        mTarget = GetClampToBoundaries(Owner.LocalPosition - (PointUnder(mSmoothCenter) - mPinchStartPoint));
        Owner.LocalPosition = mTarget;
    }

    void FollowFingers(float seconds)
    {
        var before = Owner.LocalPosition;
        Owner.LocalPosition = Vec.Lerp(before, mTarget, Follow(seconds));
        // Without elapsed time there is no speed to sample, and the division below would fail.
        if (seconds <= 0)
            return;

        // Before minus after gives the speed of the ground, opposite to the camera's. Glide
        // therefore subtracts it to keep the camera going the same way.
        var speed = (before - Owner.LocalPosition) / seconds;
        mSpeeds.Enqueue(new Vector2(speed.X, CameraAxes == CameraPlaneAxes.XZ_TOP_VIEW ? speed.Z : speed.Y));
        if (mSpeeds.Count > MostSamples)
            mSpeeds.Dequeue();
    }

    void Glide(float seconds)
    {
        var step = mVelocity * seconds;
        var isTop = CameraAxes == CameraPlaneAxes.XZ_TOP_VIEW;
        // This also runs with zero velocity, and then just holds the camera within its bounds.
        var place = GetClampToBoundaries(Owner.LocalPosition - (isTop ? new Vector3(step.X, 0, step.Y) : new Vector3(step, 0)));
        if (place != Owner.LocalPosition)
            Owner.LocalPosition = place;
    }

    void Brake(float seconds)
    {
        if (mVelocity == Vector2.Zero)
            return;

        // Braking grows from nothing to full over half a second after release. After 0.25 seconds,
        // the default damp of 300 takes off 150 per second.
        var strength = Numbers.Clamp01((Clock.Real - mDragEnd) / FullBrakeAfter);
        mVelocity = Vec.MoveTowards(mVelocity, Vector2.Zero, strength * AutoScrollDamp * seconds);
    }
}
