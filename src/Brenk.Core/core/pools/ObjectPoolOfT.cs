/*
 * Keeps one queue per exact class, filled by Recycle and emptied by Fetch. Nothing is reset on the
 * way, so a fetched object may still carry its earlier state.
 */
namespace Brenk;

/// <summary>Keeps objects for their next use, by their class.</summary>
public sealed class ObjectPool<T> where T : class
{
    readonly Dictionary<Type, Queue<T>> mDictionary = [];

    /// <summary>How many wait.</summary>
    public int AllPoolCount => mDictionary.Values.Sum(pool => pool.Count);

    public K Fetch<K>() where K : T, new() =>
        mDictionary.TryGetValue(typeof(K), out var pool) && pool.TryDequeue(out var item) ? (K)item : new K();

    public void Recycle(T obj)
    {
        // The run-time class, not T, picks the queue, so the cast in Fetch fits.
        var type = obj.GetType();
        if (!mDictionary.TryGetValue(type, out var pool))
            mDictionary[type] = pool = new Queue<T>();
        if (pool.Count < Settings.MaxComObjectPool)
            pool.Enqueue(obj);
    }
}
