namespace Motor;

/// <summary>Those that one callback of the frame reaches, in order of enabling.</summary>
internal sealed class Round(string callback)
{
    readonly record struct Entry(Behaviour Who, int Turn)
    {
        // Whoever is switched off and on again has a later entry.
        public bool Holds => Who.Turn == Turn;
    }

    static readonly Predicate<Entry> IsHole = entry => !entry.Holds;

    const int LeastRoom = 16;

    readonly List<Entry> entries = [];
    int room = LeastRoom;
    bool isRunning;

    public string Callback => callback;

    public void Add(Behaviour who, int turn)
    {
        // Some rounds hardly ever run, and those who have left must not wait for that.
        if (entries.Count >= room && !isRunning)
        {
            entries.RemoveAll(IsHole);
            room = Math.Max(LeastRoom, entries.Count * 2);
        }

        entries.Add(new Entry(who, turn));
    }

    /// <summary>Calls everybody; those who join meanwhile have to wait for the next round.</summary>
    public void Run<T>(Action<Behaviour, T> call, T value)
    {
        var (count, wasRunning, hasHoles) = (entries.Count, isRunning, false);
        isRunning = true;
        for (var i = 0; i < count; i++)
            if (entries[i].Holds)
                Call(entries[i].Who, call, value);
            else
                hasHoles = true;

        isRunning = wasRunning;
        if (hasHoles && !isRunning)
            entries.RemoveAll(IsHole);
    }

    /// <summary>Calls everybody, also those who join meanwhile, and forgets them.</summary>
    public void RunOnce<T>(Action<Behaviour, T> call, T value)
    {
        isRunning = true;
        for (var i = 0; i < entries.Count; i++)
            if (entries[i].Holds)
                Call(entries[i].Who, call, value);
        isRunning = false;
        entries.Clear();
    }

    public void Clear()
    {
        entries.Clear();
        isRunning = false;
    }

    void Call<T>(Behaviour who, Action<Behaviour, T> call, T value)
    {
        try
        {
            call(who, value);
        }
        catch (Exception e)
        {
            who.Report(callback, e);
        }
    }
}
