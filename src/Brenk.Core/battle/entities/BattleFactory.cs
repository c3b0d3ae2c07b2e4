namespace Brenk;

/// <summary>Makes the entities of a battle and remembers them, so that a battle can be cleared at one stroke.</summary>
public static class BattleFactory
{
    static readonly HashSet<BattleEntity> mAllEntity = [];
    static readonly List<BattleEntity> mClearing = [];

    /// <summary>How many there are.</summary>
    public static int Count => mAllEntity.Count;

    public static T Create<T>() where T : BattleEntity, new()
    {
        var entity = SComponentFactory.Create<T>();
        mAllEntity.Add(entity);
        return entity;
    }

    public static T CreateComponent<T>() where T : SComponent, new() => SComponentFactory.Create<T>();
    public static BattleTimerInfo CreateTimerInfo() => CreateComponent<BattleTimerInfo>();

    public static void Dispose(BattleEntity en)
    {
        if (en.IsDestory)
        {
            Logger.LogError("error dispose " + en);
            return;
        }

        mAllEntity.Remove(en);
        en.Dispose();
    }

    public static void DisposeComponent(SComponent sc)
    {
        if (sc.IsDestory)
            Logger.LogError("error DisposeComponent " + sc);
        else
            sc.Dispose();
    }

    public static void Clear()
    {
        mClearing.AddRange(mAllEntity);
        mAllEntity.Clear();
        foreach (var entity in mClearing)
            entity.Dispose();
        mClearing.Clear();
    }
}
