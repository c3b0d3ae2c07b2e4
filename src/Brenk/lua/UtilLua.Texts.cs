namespace Brenk;

// Logs, times, hashes and texts.
public static partial class UtilLua
{
    public static void StopDownloadTiming() => UtilLog.LogInfo("StopDownloadTiming");

    /// <summary>Game seconds since the start.</summary>
    public static float GetTime() => Clock.Game;

    /// <summary>The key that a notification of this name has.</summary>
    public static int GetHash(string str) => TextHash.Of(str);

    public static void SetFps(int fps) => ConstApp.SetFps(fps);
}
