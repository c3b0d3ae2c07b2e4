namespace Motor;

/// <summary>Those who were told to go and wait for the end of the frame.</summary>
internal static class Departures
{
    static readonly List<EngineObject> waiting = [];

    public static void Add(EngineObject leaving) => waiting.Add(leaving);

    /// <summary>Lets all go, also those who are told to while others leave.</summary>
    public static void Step()
    {
        for (var i = 0; i < waiting.Count; i++)
            if (!waiting[i].IsDestroyed)
                waiting[i].Leave();
        waiting.Clear();
    }
}
