namespace Motor;

/// <summary>Plays two fingers round the pointer while the wheel turns away from the interface.</summary>
internal sealed class WheelPinch(Action<GestureKind, Gesture> raise)
{
    const float PixelsPerNotch = 40;

    // A zoom follows its pinch softly, so the fingers stay for a moment after the last notch.
    const float OpenSeconds = 0.25f;

    readonly Gesture gesture = new() { Touches = 2 };
    float end;
    bool isOpen;

    public void Step(float notches)
    {
        if (notches != 0 && UIHits.First(Input.Pointer).Object == null)
            Turn(notches);
        else if (isOpen && Clock.Real >= end)
            End();
    }

    public void End()
    {
        if (!isOpen)
            return;

        isOpen = false;
        raise(GestureKind.TwoFingerUp, gesture);
    }

    public void Forget() => isOpen = false;

    void Turn(float notches)
    {
        end = Clock.Real + OpenSeconds;
        (gesture.Position, gesture.Camera, gesture.Pinch) = (Input.Pointer, Camera.Main, 0);
        if (!isOpen)
        {
            isOpen = true;
            raise(GestureKind.TwoFingerStart, gesture);
        }

        gesture.Pinch = MathF.Abs(notches) * PixelsPerNotch;
        raise(notches > 0 ? GestureKind.PinchOut : GestureKind.PinchIn, gesture);
    }
}
