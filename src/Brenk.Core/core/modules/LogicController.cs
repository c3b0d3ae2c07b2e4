namespace Brenk;

/// <summary>A controller that there is only one of, made when somebody first asks for it.</summary>
public abstract class LogicController<T> : Controller where T : LogicController<T>, new()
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
