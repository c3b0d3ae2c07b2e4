namespace Brenk;

/// <summary>Entities that wait for their entry. In every step each is offered; whoever is taken leaves the queue.</summary>
public sealed class EntityQueue
{
    readonly List<AttributeBase> mAddAttribute = [];
    readonly List<AttributeBase> mTaken = [];
    bool mIsOver;

    /// <summary>Takes an entity that may enter now, or answers false.</summary>
    public EntityQueueAdd? Callback { get; set; }

    public int Count => mAddAttribute.Count;

    public void AddByAppearFrame(AttributeBase attr) => mAddAttribute.Add(attr);
    public void Remove(AttributeBase attr) => mAddAttribute.Remove(attr);

    public void Clear()
    {
        mAddAttribute.Clear();
        mTaken.Clear();
        mIsOver = true;
    }

    public IReadOnlyList<AttributeBase> GetList() => mAddAttribute;

    public AttributeBase? GetEntityById(int id)
    {
        foreach (var attr in mAddAttribute)
        {
            if (attr.ID == id)
                return attr;
        }

        return null;
    }

    public void CheckLogic(int now)
    {
        // Whoever enters is announced to the scripts, and they may clear the battle and begin another.
        mIsOver = false;
        var count = mAddAttribute.Count;
        for (var i = 0; i < count && i < mAddAttribute.Count; i++)
        {
            var attr = mAddAttribute[i];
            var isTaken = Callback?.Invoke(attr, now) == true;
            if (mIsOver)
                return;
            if (isTaken)
                mTaken.Add(attr);
        }

        foreach (var attr in mTaken)
            mAddAttribute.Remove(attr);
        mTaken.Clear();
    }
}

public delegate bool EntityQueueAdd(AttributeBase entity, int now);
