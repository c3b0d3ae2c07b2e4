namespace Motor;

/// <summary>Moves particles and trails on.</summary>
internal static class Effects
{
    public static void Step(float seconds) { }

    public static void Reset() { }
}
