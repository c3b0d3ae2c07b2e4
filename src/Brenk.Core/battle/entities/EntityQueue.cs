namespace Brenk;

/// <summary>Entities that wait for their entry. In every step each is offered; whoever is taken leaves the queue.</summary>
public sealed class EntityQueue
{
    readonly List<AttributeBase> mAddAttribute = [];

    // The place of the next offer and the end of this round. Entries let scripts act, and they may change the queue.
    int mNext;
    int mEnd;

    /// <summary>Takes an entity that may enter now, or answers false.</summary>
    public EntityQueueAdd? Callback { get; set; }

    /// <summary>Clears up after an entity whose entry has failed. It is not offered again.</summary>
    public Action<AttributeBase>? Failed { get; set; }

    public int Count => mAddAttribute.Count;

    /// <summary>Who waits already goes on waiting, once.</summary>
    public void AddByAppearFrame(AttributeBase attr)
    {
        if (!mAddAttribute.Contains(attr))
            mAddAttribute.Add(attr);
    }

    public void AddFirst(AttributeBase attr) => AddByAppearFrame(attr);

    public void Remove(AttributeBase attr)
    {
        if (mAddAttribute.IndexOf(attr) is >= 0 and var index)
            RemoveAt(index);
    }

    void RemoveAt(int index)
    {
        mAddAttribute.RemoveAt(index);
        if (index < mNext)
            mNext--;
        if (index < mEnd)
            mEnd--;
    }

    public void Clear()
    {
        mAddAttribute.Clear();
        mNext = mEnd = 0;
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
        mNext = 0;
        mEnd = mAddAttribute.Count;
        while (mNext < mEnd)
        {
            var attr = mAddAttribute[mNext++];
            var isOut = Offer(attr, now);

            // The place before the next is still his, unless he left by himself.
            if (isOut && mNext > 0 && mAddAttribute[mNext - 1] == attr)
                RemoveAt(mNext - 1);
        }
    }

    bool Offer(AttributeBase attr, int now)
    {
        try
        {
            return Callback?.Invoke(attr, now) == true;
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
            Failed?.Invoke(attr);
            return true;
        }
    }
}

public delegate bool EntityQueueAdd(AttributeBase entity, int now);
