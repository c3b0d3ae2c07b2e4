namespace Brenk;

/// <summary>Where battles take their numbers, bubbles and marks from, and where all of them go back when a battle is cleared.</summary>
public static class UIPoolableFactory
{
    /// <summary>Without a name the pool is called like the class. What is not registered must be given back by whoever took it.</summary>
    public static T Get<T, D>(D data, string? poolName = null, bool isAddToDict = true)
        where T : UIPoolableBase<D>, new() where D : UIPoolableData => throw new NotImplementedException();

    /// <summary>Gives back one that is registered.</summary>
    public static void Remove<T>(UIPoolableBase<T> obj) where T : UIPoolableData => throw new NotImplementedException();

    /// <summary>Gives one back, registered or not.</summary>
    public static void Dispose(UIPoolBase obj) => throw new NotImplementedException();

    /// <summary>Gives back all that are registered.</summary>
    public static void Clear() => throw new NotImplementedException();
}
