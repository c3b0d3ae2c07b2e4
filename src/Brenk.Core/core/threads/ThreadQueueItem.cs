namespace Brenk;

public delegate void ThreadHandler(object? o);

/// <summary>A job: a part for the worker thread, a part for the main thread, or both.</summary>
public sealed class ThreadQueueItem : IPoolableObject
{
    const string Pool = "ThreadQueueItem";

    public object? o { get; private set; }
    public ThreadHandler? threadHandler { get; private set; }
    public ThreadHandler? mainHandler { get; private set; }

    /// <summary>Whether the rest of its queue waits for the next frame.</summary>
    public bool IsNext { get; private set; }

    public static ThreadQueueItem Create(object? o, ThreadHandler? threadHandler, ThreadHandler? mainHandler, bool isNext = false)
    {
        var item = ObjectPoolMgr.Instance.GetObject<ThreadQueueItem>(Pool);
        item.o = o;
        item.threadHandler = threadHandler;
        item.mainHandler = mainHandler;
        item.IsNext = isNext;
        return item;
    }

    public static void DisposeObject(ThreadQueueItem item) => ObjectPoolMgr.Instance.DisposeObject(item);

    public string GetPoolType() => Pool;

    public void Remove()
    {
        o = null;
        threadHandler = null;
        mainHandler = null;
        IsNext = false;
    }

    public void InitPoolable(object? data) { }
    public void ResetPoolable(object? data) { }
    public void Delete() { }
}
