namespace Brenk;

// Screens and what lies on them.
public static partial class UtilLua
{
    /// <summary>The scripts have something to show, so the loading panel may go.</summary>
    public static void HideNativeView() => NativePanel.Instance?.Hide();
}
