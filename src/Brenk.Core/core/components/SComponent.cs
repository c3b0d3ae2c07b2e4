namespace Brenk;

public interface IObject;

/// <summary>
/// Something that lives for a while and is used again afterwards: made by <see cref="SComponentFactory"/>, given back
/// by <see cref="Dispose"/>.
/// </summary>
[Lua]
public abstract class SComponent : IObject
{
    /// <summary>Stays the same when the object is used again.</summary>
    public long AutoId { get; } = IdGenerator.GetId();

    public bool IsDestory { get; internal set; }

    /// <summary>Grows each time the object is given back, so that an older mention of it can be told from its present use.</summary>
    internal int Life { get; set; }

    public virtual void Dispose()
    {
        // Given back twice, it would get two owners.
        if (IsDestory)
            return;

        IsDestory = true;
        OnDispose();
        SComponentFactory.Recycle(this);
    }

    /// <summary>Forgets everything that belongs to the present use.</summary>
    protected abstract void OnDispose();
}
