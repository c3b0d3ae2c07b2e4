namespace Brenk;

/// <summary>Locks the input while something must not be disturbed. Who locks unlocks, each once.</summary>
public sealed class EventMgr : QSingleton<EventMgr>
{
    /// <summary>How many locks there are.</summary>
    public int Count { get; private set; }

    public void SetEnable(bool enable)
    {
        Count += enable ? -1 : 1;
        UtilClick.IsVaildClick = Count == 0;
        if (Count < 0)
            Logger.LogError("error " + enable);
    }
}
