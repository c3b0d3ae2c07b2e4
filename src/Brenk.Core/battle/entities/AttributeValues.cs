namespace Brenk;

/// <summary>Values by attribute id. Nearly all ids are small, so their values are found by place; the few others are looked up.</summary>
public sealed class AttributeValues<T> where T : struct
{
    const int Places = 256;

    readonly T[] mValues = new T[Places];
    readonly bool[] mHas = new bool[Places];
    readonly Dictionary<int, T> mOthers = [];
    int mCount;

    /// <summary>How many ids have a value.</summary>
    public int Count => mCount + mOthers.Count;

    public bool Has(int id) => (uint)id < Places ? mHas[id] : mOthers.ContainsKey(id);

    public T Get(int id, T defaultValue)
    {
        if ((uint)id < Places)
            return mHas[id] ? mValues[id] : defaultValue;

        return mOthers.GetValueOrDefault(id, defaultValue);
    }

    public void Set(int id, T value)
    {
        if ((uint)id >= Places)
        {
            mOthers[id] = value;
            return;
        }

        if (!mHas[id])
            mCount++;
        mHas[id] = true;
        mValues[id] = value;
    }

    /// <summary>Takes over all values of another one, and keeps those that it has not.</summary>
    public void CopyFrom(AttributeValues<T> other)
    {
        for (var id = 0; id < Places; id++)
        {
            if (other.mHas[id])
                Set(id, other.mValues[id]);
        }

        foreach (var (id, value) in other.mOthers)
            mOthers[id] = value;
    }

    public void AddTo(ref StateHash hash)
    {
        // Numbers and truths have the same hash everywhere, unlike texts.
        for (var id = 0; id < Places; id++)
        {
            if (mHas[id])
                hash.Add(id, mValues[id].GetHashCode());
        }

        foreach (var (id, value) in mOthers)
            hash.Add(id, value.GetHashCode());
    }

    /// <summary>All of them, "4 270 5 900", the lowest ids first.</summary>
    public override string ToString() =>
        string.Join(' ', Enumerable.Range(0, Places).Where(id => mHas[id]).Concat(mOthers.Keys.Order()).Select(id => $"{id} {Get(id, default)}"));

    public void Clear()
    {
        Array.Clear(mHas);
        mOthers.Clear();
        mCount = 0;
    }
}
