namespace Brenk;

/// <summary>Named queues of things that wait for their next use, each with room for so many.</summary>
public sealed class ComObjectPools
{
    readonly Dictionary<string, Queue<IPoolableObject>> mPools = [];
    readonly Dictionary<string, int> mCapacities = [];
    readonly List<string> mKeys = [];
    int? mDefaultCapacity;
    int mCheckIndex;

    ComObjectPools() { }

    /// <summary>Every container ever made.</summary>
    public static List<ComObjectPools> AllPools { get; } = [];

    /// <summary>Those that slowly empty when nobody needs what they hold.</summary>
    public static List<ComObjectPools> CheckPools { get; } = [];

    /// <summary>The room of a pool that has none of its own.</summary>
    public int DefaultCapacity => mDefaultCapacity ?? Settings.ComObjectPoolsSize;

    public static ComObjectPools Create()
    {
        var pools = new ComObjectPools();
        AllPools.Add(pools);
        return pools;
    }

    public void SetIsCheckPool() => CheckPools.Add(this);

    public Queue<IPoolableObject> GetPool(string name)
    {
        if (mPools.TryGetValue(name, out var pool))
            return pool;

        if (!mKeys.Contains(name))
            mKeys.Add(name);
        return mPools[name] = new Queue<IPoolableObject>();
    }

    /// <summary>Takes something out, made ready for use; null when the pool is empty.</summary>
    public T? LoadItem<T>(string name, params object?[] datas) where T : class, IPoolableObject
    {
        var item = GetObjectInPool(name);
        item?.ResetPoolable(datas);
        return (T?)item;
    }

    /// <summary>Hands something back. True: its pool was full, so it has been thrown away.</summary>
    public bool UnLoadItem<T>(T item) where T : class, IPoolableObject
    {
        var name = item.GetPoolType();
        item.Remove();
        if (IsOverCapacity(name))
        {
            item.Delete();
            return true;
        }

        AddItemInPool(item);
        return false;
    }

    /// <summary>Takes something out as it is, null when the pool is empty.</summary>
    public IPoolableObject? GetObjectInPool(string name) =>
        mPools.TryGetValue(name, out var pool) && pool.TryDequeue(out var item) ? item : null;

    public void AddItemInPool(IPoolableObject item) => GetPool(item.GetPoolType()).Enqueue(item);

    public int GetObjectCount(string name) => mPools.TryGetValue(name, out var pool) ? pool.Count : 0;
    public int GetPoolCount(string name) => GetPool(name).Count;
    public bool ContainKey(string name) => mPools.ContainsKey(name);

    public int GetCapacity(string name) => mCapacities.TryGetValue(name, out var capacity) ? capacity : DefaultCapacity;
    public void SetCapacity(string name, int capacity) => mCapacities[name] = capacity;
    public void SetDefaultCapacity(int c) => mDefaultCapacity = c;
    public bool IsOverCapacity(string name) => GetObjectCount(name) >= GetCapacity(name);

    /// <summary>Throws away what a pool holds. Does nothing before the game has started and while it quits.</summary>
    public void Clear(string name)
    {
        if (Settings.IsStarter)
            RealClear(name);
    }

    public void RealClear(string name)
    {
        if (!mPools.Remove(name, out var pool))
            return;

        foreach (var item in pool)
            item.Delete();
    }

    public void Clear()
    {
        foreach (var pool in mPools.Values)
        {
            foreach (var item in pool)
                item.Delete();
        }

        mPools.Clear();
        mCapacities.Clear();
    }

    /// <summary>Looks into the next pool and throws one thing away. False: that pool was empty.</summary>
    public bool Check()
    {
        mCheckIndex++;
        if (mKeys.Count == 0 || GetObjectInPool(mKeys[mCheckIndex % mKeys.Count]) is not { } item)
            return false;

        item.Delete();
        return true;
    }

    /// <summary>Throws at most one thing away, so that no frame has to pay for many.</summary>
    public static void CheckAllPoolTime()
    {
        foreach (var pools in CheckPools)
        {
            if (pools.Check())
                return;
        }
    }
}
