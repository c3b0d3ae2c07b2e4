namespace Brenk;

/// <summary>What happens to a notice while another one of its kind is shown.</summary>
public enum eBattleUIShowType
{
    One = 0,        // it is dropped
    OneToOne = 1,   // it waits
}

/// <summary>Notices of a battle that lie over the whole screen: one of each kind at a time.</summary>
public sealed class BattleUIMgr : QSingleton<BattleUIMgr>
{
    sealed class UIContainer
    {
        public UIPoolBase? Current;
        public readonly Queue<Action> Queue = [];
    }

    readonly Dictionary<Type, UIContainer> mDic = [];

    public void Show<T, D>(D data, eBattleUIShowType showType) where T : UIPoolableBase<D>, new() where D : UIPoolableData
    {
        if (!mDic.TryGetValue(typeof(T), out var notices))
            mDic[typeof(T)] = notices = new UIContainer();

        if (notices.Current is not { IsGivenBack: false })
            notices.Current = UIPoolableFactory.Get<T, D>(data);
        else if (showType == eBattleUIShowType.OneToOne)
            Wait<T, D>(notices, data);
    }

    // On its own, because some ask in every frame and must not allocate.
    void Wait<T, D>(UIContainer notices, D data) where T : UIPoolableBase<D>, new() where D : UIPoolableData =>
        notices.Queue.Enqueue(() => Show<T, D>(data, eBattleUIShowType.OneToOne));

    /// <summary>Its time is over.</summary>
    public void UnLoad(UIPoolBase item)
    {
        UIPoolableFactory.Dispose(item);
        if (mDic.GetValueOrDefault(item.GetType())?.Queue.TryDequeue(out var next) == true)
            next();
    }

    /// <summary>There is no reason for it any more.</summary>
    public void Hide<T>() where T : UIPoolBase
    {
        if (mDic.GetValueOrDefault(typeof(T))?.Current is { } notice)
            UnLoad(notice);
    }

    /// <summary>Ends all, also those that wait.</summary>
    public void Clear()
    {
        foreach (var notices in mDic.Values)
        {
            if (notices.Current != null)
                UIPoolableFactory.Dispose(notices.Current);
        }

        mDic.Clear();
    }
}
