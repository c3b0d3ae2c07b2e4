/*
 * Lists worker threads under one lock, so that Clear can stop those still listed; stopping only
 * lowers a flag and waits for nobody.
 */
namespace Brenk;

/// <summary>The worker threads of the game.</summary>
public sealed class SThread
{
    readonly List<ThreadItem> mList = [];

    /// <summary>The thread begins with <see cref="ThreadItem.Start"/>.</summary>
    public ThreadItem AddThread(ThreadCallback callback)
    {
        var item = new ThreadItem(callback);
        lock (mList)
        {
            mList.Add(item);
        }

        return item;
    }

    public void RemoveThread(ThreadItem t)
    {
        // Needs no lock: Stop sets a volatile flag, and the thread leaves its loop after the
        // current call.
        t.Stop();
        lock (mList)
        {
            mList.Remove(t);
        }

        UtilLog.LogSpecial("thread remove " + t);
    }

    public void Clear()
    {
        lock (mList)
        {
            foreach (var item in mList)
            {
                // Nothing is cut off despite the word: a call under way still runs to its end.
                UtilLog.LogInfo("abort " + item);
                item.Stop();
            }

            mList.Clear();
        }
    }
}
