namespace Brenk;

/// <summary>A part of the interface that goes back to a pool.</summary>
public abstract class UIPoolBase : UIBase, IPoolableObject
{
    /// <summary>Whether it waits in its pool, or has been thrown away.</summary>
    internal bool IsGivenBack { get; set; }

    public abstract void InitPoolable(object? data);
    public abstract void ResetPoolable(object? data);
    public abstract void Remove();
    public abstract void Delete();
    public abstract string GetPoolType();
}
