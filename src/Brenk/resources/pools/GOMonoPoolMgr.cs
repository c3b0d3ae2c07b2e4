/*
 * Passes each call on to a single GOMonoPool, so that a behaviour given back in one place can be
 * used again in another.
 */
namespace Brenk;

/// <summary>The behaviours that the whole game shares.</summary>
public sealed class GOMonoPoolMgr : QSingleton<GOMonoPoolMgr>
{
    readonly GOMonoPool mPools = new();

    public ComObjectPools Pools => mPools.Pools;

    public T GetObject<T>(string poolName, object? datas = null) where T : Component, IPoolableObject, new() => mPools.GetObject<T>(poolName, datas);
    public void Dispose<T>(T? obj) where T : Component, IPoolableObject => mPools.Dispose(obj);
    public void Clear(string name) => mPools.Clear(name);
}
