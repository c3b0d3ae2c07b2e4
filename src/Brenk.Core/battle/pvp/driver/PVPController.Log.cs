namespace Brenk;

// Hunting the frame in which two battles part.
public sealed partial class PVPController
{
    const int HashEvery = 100;

    /// <summary>Writes where the battle stands into the log, at every hundredth frame and at its end.</summary>
    public static bool IsLoggingHash { get; set; }

    void NoteHash()
    {
        if (IsLoggingHash && Now % HashEvery == 0)
            Logger.Log($"contest {Now} {GetStateHash():x16}");
    }
}
