namespace Brenk;

/// <summary>Which kind of device the game runs on.</summary>
public static class UtilPlatform
{
    static readonly GamePlatform mRunPlatform =
        OperatingSystem.IsMacOS() ? GamePlatform.OSX
        : OperatingSystem.IsIOS() ? GamePlatform.iOS
        : OperatingSystem.IsAndroid() ? GamePlatform.Android
        : GamePlatform.Windows;

    /// <summary>Everything that is none of the others counts as Windows.</summary>
    public static GamePlatform RunPlatform() => mRunPlatform;

    /// <summary>True on a Mac, too.</summary>
    public static bool IsIOS() => mRunPlatform is GamePlatform.iOS or GamePlatform.OSX;

    public static bool IsWindow() => mRunPlatform == GamePlatform.Windows;
}
