/*
 * Hands out waiting objects or makes new ones, and takes them back while their pool has room. Both
 * directions lock mPools, so InitPoolable, ResetPoolable and Remove of the objects run inside that
 * lock and should stay short.
 */
namespace Brenk;

/// <summary>Named pools of plain objects. Worker threads use them too.</summary>
public sealed class ObjectPool
{
    readonly ComObjectPools mPools = ComObjectPools.Create();

    public T GetObject<T>(string name, object? data = null) where T : class, IPoolableObject, new()
    {
        lock (mPools)
        {
            // The name must lead to objects of class T, otherwise this cast throws.
            var item = (T?)mPools.GetObjectInPool(name);
            if (item == null)
            {
                item = new T();
                item.InitPoolable(data);
            }

            item.ResetPoolable(data);
            return item;
        }
    }

    public void DisposeObject<T>(T? poolableObj) where T : class, IPoolableObject
    {
        if (poolableObj == null)
            return;

        lock (mPools)
        {
            poolableObj.Remove();
            // With a capacity of 2 and 2 waiting, a third object is not kept.
            if (!mPools.IsOverCapacity(poolableObj.GetPoolType()))
                mPools.AddItemInPool(poolableObj);
        }
    }

    public void SetCapacity(string name, int c) => mPools.SetCapacity(name, c);
}
