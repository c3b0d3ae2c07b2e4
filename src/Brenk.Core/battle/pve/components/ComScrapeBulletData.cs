namespace Brenk;

/// <summary>How often a bullet that sweeps the field has turned at its edge.</summary>
public sealed class ComScrapeBulletData : ICom
{
    public int CurrentCount { get; set; }

    /// <summary>Frames that it still waits at the edge.</summary>
    public int CurrentNeedWaitFrame { get; set; }

    public int DirX => CurrentCount % 2 == 0 ? 1 : -1;

    protected override void OnDispose()
    {
        CurrentCount = 0;
        CurrentNeedWaitFrame = 0;
    }
}
