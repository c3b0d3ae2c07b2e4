namespace Brenk;

/// <summary>Anything that takes part in a battle. It is made of components, one of each type, found by the type they were added as.</summary>
[Lua]
public abstract class BattleEntity : SEntity
{
    readonly List<IComUpdate> mAddUpdates = [];

    // Who goes in the middle of a turn leaves an empty place until the next one.
    readonly List<IComUpdate?> mUpdateListenList = [];
    bool mHasEmptyPlaces;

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
            RemoveUpdate(update);
        RemoveComponent<T>();
    }

    void RemoveUpdate(IComUpdate update)
    {
        if (mAddUpdates.Remove(update) || mUpdateListenList.IndexOf(update) is not (>= 0 and var index))
            return;

        mUpdateListenList[index] = null;
        mHasEmptyPlaces = true;
    }

    /// <summary>Gives the components their turn. Those that come meanwhile wait for the next one.</summary>
    public void NotifyUpdate(AttributeBase data, int now, IBattleData datas)
    {
        if (mHasEmptyPlaces)
            mUpdateListenList.RemoveAll(static com => com == null);
        mHasEmptyPlaces = false;
        mUpdateListenList.AddRange(mAddUpdates);
        mAddUpdates.Clear();

        // A turn may be the end of the entity; then its list is empty.
        var life = Life;
        for (var i = 0; i < mUpdateListenList.Count && Life == life; i++)
        {
            try
            {
                mUpdateListenList[i]?.Update(data, now, datas);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }
        }
    }

    public override void Dispose()
    {
        mAddUpdates.Clear();
        mUpdateListenList.Clear();
        mHasEmptyPlaces = false;
        base.Dispose();
    }
}
