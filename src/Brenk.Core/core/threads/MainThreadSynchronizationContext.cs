namespace Brenk;

/// <summary>Brings what other threads have finished to the main thread, at the beginning of its next frame.</summary>
public sealed class MainThreadSynchronizationContext : SynchronizationContext
{
    readonly Queue<Action> mQueue = [];

    public static MainThreadSynchronizationContext Instance { get; } = new();

    public void Add(Action action)
    {
        lock (mQueue)
        {
            mQueue.Enqueue(action);
        }
    }

    public override void Post(SendOrPostCallback callback, object? state) => Add(() => callback(state));

    /// <summary>Runs everything that waits, and what is added meanwhile.</summary>
    public void Update()
    {
        while (TryTake(out var action))
            action!();
    }

    bool TryTake(out Action? action)
    {
        lock (mQueue)
        {
            return mQueue.TryDequeue(out action);
        }
    }
}
