/*
 * Holds each entity twice: in a dictionary for finding by id, and in a list that keeps the order
 * of arrival for GetIndex. Add, Remove and Clear change both together. The dictionary's key must
 * match the entity's ID, since Contains, Remove and Rename look it up by that.
 */
namespace Brenk;

/// <summary>Entities by id, in the order they came.</summary>
public class CommonAttributes<T> : Logic where T : AttributeBase
{
    readonly Dictionary<int, T> mDatas = [];
    readonly List<T> mIds = [];

    public int Count => mIds.Count;
    public T GetIndex(int i) => mIds[i];
    public T Get(int id) => mDatas[id];
    public T? TryGet(int id) => mDatas.GetValueOrDefault(id);
    public bool ContainsKey(int id) => mDatas.ContainsKey(id);
    public bool Contains(T data) => mDatas.GetValueOrDefault(data.ID) == data;

    public void Add(T data)
    {
        if (mDatas.TryAdd(data.ID, data))
            mIds.Add(data);
        else
            Logger.LogError($"error id {data.ID} {data} {mDatas[data.ID]}");
    }

    public void Remove(T data)
    {
        if (!Contains(data))
            return;

        mDatas.Remove(data.ID);
        mIds.Remove(data);
    }

    /// <summary>Somebody is found by his new id from now on.</summary>
    public void Rename(T data, int id)
    {
        // Call this while data.ID is still the old id, or nothing is found and nothing happens.
        // The new id must be free, as Add throws on a taken one. The place in the list stays.
        if (!Contains(data))
            return;

        mDatas.Remove(data.ID);
        mDatas.Add(id, data);
    }

    public void Clear()
    {
        mDatas.Clear();
        mIds.Clear();
    }
}
