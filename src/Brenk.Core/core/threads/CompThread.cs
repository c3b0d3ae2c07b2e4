namespace Brenk;

/// <summary>Keeps the game's worker threads and ends them with it.</summary>
public sealed class CompThread : SComponent
{
    readonly SThread mThread = new();

    public ThreadItem AddThread(ThreadCallback callback) => mThread.AddThread(callback);
    public void RemoveThread(ThreadItem t) => mThread.RemoveThread(t);
    public void Clear() => mThread.Clear();

    protected override void OnDispose() => mThread.Clear();
}
