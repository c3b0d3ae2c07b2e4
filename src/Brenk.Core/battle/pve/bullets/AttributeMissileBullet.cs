namespace Brenk;

/// <summary>Flies ahead, makes a loop and then hunts its target.</summary>
public sealed class AttributeMissileBullet : AttributeAOEBullet
{
    public eMissilePhase mState { get; set; }
    public Vector3 MoveDir { get; set; }

    /// <summary>Frames straight ahead, and those gone by.</summary>
    public int ForwardTime { get; set; } = 3;
    public int mCurForwardTime { get; set; }

    // The loop.
    public float Radius { get; set; } = 5;
    public Vector3 OriginPos { get; set; }
    public float distance { get; set; }

    // The hunt: how much more it turns in each frame, and how much it does by now.
    public float lerpSpeed { get; set; } = 0.05f;
    public float lerpProgress { get; set; }
    public Vector3 TargetStartPos { get; set; }

    public override void InitAI(eEntityState explodeWay) => SetAI(AIKinds.Bullet(eBulletMoveWay.MissileChase, explodeWay));

    protected override void OnDispose()
    {
        base.OnDispose();
        mState = eMissilePhase.MoveForward;
        MoveDir = default;
        ForwardTime = 3;
        mCurForwardTime = 0;
        Radius = 5;
        OriginPos = default;
        distance = 0;
        lerpSpeed = 0.05f;
        lerpProgress = 0;
        TargetStartPos = default;
    }
}
