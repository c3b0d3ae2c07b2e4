namespace Brenk;

/// <summary>Holds the data that a part of the game shares. There is only one T, made when somebody first asks for it.</summary>
public abstract class Proxy<T> where T : Proxy<T>, new()
{
    static readonly Lock mLock = new();
    static volatile T? mInstance;

    public static T Instance => mInstance ?? Make();

    static T Make()
    {
        lock (mLock)
        {
            return mInstance ??= new T();
        }
    }

    public abstract void Clear();
}
