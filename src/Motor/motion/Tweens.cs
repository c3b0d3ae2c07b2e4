namespace Motor;

/// <summary>Lets every running tween write its value.</summary>
internal static class Tweens
{
    public static void Step(float seconds) { }

    public static void Reset() { }
}
