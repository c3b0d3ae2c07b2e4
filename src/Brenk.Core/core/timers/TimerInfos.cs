namespace Brenk;

/// <summary>Timers that run together. Who comes or goes during a pass does so at the beginning of the next.</summary>
public sealed class TimerInfos<T> where T : BaseInfo
{
    readonly Dictionary<int, T> mInfos = [];
    readonly List<T> mOrder = [];
    readonly List<T> mAdd = [];
    readonly List<int> mDel = [];

    public void Add(T info) => mAdd.Add(info);

    public void Remove(int id)
    {
        if (id > 0)
            mDel.Add(id);
    }

    /// <summary>One pass, in the order the timers were added.</summary>
    public void Execute(double now)
    {
        AddWaiting();
        RemoveWaiting();
        for (var i = 0; i < mOrder.Count; i++)
        {
            var info = mOrder[i];
            info.Execute(now);
            if (!info.IsVaild)
                Remove(info.Id);
        }
    }

    void AddWaiting()
    {
        foreach (var info in mAdd)
        {
            mInfos[info.Id] = info;
            mOrder.Add(info);
        }

        mAdd.Clear();
    }

    void RemoveWaiting()
    {
        foreach (var id in mDel)
        {
            if (mInfos.Remove(id, out var info))
            {
                mOrder.Remove(info);
                info.Dispose();
            }
        }

        mDel.Clear();
    }

    public void Clear()
    {
        foreach (var info in mOrder)
            info.Dispose();
        foreach (var info in mAdd)
            info.Dispose();
        mInfos.Clear();
        mOrder.Clear();
        mAdd.Clear();
        mDel.Clear();
    }
}
