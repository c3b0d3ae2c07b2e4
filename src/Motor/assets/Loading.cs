namespace Motor;

/// <summary>Hands over what other threads have loaded, at the start of a frame.</summary>
internal static class Loading
{
    public static void Step() { }

    public static void Reset() { }
}
