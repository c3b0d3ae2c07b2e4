namespace Brenk;

/// <summary>Chosen targets, nobody twice, and the one to face. The lists are used again: whoever needs them longer copies them.</summary>
public sealed class TargetResult
{
    readonly List<AttributeEntity> mResults = new(40);

    public AttributeEntity? OrientationResult { get; set; }

    public int Count => mResults.Count;
    public AttributeEntity this[int index] => mResults[index];
    public List<AttributeEntity> Results => mResults;

    /// <summary>Unless it is there already.</summary>
    public void Add(AttributeEntity entity)
    {
        if (!mResults.Contains(entity))
            Append(entity);
    }

    /// <summary>For those who cannot be there yet, which saves the search.</summary>
    internal void Append(AttributeEntity entity)
    {
        mResults.Add(entity);
        OrientationResult = mResults[0];
    }

    /// <summary>For foreach, which allocates nothing here. Nobody may choose targets meanwhile.</summary>
    public List<AttributeEntity>.Enumerator GetEnumerator() => mResults.GetEnumerator();

    public void RemoveAt(int index) => mResults.RemoveAt(index);

    public void Clear()
    {
        mResults.Clear();
        OrientationResult = null;
    }
}
