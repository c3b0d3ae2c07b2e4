/*
 * Names the events that Gestures raises; PinchIn means that the fingers closed.
 */
namespace Motor;

public enum GestureKind
{
    Tap,
    DoubleTap,
    TouchStart,
    TouchUp,
    SwipeStart,
    Swipe,
    SwipeEnd,
    DragStart,
    Drag,
    DragEnd,
    TwoFingerStart,
    PinchIn,
    PinchOut,
    TwoFingerUp,
    TouchUpOverUI
}
