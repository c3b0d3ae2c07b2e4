namespace Motor;

/// <summary>Whatever the engine keeps alive until it is told to go: scene objects, components and loaded assets.</summary>
public abstract class EngineObject
{
    static int lastId;

    public int Id { get; } = Interlocked.Increment(ref lastId);
    public virtual string Name { get; set; } = "";
    public bool IsDestroyed { get; private set; }

    internal bool IsLeaving { get; private set; }

    /// <summary>Asks it to leave. It does so near the end of the frame and behaves as before until then.</summary>
    public void Destroy()
    {
        if (IsLeaving)
            return;

        IsLeaving = true;
        Departures.Add(this);
    }

    /// <summary>Its time has come.</summary>
    internal virtual void Leave() => MarkGone();

    /// <summary>It left for good, whether it ever was active or not: what it owns goes with it.</summary>
    protected internal virtual void Removed() { }

    /// <summary>From now on it counts as destroyed.</summary>
    internal void MarkGone()
    {
        if (IsDestroyed)
            return;

        IsLeaving = IsDestroyed = true;
        Removed();
    }

    internal void MustLive(string wish)
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"{GetType().Name} '{Name}' is destroyed: {wish} is too late.");
    }
}
