namespace Brenk;

/// <summary>Keeps behaviours for their next use, each with an object of its own: bars, tips, signs.</summary>
public sealed class GOMonoPool
{
    public GOMonoPool() => Pools.SetIsCheckPool();

    public ComObjectPools Pools { get; } = ComObjectPools.Create();

    /// <summary>A new one is told <see cref="IPoolableObject.InitPoolable"/>, one that is used again <see cref="IPoolableObject.ResetPoolable"/>.</summary>
    public T GetObject<T>(string poolName, object? datas = null) where T : Component, IPoolableObject, new()
    {
        if (Pools.Take<T>(poolName) is { } waiting)
        {
            waiting.ResetPoolable(datas);
            return waiting;
        }

        var made = new SceneObject(typeof(T).Name, SceneRoot.Instance.GetRoot(RootTag.Pool)).Add<T>();
        made.InitPoolable(datas);
        return made;
    }

    /// <summary>What is back already stays where it is: given back twice, it would have two owners soon.</summary>
    public void Dispose<T>(T? obj) where T : Component, IPoolableObject
    {
        if (obj.IsAlive() && !Pools.GetPool(obj.GetPoolType()).Contains(obj))
            Pools.UnLoadItem(obj);
    }

    public void Clear() => Pools.Clear();
    public void Clear(string name) => Pools.Clear(name);
}
