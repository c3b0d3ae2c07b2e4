namespace Brenk;

/// <summary>Keeps its largest item on top.</summary>
public sealed class Heap<T> where T : class, IComparable<T>
{
    readonly List<T> mList = [];

    public int Count => mList.Count;
    public T? Max => mList.Count < 1 ? null : mList[0];

    public T this[int index]
    {
        get => mList[index];
        set => mList[index] = value;
    }

    /// <summary>The items themselves, in the heap's order. Call <see cref="MakeMax"/> after changing them.</summary>
    public List<T> GetList() => mList;

    public void Add(T data)
    {
        mList.Add(data);
        MakeMax();
    }

    public void Remove(T item)
    {
        if (mList.Remove(item))
            MakeMax();
    }

    /// <summary>Puts all items in order. Of equal ones, the upper stays above.</summary>
    public void MakeMax()
    {
        for (var i = (mList.Count + 1) / 2; i >= 0; i--)
            Maxify(i);
    }

    void Maxify(int index)
    {
        while (true)
        {
            var largest = Larger(Larger(index, 2 * index + 1), 2 * index + 2);
            if (largest == index)
                return;

            (mList[index], mList[largest]) = (mList[largest], mList[index]);
            index = largest;
        }
    }

    int Larger(int index, int child) => child < mList.Count && mList[child].CompareTo(mList[index]) > 0 ? child : index;
}
