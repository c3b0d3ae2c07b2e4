namespace Brenk;

/// <summary>Entities that have left the battle and wait to be given back, one in each step.</summary>
public sealed class CacheEntityQueue
{
    const int Never = -1;
    const int MostWaiting = 100;

    readonly Queue<AttributeEntity> mCacheQueue = [];
    readonly HashSet<AttributeEntity> mWaiting = [];
    int mLastClearCacheQueue = Never;

    public void AddCacheQueue(AttributeEntity en, int Now)
    {
        if (mCacheQueue.Count == 0)
            mLastClearCacheQueue = Now;

        if (mWaiting.Add(en))
            mCacheQueue.Enqueue(en);
        else
            Logger.LogError($"add error {en} {en.ID}");
    }

    public void CheckDelete(int Now)
    {
        if (mLastClearCacheQueue < 1 || Now < mLastClearCacheQueue || mCacheQueue.Count == 0)
            return;

        // One in each step, and all beyond a hundred: in busy battles more than one comes in each step, and they would fill the memory.
        mLastClearCacheQueue = Now;
        for (var turns = Math.Max(1, mCacheQueue.Count - MostWaiting); turns > 0; turns--)
            CheckFirst(Now);
    }

    /// <summary>Gives the first one back. One that is still needed goes to the end, so that nobody waits for it.</summary>
    void CheckFirst(int now)
    {
        var en = mCacheQueue.Dequeue();
        if (now <= en.KeptUntil)
        {
            mCacheQueue.Enqueue(en);
            return;
        }

        mWaiting.Remove(en);
        BattleFactory.Dispose(en);
    }

    public void Clear()
    {
        mLastClearCacheQueue = Never;
        mCacheQueue.Clear();
        mWaiting.Clear();
    }
}
