using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Motor;

/// <summary>The machine that the game runs on.</summary>
public static class Device
{
    const string IdKey = "Device.Id";
    const int FirstQuality = 2;

    static int quality = FirstQuality;

    /// <summary>Drawn by lot at the first start, so it tells nothing about the machine or its owner.</summary>
    public static string Id
    {
        get
        {
            if (!Preferences.Has(IdKey))
            {
                Preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
                Preferences.Save();
            }

            return Preferences.GetText(IdKey);
        }
    }

    public static string Name => Environment.MachineName;
    public static string Model => RuntimeInformation.OSDescription;

    /// <summary>That of the system, "en"; "" when it doesn't say.</summary>
    public static string Language => Engine.Backend.Window.Language;

    public static string GraphicsName => Engine.Backend.Window.GraphicsName;
    public static int GraphicsMemory => Engine.Backend.Window.GraphicsMemory;

    /// <summary>How much the picture may cost, 0 to 3.</summary>
    public static int Quality { get => quality; set => quality = Math.Clamp(value, 0, 3); }

    public static string Clipboard { get => Engine.Backend.Window.Clipboard; set => Engine.Backend.Window.Clipboard = value; }

    /// <summary>Shows a page in the user's browser. Other addresses could start programs and are refused.</summary>
    public static void OpenUrl(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var url) || url.Scheme is not ("http" or "https"))
        {
            Log.Warn($"Only web pages can be opened, not {address}");
            return;
        }

        Log.Info($"Opening {url.AbsoluteUri}");
        if (Loading.IsHeadless)
            return;

        try
        {
            Process.Start(new ProcessStartInfo(url.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception e) when (e is System.ComponentModel.Win32Exception or InvalidOperationException)
        {
            Log.Warn($"No browser could be started: {e.Message}");
        }
    }

    internal static void Reset() => quality = FirstQuality;
}
