/*
 * Pairs a callback with its caller's data while a resource loads, taking the pairs from a pool.
 * Resource.AddCallback gets one through Create; Resource.OnCallBack calls it and gives it back
 * through Recover, after which it must not be used.
 */
namespace Brenk;

/// <summary>Somebody waits for a resource.</summary>
public sealed class ResourceCallback : IPoolableObject
{
    const int Capacity = 50;

    static ResourceCallback() => ObjectPoolMgr.Instance.SetCapacity(ConstString.PoolResourceCallback, Capacity);

    public LoadHandler? Callback { get; private set; }
    public object? data { get; private set; }

    public static ResourceCallback Create(LoadHandler callback, object? data)
    {
        var waiting = ObjectPoolMgr.Instance.GetObject<ResourceCallback>(ConstString.PoolResourceCallback);
        (waiting.Callback, waiting.data) = (callback, data);
        return waiting;
    }

    public static void Recover(ResourceCallback callback) => ObjectPoolMgr.Instance.DisposeObject(callback);

    public string GetPoolType() => ConstString.PoolResourceCallback;
    /// <summary>
    /// Drops both references, so that an entry waiting for reuse keeps neither alive.
    /// </summary>
    public void Remove() => (Callback, data) = (null, null);

    public void InitPoolable(object? data) { }
    public void ResetPoolable(object? data) { }
    public void Delete() { }
}
