namespace Brenk;

// Hunting the frame in which two battles part.
public sealed partial class PVPController
{
    const int HashEvery = 100;

    /// <summary>Hears at every hundredth frame, before it begins, where the battle stands.</summary>
    public static Action<int, long>? HashNoted { get; set; }

    void NoteHash()
    {
        if (HashNoted != null && Now % HashEvery == 0)
            HashNoted(Now, GetStateHash());
    }
}
