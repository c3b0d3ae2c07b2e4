namespace Brenk;

/// <summary>There is one T, made when somebody first asks for it, on whatever thread.</summary>
public abstract class QSingleton<T> where T : QSingleton<T>, new()
{
    public static T Instance => Only<T>.Instance;

    /// <summary>Lets the object go; whoever asks next gets a new one.</summary>
    public virtual void Dispose() => Only<T>.Forget();

    public virtual void OnSingletonInit() { }
}
