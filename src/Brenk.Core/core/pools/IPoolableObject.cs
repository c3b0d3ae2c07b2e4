namespace Brenk;

/// <summary>Something that named pools keep for its next use.</summary>
public interface IPoolableObject
{
    /// <summary>Once, after it was made.</summary>
    void InitPoolable(object? data);

    /// <summary>Each time it is taken out.</summary>
    void ResetPoolable(object? data);

    /// <summary>Each time it is handed back.</summary>
    void Remove();

    /// <summary>When it is thrown away for good.</summary>
    void Delete();

    /// <summary>The name of its pool.</summary>
    string GetPoolType();
}
