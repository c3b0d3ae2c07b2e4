namespace Brenk;

/// <summary>Somebody whom a skill has called to the player's side for a while.</summary>
public sealed class AttributeAlly : AttributeTower
{
    /// <summary>Seconds that it stays.</summary>
    public float liveTime { get; private set; }

    /// <summary>Stays as long again.</summary>
    public void ResetLiveTime() => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        liveTime = 0;
    }
}
