namespace Brenk;

/// <summary>Makes the entities of both battles and remembers them, so that a battle can be cleared at one stroke.</summary>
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

    /// <summary>Gives back all entities of one battle, which share a base class.</summary>
    public static void Clear<T>() where T : BattleEntity
    {
        foreach (var entity in mAllEntity)
        {
            if (entity is T)
                mClearing.Add(entity);
        }

        foreach (var entity in mClearing)
        {
            mAllEntity.Remove(entity);
            entity.Dispose();
        }

        mClearing.Clear();
    }
}
