namespace Brenk;

/// <summary>Plays the clip of whatever an entity does, as fast as it does it.</summary>
public abstract class StateClips(AttributeBase entity, RenderComAnimateBase clips) : RenderComp
{
    // What was seen last.
    eAnimationState mState;
    bool mWasShown = true;
    bool mWasSlow;
    int mBattleSpeed;
    float mPace;

    protected static int BattleSpeed => BattleModel.Instance.BattleSpeed;
    protected RenderComAnimateBase Clips => clips;

    /// <summary>How fast it walks, compared with its usual speed.</summary>
    protected abstract float Pace { get; }

    /// <summary>"" for states that leave the model to what it does.</summary>
    protected abstract string GetClip(eAnimationState state);
    protected abstract void SetSpeed(eAnimationState state);

    // The stunned do nothing, whatever they were about to do.
    protected virtual eAnimationState State => entity is { IsStunning: true, IsDead: false } ? eAnimationState.Stunned : entity.AnimationState;

    public override void InitView(SceneObject model)
    {
        clips.ResetSpeed();     // the last model may be somebody else's in the next moment
        clips.ResetAnimation(model);
        Forget();
    }

    /// <summary>The state's clip is begun once more.</summary>
    protected void Forget() => mState = eAnimationState.Null;

    public override void OnFrame()
    {
        // A model that was switched off has forgotten its clip.
        var isShown = clips.IsShown;
        if (isShown && !mWasShown)
        {
            clips.Clear();
            Forget();
        }

        mWasShown = isShown;
        if (clips.SlowFrame >= 1)
            clips.SlowFrame--;
        var state = State;
        var isNew = state != mState;
        if (HasSpeedChanged() || isNew)
            SetSpeed(state);
        if (isNew)
            clips.Play(GetClip(state));
        mState = state;
    }

    bool HasSpeedChanged()
    {
        var hasChanged = entity.IsAttackSpeedChanged() | mWasSlow != clips.IsSlow | mBattleSpeed != BattleSpeed | mPace != Pace;
        (mWasSlow, mBattleSpeed, mPace) = (clips.IsSlow, BattleSpeed, Pace);
        return hasChanged;
    }

    public override void Clear() => clips.ResetSpeed();
}
