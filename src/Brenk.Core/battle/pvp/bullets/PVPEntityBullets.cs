namespace Brenk;

/// <summary>Jumps on to others.</summary>
public sealed class PVPEntityBulletBounce : PVPEntityBullet
{
    public int BounceCount { get; set; }
    public bool BounceEnd { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        BounceCount = 0;
        BounceEnd = false;
    }
}

public sealed class PVPEntityBulletHeal : PVPEntityBullet;

public sealed class PVPEntityBulletThrough : PVPEntityBullet
{
    public override eAutoIdKey IdKind => eAutoIdKey.General;
}

/// <summary>Comes from above.</summary>
public sealed class PVPEntityMissileBullet : PVPEntityBullet
{
    public bool IsSpecialLookAt { get; set; } = true;
    public Vector3 InitDir { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        IsSpecialLookAt = true;
        InitDir = default;
    }
}

/// <summary>Sweeps out and back.</summary>
public sealed class PVPEntityScrapeBullet : PVPEntityBullet
{
    public override eAutoIdKey IdKind => eAutoIdKey.General;
}

/// <summary>Sits on its target, hurts it from time to time and bursts in the end.</summary>
public sealed class PVPEntityStickyBullet : PVPEntityBullet
{
    public int curFrame { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        curFrame = 0;
    }
}

/// <summary>Hangs on somebody and bursts after so many hits.</summary>
public sealed class PVPEntityHitBomb : PVPEntityBullet
{
    public bool IsAllyAccept { get; set; }
    public int ExplodeLevel { get; set; }
    public int mHitCount { get; private set; }
    public int ModelId { get; set; }
    public PVPEntity? ChaseTarget { get; set; }

    public void SetConfig(List<int> listData) { }
    public void TakeHit() => mHitCount++;
    public int GetCurLevel() => mHitCount;
    public bool IsShouldExplode() => mHitCount >= ExplodeLevel;

    protected override void OnDispose()
    {
        base.OnDispose();
        IsAllyAccept = false;
        ExplodeLevel = mHitCount = ModelId = 0;
        ChaseTarget = null;
    }
}
