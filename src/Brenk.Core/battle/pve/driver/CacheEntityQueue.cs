namespace Brenk;

/// <summary>Entities that have left the battle and wait to be given back, one in each step.</summary>
public sealed class CacheEntityQueue
{
    const int Never = -1;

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
        if (mLastClearCacheQueue < 1 || Now < mLastClearCacheQueue || !mCacheQueue.TryPeek(out var en) || Now <= en.KeptUntil)
            return;

        mCacheQueue.Dequeue();
        BattleFactory.Dispose(en);
        mLastClearCacheQueue = Now;
    }

    public void Clear()
    {
        mLastClearCacheQueue = Never;
        mCacheQueue.Clear();
    }
}
