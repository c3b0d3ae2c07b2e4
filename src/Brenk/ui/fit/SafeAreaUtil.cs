namespace Brenk;

public static class SafeAreaUtil
{
    /// <summary>The part of the screen that nothing covers, in pixels.</summary>
    public static Rect GetSafeArea() => ComPlatform.Instance.GetSafeArea();
}
