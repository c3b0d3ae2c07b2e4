namespace Motor;

/// <summary>Hands over what other threads have loaded, at the start of a frame.</summary>
internal static class Loading
{
    /// <summary>Without a window pictures keep no pixels, and a load takes exactly <see cref="Assets.LoadFrames"/> frames.</summary>
    public static bool IsHeadless { get; private set; }

    /// <summary>The first thing at the engine's start: from here on assets are found.</summary>
    public static void Start(EngineOptions options, bool headless) => IsHeadless = headless;

    public static void Step() { }

    public static void Reset() { }
}
