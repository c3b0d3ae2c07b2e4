namespace Brenk;

/// <summary>There is one T, made when somebody first asks for it, on whatever thread.</summary>
public abstract class QSingleton<T> where T : QSingleton<T>, new()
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

    /// <summary>Lets the object go; whoever asks next gets a new one.</summary>
    public virtual void Dispose() => mInstance = null;

    public virtual void OnSingletonInit() { }
}
