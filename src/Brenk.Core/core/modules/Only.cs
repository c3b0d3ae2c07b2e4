namespace Brenk;

/// <summary>The only T there is, made when somebody first asks for it, on whatever thread.</summary>
static class Only<T> where T : class, new()
{
    static readonly Lock mLock = new();
    static volatile T? mInstance;

    public static T Instance => mInstance ?? Make();

    /// <summary>Lets the object go; whoever asks next gets a new one.</summary>
    public static void Forget() => mInstance = null;

    static T Make()
    {
        lock (mLock)
        {
            return mInstance ??= new T();
        }
    }
}
