namespace Brenk;

/// <summary>Holds the services that the whole game shares: clock, timers, queues, notification channels.</summary>
public sealed class GameScene : SEntity
{
    protected override void OnDispose() { }
}
