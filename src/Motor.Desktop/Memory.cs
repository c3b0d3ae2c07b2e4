using System.Runtime.InteropServices;

namespace Motor;

/// <summary>Memory that the graphics driver takes for itself.</summary>
internal static class Memory
{
    const int TrimThreshold = -1, TopPad = -2, MmapThreshold = -3;

    /// <summary>
    /// Lets the C library keep what is freed. Drawing without a graphics chip takes and frees the same memory in every
    /// picture, and to fetch it from the system each time costs more than a tenth of the picture where cores are scarce.
    /// </summary>
    public static void Keep()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            SetOption(TrimThreshold, 1 << 30);
            SetOption(TopPad, 64 << 20);
            SetOption(MmapThreshold, 1 << 30);
        }
        catch (Exception e) when (e is EntryPointNotFoundException or DllNotFoundException)
        {
            // Only glibc has this call; without it the game is a little slower.
        }
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetOption(int option, int value);
}
