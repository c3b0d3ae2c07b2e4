namespace Brenk;

/// <summary>Where battles take their numbers, bubbles and marks from, and where all of them go back when a battle is cleared.</summary>
public static class UIPoolableFactory
{
    // Those that are out, by the names of their pools.
    static readonly Dictionary<string, List<UIPoolBase>> KeyToPoolBaseList = [];

    /// <summary>Without a name the pool is called like the class. What is not registered must be given back by whoever took it.</summary>
    public static T Get<T, D>(D data, string? poolName = null, bool isAddToDict = true)
        where T : UIPoolableBase<D>, new() where D : UIPoolableData
    {
        var name = string.IsNullOrEmpty(poolName) ? typeof(T).Name : poolName;
        var item = GOMonoPoolMgr.Instance.GetObject<T>(name);
        item.IsGivenBack = false;
        item.Set(data);
        item.PoolName = name;
        if (isAddToDict)
            Out(name).Add(item);
        item.Owner.Active = true;
        return item;
    }

    static List<UIPoolBase> Out(string name)
    {
        if (!KeyToPoolBaseList.TryGetValue(name, out var items))
            KeyToPoolBaseList[name] = items = [];
        return items;
    }

    /// <summary>Gives back one that is registered.</summary>
    public static void Remove<T>(UIPoolableBase<T> obj) where T : UIPoolableData
    {
        if (KeyToPoolBaseList[obj.GetPoolType()].Contains(obj))
            Dispose(obj);
    }

    /// <summary>Gives one back, registered or not. Doing it again has no effect.</summary>
    public static void Dispose(UIPoolBase obj)
    {
        if (obj.IsGivenBack || !obj.IsAlive())
            return;

        KeyToPoolBaseList.GetValueOrDefault(obj.GetPoolType())?.Remove(obj);
        obj.IsGivenBack = true;
        obj.Owner.Active = false;
        GOMonoPoolMgr.Instance.Dispose(obj);
    }

    /// <summary>It was destroyed by somebody else, while it was out or while it waited.</summary>
    internal static void Forget(UIPoolBase obj, string poolName)
    {
        KeyToPoolBaseList.GetValueOrDefault(poolName)?.Remove(obj);
        var waiting = GOMonoPoolMgr.Instance.Pools.GetPool(poolName);
        for (var i = waiting.Count; i > 0; i--)
        {
            var item = waiting.Dequeue();
            if (item != obj)
                waiting.Enqueue(item);
        }
    }

    /// <summary>Gives back all that are registered.</summary>
    public static void Clear()
    {
        foreach (var name in KeyToPoolBaseList.Keys.ToArray())
            Clear(name);
    }

    /// <summary>Gives back those of one pool, also while their bodies are still on the way.</summary>
    public static void Clear(string poolName)
    {
        foreach (var item in Out(poolName).ToArray())
        {
            try
            {
                Dispose(item);
            }
            catch (Exception e)
            {
                Util.ReportError(e);
            }
        }
    }
}
