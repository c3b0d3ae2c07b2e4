namespace Motor;

/// <summary>Moves every animator and clip player on.</summary>
internal static class Poses
{
    public static void Step(float seconds) { }

    public static void Reset() { }
}
