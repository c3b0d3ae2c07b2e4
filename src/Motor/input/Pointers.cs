namespace Motor;

/// <summary>Turns raw input into pointer events for the interface and gestures for the world.</summary>
internal static class Pointers
{
    public static void Step(InputFrame frame) { }

    public static void Reset() { }
}
