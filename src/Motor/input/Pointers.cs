namespace Motor;

/// <summary>Turns raw input into pointer events for the interface and gestures for the world.</summary>
internal static class Pointers
{
    public static void Step(InputFrame frame)
    {
        Input.Take(frame);
        EventSystem.Current?.Take(frame);
        ColliderPresses.Take(frame);
        Gestures.Current?.Take(frame);
        frame.Clear();
    }

    public static void Reset()
    {
        Input.Reset();
        ColliderPresses.Reset();
    }
}
