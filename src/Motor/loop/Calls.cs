using System.Runtime.InteropServices;

namespace Motor;

/// <summary>The delayed calls of all behaviours.</summary>
internal static class Calls
{
    struct Entry
    {
        public Behaviour Owner;
        public Action? Call;        // null: cancelled or done
        public double Due;
        public float Every;
        public int Frame;
    }

    const float Shortest = 0.001f;      // seconds between two calls, or a frame could not make up for them

    static readonly Predicate<Entry> IsDone = entry => entry.Call == null;
    static readonly List<Entry> entries = [];

    public static void Add(Behaviour owner, Action call, float after, float every) =>
        entries.Add(new Entry { Owner = owner, Call = call, Due = Clock.Now + Math.Max(0, after), Every = every > 0 ? Math.Max(every, Shortest) : 0, Frame = Clock.Frame });

    public static void Cancel(Behaviour owner, Action? call)
    {
        foreach (ref var entry in CollectionsMarshal.AsSpan(entries))
            if (entry.Owner == owner && (call == null || entry.Call == call))
                entry.Call = null;
    }

    public static void Step()
    {
        var count = entries.Count;
        for (var i = 0; i < count; i++)
            if (entries[i].Frame != Clock.Frame)
                Run(i);
        entries.RemoveAll(IsDone);
    }

    public static void Reset() => entries.Clear();

    // A call may add or cancel others, itself included: the entry is looked at anew each time.
    static void Run(int index)
    {
        while (entries[index] is { Call: { } call } entry && entry.Due <= Clock.Now + Wait.Margin)
        {
            var again = entry.Every > 0 && !entry.Owner.IsDestroyed;
            entries[index] = entry with { Call = again ? call : null, Due = entry.Due + entry.Every };
            if (entry.Owner.IsDestroyed)
                return;

            try
            {
                call();
            }
            catch (Exception e)
            {
                entry.Owner.Report("delayed call", e);
            }
        }
    }
}
