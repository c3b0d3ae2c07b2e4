namespace Brenk;

/// <summary>Shows a bullet. It looks where it flies.</summary>
public sealed class EntityBullet : EntityBattle
{
    List<TweenAnimation> mTweens = [];
    List<Animator> mAnimators = [];
    bool mIsLanded;

    protected override void InitView(SceneObject model)
    {
        base.InitView(model);
        mTweens = model.GetAllInChildren<TweenAnimation>(inactive: true);
        mAnimators = model.GetAllInChildren<Animator>(inactive: true);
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
        if (ComAttribute is not AttributeBullet { IsLanded: true } || mIsLanded)
            return;

        mIsLanded = true;
        SetMoving(false);
    }

    protected override void UpdateRotation()
    {
        var next = ((AttributeBullet)ComAttribute).PosNext;
        if (next != default && Vector3.DistanceSquared(next, Owner.Position) > 1e-6f)
            Owner.LookAt(next);
    }

    public override void Delete()
    {
        if (!IsGone)
            SetMoving(true);
        base.Delete();
    }
}
