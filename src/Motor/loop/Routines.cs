namespace Motor;

/// <summary>All routines that are under way, in the order they began.</summary>
internal static class Routines
{
    static readonly List<Routine> running = [];
    static readonly Predicate<Routine> IsOver = routine => routine.IsOver;

    public static void Add(Routine routine) => running.Add(routine);

    /// <summary>Lets every routine go on to its next wait.</summary>
    public static void Step()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            running[i].Step();
        running.RemoveAll(IsOver);
    }

    /// <summary>The picture is drawn: those who waited for it go on.</summary>
    public static void StepFrameEnd()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].AwaitsFrameEnd)
                running[i].StepFrameEnd();
    }

    public static void Reset() => running.Clear();
}
