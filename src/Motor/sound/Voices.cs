namespace Motor;

/// <summary>Follows the sounds that are playing, in real seconds.</summary>
internal static class Voices
{
    public static void Step(float realSeconds) { }

    public static void Reset() { }
}
