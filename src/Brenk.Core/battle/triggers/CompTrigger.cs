namespace Brenk;

/// <summary>The events that an entity answers.</summary>
public sealed class CompTrigger : ICom
{
    static readonly Dictionary<Type, IBattleTrigger> mCacheDictionary = [];

    readonly Dictionary<Type, IBattleTrigger> mDic = [];

    public void AddListener<T>() where T : IBattleTrigger, new()
    {
        if (!mCacheDictionary.TryGetValue(typeof(T), out var listener))
            mCacheDictionary[typeof(T)] = listener = new T();
        mDic[typeof(T)] = listener;
    }

    public void RemoveListener<T>() where T : IBattleTrigger => mDic.Remove(typeof(T));

    public void Run<T>(AttributeBase en, IBattleData battleDatas, object?[] datas) where T : IBattleTrigger =>
        mDic.GetValueOrDefault(typeof(T))?.Run(en, battleDatas, datas);

    protected override void OnDispose() => mDic.Clear();
}
