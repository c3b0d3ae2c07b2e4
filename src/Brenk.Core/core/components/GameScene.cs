namespace Brenk;

/// <summary>Holds the services that the whole game shares: clock, timers, queues, notification channels.</summary>
public sealed class GameScene : SEntity
{
    /// <summary>A service that is there already stays, and who uses it notices nothing of another start.</summary>
    public override T AddComponent<T>() => GetComponent<T>() ?? base.AddComponent<T>();

    protected override void OnDispose() { }
}
