namespace Brenk;

/// <summary>Chosen targets, and the one to face. The lists are used again: whoever needs them longer copies them.</summary>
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
            mResults.Add(entity);
        OrientationResult = mResults[0];
    }

    public void AddRange(List<AttributeEntity> list)
    {
        if (list.Count == 0)
            return;

        mResults.AddRange(list);
        OrientationResult = mResults[0];
    }

    public void RemoveAt(int index) => mResults.RemoveAt(index);

    public void Clear()
    {
        mResults.Clear();
        OrientationResult = null;
    }
}
