using System.Runtime.InteropServices;

namespace Motor;

/// <summary>The active components of a kind, in order of their ids whatever the order they came in, so that equal cases always fall the same way.</summary>
internal sealed class Registry<T> where T : Component
{
    readonly List<T> items = [];

    public ReadOnlySpan<T> Items => CollectionsMarshal.AsSpan(items);

    public void Add(T item) => items.Insert(~Find(item), item);

    public void Remove(T item)
    {
        var index = Find(item);
        if (index >= 0)
            items.RemoveAt(index);
    }

    public void Clear() => items.Clear();

    // Where it is, or the complement of where it belongs.
    int Find(T item)
    {
        var (low, high) = (0, items.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (items[middle].Id < item.Id)
                low = middle + 1;
            else
                high = middle;
        }

        return low < items.Count && items[low] == item ? low : ~low;
    }
}
