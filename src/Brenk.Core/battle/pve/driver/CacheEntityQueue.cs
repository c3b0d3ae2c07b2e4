namespace Brenk;

/// <summary>Entities that have left the battle and wait to be given back, one in each step.</summary>
public sealed class CacheEntityQueue
{
    const int Never = -1;
    const int MostWaiting = 100;

    readonly Queue<AttributeEntity> mCacheQueue = [];
    int mLastClearCacheQueue = Never;

    public void AddCacheQueue(AttributeEntity en, int Now)
    {
        if (mCacheQueue.Count == 0)
            mLastClearCacheQueue = Now;

        if (mCacheQueue.Contains(en))
            Logger.LogError($"add error {en} {en.ID}");
        else
            mCacheQueue.Enqueue(en);
    }

    public void CheckDelete(int Now)
    {
        if (mLastClearCacheQueue < 1 || Now < mLastClearCacheQueue || !CheckFirst(Now))
            return;

        // Where more than one falls in each step, they must not fill the memory.
        mLastClearCacheQueue = Now;
        while (mCacheQueue.Count > MostWaiting && CheckFirst(Now)) { }
    }

    bool CheckFirst(int Now)
    {
        if (!mCacheQueue.TryPeek(out var en) || Now <= en.KeptUntil)
            return false;

        mCacheQueue.Dequeue();
        BattleFactory.Dispose(en);
        return true;
    }

    public void Clear()
    {
        mLastClearCacheQueue = Never;
        mCacheQueue.Clear();
    }
}
