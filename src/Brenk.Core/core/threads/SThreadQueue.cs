namespace Brenk;

/// <summary>
/// Lets a worker thread do slow work and brings the results back. The main thread works off its queues once a frame,
/// at least one item of each and no more than there is time for; what is added meanwhile waits for the next frame.
/// </summary>
public sealed class SThreadQueue
{
    const int MostSleep = 10;

    readonly Queue<ThreadQueueItem> mQueue = [];
    readonly Queue<ThreadQueueItem> mFinish = [];
    readonly Queue<ThreadQueueItem>[] mAllQueue = [new(), new()];
    ThreadItem? mThread;

    public void Start()
    {
        mThread = Gamer.Get<CompThread>()!.AddThread(Run);
        mThread.Start();
    }

    /// <summary>Runs the first handler on the worker thread and then, if there is one, the second on the main thread. Any thread may ask.</summary>
    public void AddThreadQueue(object? o, ThreadHandler threadHandler, ThreadHandler? mainHandler)
    {
        var item = ThreadQueueItem.Create(o, threadHandler, mainHandler);
        lock (mQueue)
        {
            mQueue.Enqueue(item);
            Monitor.Pulse(mQueue);
        }
    }

    /// <summary>Runs the handler on the main thread. With isNext, the rest of the queue waits for the frame after it.</summary>
    public void AddMainQueue(object? o, ThreadHandler hander, eQueueType type, bool isNext = false) =>
        mAllQueue[(int)type].Enqueue(ThreadQueueItem.Create(o, null, hander, isNext));

    /// <summary>One step of the worker thread.</summary>
    void Run()
    {
        ThreadQueueItem? item;
        lock (mQueue)
        {
            if (mQueue.Count == 0)
                Monitor.Wait(mQueue, MostSleep);
            if (!mQueue.TryDequeue(out item))
                return;
        }

        try
        {
            item.threadHandler!(item.o);
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
            return;
        }

        if (item.mainHandler != null)
        {
            lock (mFinish)
            {
                mFinish.Enqueue(item);
            }
        }
    }

    /// <summary>The main thread's share, once a frame.</summary>
    public void OnUpdate()
    {
#pragma warning disable RS0030 // Work is spread over frames by real time; no rule waits for it.
        UtilTime.StartTimeByFrame = DateTime.UtcNow;
#pragma warning restore RS0030
        Drain(mAllQueue[(int)eQueueType.Main]);
        Drain(mFinish);
        Drain(mAllQueue[(int)eQueueType.Backstage]);
    }

    static void Drain(Queue<ThreadQueueItem> queue)
    {
        for (var left = Count(queue); left > 0; left--)
        {
            var item = Take(queue);
            var isNext = item.IsNext;
            item.mainHandler!(item.o);
            ThreadQueueItem.DisposeObject(item);
#pragma warning disable RS0030
            if (isNext || UtilTime.IsOverFrameTime(DateTime.UtcNow))
#pragma warning restore RS0030
                return;
        }
    }

    static int Count(Queue<ThreadQueueItem> queue)
    {
        lock (queue)
        {
            return queue.Count;
        }
    }

    static ThreadQueueItem Take(Queue<ThreadQueueItem> queue)
    {
        lock (queue)
        {
            return queue.Dequeue();
        }
    }

    public void Clear()
    {
        if (mThread != null)
            Gamer.Get<CompThread>()?.RemoveThread(mThread);
        mThread = null;
        foreach (var queue in (ReadOnlySpan<Queue<ThreadQueueItem>>)[mQueue, mFinish, .. mAllQueue])
        {
            lock (queue)
            {
                queue.Clear();
            }
        }
    }
}
