namespace Brenk;

/// <summary>Anything that takes part in a battle. It is made of components, one of each type, found by the type they were added as.</summary>
[Lua]
public abstract class BattleEntity : SEntity
{
    readonly List<IComUpdate> mAddUpdates = [];
    readonly List<IComUpdate> mDelUpdates = [];
    readonly List<IComUpdate> mUpdateListenList = [];

    public T? GetComp<T>() where T : ICom => GetComponent<T>();

    /// <summary>Adds a new one. An older one of the same type is replaced, not disposed.</summary>
    public T AddComp<T>() where T : ICom, new()
    {
        var com = AddComponent<T>();
        if (com is IComUpdate update)
            mAddUpdates.Add(update);
        return com;
    }

    public T CheckAndAddComp<T>() where T : ICom, new() => GetComp<T>() ?? AddComp<T>();

    public void RemoveComp<T>() where T : ICom
    {
        if (GetComp<T>() is IComUpdate update)
            mDelUpdates.Add(update);
        RemoveComponent<T>();
    }

    /// <summary>Gives the components their turn. Those that come or go meanwhile do so for the next time.</summary>
    public void NotifyUpdate(AttributeBase data, int now, IBattleData datas)
    {
        mUpdateListenList.AddRange(mAddUpdates);
        mAddUpdates.Clear();
        foreach (var com in mDelUpdates)
            mUpdateListenList.Remove(com);
        mDelUpdates.Clear();

        foreach (var com in mUpdateListenList)
            com.Update(data, now, datas);
    }

    public override void Dispose()
    {
        mAddUpdates.Clear();
        mDelUpdates.Clear();
        mUpdateListenList.Clear();
        base.Dispose();
    }
}
