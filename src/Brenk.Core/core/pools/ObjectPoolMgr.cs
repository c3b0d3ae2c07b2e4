/*
 * Passes its calls on to one ObjectPool, reached through the inherited Instance. After Dispose,
 * the next Instance starts with empty pools and without the capacities set before.
 */
namespace Brenk;

/// <summary>The named pools that the whole game shares.</summary>
public sealed class ObjectPoolMgr : QSingleton<ObjectPoolMgr>
{
    readonly ObjectPool mPools = new();

    public T GetObject<T>(string name, object? data = null) where T : class, IPoolableObject, new() => mPools.GetObject<T>(name, data);
    public void DisposeObject<T>(T? poolableObj) where T : class, IPoolableObject => mPools.DisposeObject(poolableObj);
    public void SetCapacity(string name, int c) => mPools.SetCapacity(name, c);
}
