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

    public void Run<T>(AttributeBase en, IBattleData battleDatas, params ReadOnlySpan<object?> datas) where T : IBattleTrigger =>
        Run(typeof(T), en, battleDatas, datas);

    /// <summary>For events that have waited: a battle may keep their types, and let them happen when their entity has had its turn.</summary>
    public void Run(Type listener, AttributeBase en, IBattleData battleDatas, params ReadOnlySpan<object?> datas) =>
        mDic.GetValueOrDefault(listener)?.Run(en, battleDatas, datas);

    protected override void OnDispose() => mDic.Clear();
}
