namespace Brenk;

/// <summary>Shows a bullet. It looks where it flies, and flies on into whom it hits: the rules only ask whether it is near.</summary>
public sealed class EntityBullet : EntityBattle
{
    /// <summary>Trails of more seconds than these outlive their bullet.</summary>
    const float LongTrail = 0.3f;

    static readonly List<TrailRenderer> Trails = [];       // reused

    List<TweenAnimation> mTweens = [];
    List<Animator> mAnimators = [];
    bool mIsLanded, mHasHit;
    float mTrailSeconds;

    AttributeBullet Bullet => (AttributeBullet)ComAttribute;
    bool HasHit => Bullet is { IsExploded: true, DisappearWay: not eBulletDisappearWay.Reflect };

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        mTweens = model.GetAllInChildren<TweenAnimation>(inactive: true);
        mAnimators = model.GetAllInChildren<Animator>(inactive: true);
        foreach (var trail in model.GetAllInChildren(inactive: true, Trails))
            mTrailSeconds = MathF.Max(mTrailSeconds, trail.Seconds);
        SetMoving(true);
        if (ComAttribute is AttributeScraperByDirectionBullet)
            SetLayer(ConstLayer.FxLayer);
        if (ComAttribute is AttributeBounceBullet bounce)
            Comps.AddComponent(new BounceChain(bounce));
    }

    /// <summary>One that has landed no longer turns and swings by itself.</summary>
    void SetMoving(bool isMoving)
    {
        foreach (var tween in mTweens)
        {
            if (isMoving)
                tween.Restart(withDelay: false);
            else
                tween.Pause();
        }

        foreach (var animator in mAnimators)
            animator.Frozen = !isMoving;
    }

    public override void OnFrame()
    {
        base.OnFrame();
        mHasHit = HasHit;
        if (!Bullet.IsLanded || mIsLanded)
            return;

        mIsLanded = true;
        SetMoving(false);
    }

    protected override void UpdatePos() => Owner.LocalPosition = HasHit ? Bullet.PosDst : Bullet.PosCurrent;

    protected override void UpdateRotation()
    {
        var next = Bullet.PosNext;
        if (next != default && !HasHit && Vector3.DistanceSquared(next, Owner.Position) > 1e-6f)
            Owner.LookAt(next);
    }

    /// <summary>After a hit a long trail is still seen until its end has arrived, as a jet dries up from its spout.</summary>
    internal override float SecondsToStay => mHasHit && mTrailSeconds > LongTrail ? mTrailSeconds : 0;

    public override void Delete()
    {
        if (!IsGone)
            SetMoving(true);
        base.Delete();
    }
}
