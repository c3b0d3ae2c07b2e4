namespace Brenk;

/// <summary>
/// Entities by id, visited in the order they came; but who comes after somebody has left takes his place, the place
/// freed last first. Battles rest on this order.
/// </summary>
public sealed class SlotMap<T> where T : class
{
    readonly Dictionary<int, int> mSlots = [];
    readonly List<T?> mItems = [];
    readonly Stack<int> mFree = [];

    public int Count => mSlots.Count;
    public bool ContainsKey(int id) => mSlots.ContainsKey(id);
    public T? TryGet(int id) => mSlots.TryGetValue(id, out var slot) ? mItems[slot] : null;

    /// <summary>False: somebody has this id.</summary>
    public bool Add(int id, T item)
    {
        if (mSlots.ContainsKey(id))
            return false;

        if (!mFree.TryPop(out var slot))
        {
            slot = mItems.Count;
            mItems.Add(null);
        }

        mSlots[id] = slot;
        mItems[slot] = item;
        return true;
    }

    public bool Remove(int id)
    {
        if (!mSlots.Remove(id, out var slot))
            return false;

        mItems[slot] = null;
        mFree.Push(slot);
        return true;
    }

    public void Clear()
    {
        mSlots.Clear();
        mItems.Clear();
        mFree.Clear();
    }

    /// <summary>The one at this place of the order; null when there are not so many.</summary>
    public T? GetIndex(int index)
    {
        foreach (var item in this)
        {
            if (index-- == 0)
                return item;
        }

        return null;
    }

    /// <summary>Whoever comes or goes meanwhile disturbs nothing.</summary>
    public Enumerator GetEnumerator() => new(mItems);

    public struct Enumerator(List<T?> items)
    {
        int mIndex = -1;

        public readonly T Current => items[mIndex]!;

        public bool MoveNext()
        {
            while (++mIndex < items.Count)
            {
                if (items[mIndex] != null)
                    return true;
            }

            return false;
        }
    }
}
