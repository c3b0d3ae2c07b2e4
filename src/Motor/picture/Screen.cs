namespace Motor;

/// <summary>Where the game is shown. Before the engine starts it has the size that the interface is drawn for.</summary>
public static class Screen
{
    const int UsualWidth = 1136, UsualHeight = 640;

    static bool keepAwake;

    public static int Width => Window?.Width ?? UsualWidth;
    public static int Height => Window?.Height ?? UsualHeight;

    /// <summary>What no notch or round corner covers, in pixels from the lower left.</summary>
    public static Rect SafeArea => Window?.SafeArea ?? new Rect(0, 0, UsualWidth, UsualHeight);

    public static bool KeepAwake
    {
        get => keepAwake;
        set
        {
            keepAwake = value;
            Window?.KeepAwake(value);
        }
    }

    static IWindow? Window => Engine.IsRunning ? Engine.Backend.Window : null;

    /// <summary>The game's wish. On a desktop the player sizes the window, so nothing happens there.</summary>
    public static void SetSize(int width, int height, bool fullScreen)
    {
        if (Window is SilentDesktop window)
            window.Resize(width, height);
    }

    /// <summary>A part of the finished picture. Ask after Wait.EndOfFrame; without a window it is blank.</summary>
    public static Texture Read(Rect pixels)
    {
        var texture = new Texture(Math.Max(1, (int)pixels.Width), Math.Max(1, (int)pixels.Height));
        var colors = new Color32[texture.Width * texture.Height];
        Engine.Backend.Drawing.Read(new Rect((int)pixels.X, (int)pixels.Y, texture.Width, texture.Height), colors);
        texture.SetPixels(colors);
        return texture;
    }

    internal static void Reset() => keepAwake = false;
}
