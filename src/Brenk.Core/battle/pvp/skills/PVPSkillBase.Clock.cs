namespace Brenk;

// When it is ready, by its owner's clock.
public abstract partial class PVPSkillBase
{
    /// <summary>Frames from its owner's entrance to the first cast; 0 once it has been cast.</summary>
    int mInitCastFrame;
    int mReduceCDFrames;

    /// <summary>Since when it has been getting ready.</summary>
    public float CastFrame { get; set; }

    /// <summary>So many frames of that were added later. They must not keep its caster busy.</summary>
    int mAddedFrames;

    bool IsCasterFree(int now) => CastFrame - mAddedFrames + ExecuteFrame <= now;

    /// <summary>By how much the owner's active skill has come nearer. Whoever asks is told once.</summary>
    public int ReduceCDFrames
    {
        get
        {
            var frames = mReduceCDFrames;
            mReduceCDFrames = 0;
            return frames;
        }
        set => mReduceCDFrames = value;
    }

    /// <summary>Above 1, it has been ready for a while.</summary>
    public float CurCDPercent => SourceEntity == null ? 1 : PercentCD(SourceEntity);
    public float CurCDSeconds => SourceEntity == null ? 0 : UtilBattle.GetSecondsByFrameCount(GetRemainCDFrame(SourceEntity));

    static int Now(PVPEntity? owner) => owner?.Now ?? throw new InvalidOperationException("entity error");

    public int GetRemainCDFrame(PVPEntity? owner)
    {
        var now = Now(owner);
        var remaining = mInitCastFrame >= 1 ? owner!.InitFrame - now + mInitCastFrame : ExecuteFrame + WaitFrame - (now - CastFrame);
        return (int)MathF.Max(remaining, 0);
    }

    public int CDFrame(PVPEntity? owner) => GetRemainCDFrame(owner);

    public float PercentCD(PVPEntity owner) => mInitCastFrame >= 1
        ? (float)(owner.Now - owner.InitFrame) / mInitCastFrame
        : MathF.Max(owner.Now - CastFrame, 0) / MathF.Max(ExecuteFrame + WaitFrame, 1);

    public void SetNow(PVPEntity owner) => AddCastFrame(owner, 0);
    public void ResetCD(PVPEntity owner) => AddCastFrame(owner, -WaitFrame - ExecuteFrame);

    /// <summary>It begins to get ready after so many frames.</summary>
    public void AddCastFrame(PVPEntity owner, float frames)
    {
        mInitCastFrame = 0;
        mAddedFrames = 0;
        CastFrame = owner.Now + frames;
    }

    /// <summary>Below 0, it takes longer.</summary>
    public void DecreaseCD(float seconds, PVPEntity owner)
    {
        var frames = UtilBattle.GetFrameByTime(seconds);

        // One that has been ready for long must not take the delay out of that time.
        if (frames < 0)
            CastFrame = MathF.Max(CastFrame, owner.Now - WaitFrame - ExecuteFrame);
        CastFrame -= frames;
        mAddedFrames = Math.Max(0, mAddedFrames - frames);

        if (mInitCastFrame >= 1)
        {
            if (frames < 0)
                return;
            mInitCastFrame -= frames;
        }

        owner.SkillData?.ActiveSkill?.ReduceCDFrames = frames;
    }

    /// <summary>Only the blow follows the speed of its owner.</summary>
    public void RefreshAttackSpeed()
    {
        if (SourceEntity == null)
            return;

        RenderFactor = IsNormalSkill ? UtilBattle.GetAttackSpeedRatioPVP(SkillConfigId, SourceEntity.AttackSpeed) : 1;
        ExecuteFrame = RenderFactor * ConfigExecuteFrame;
        WaitFrame = RenderFactor * ConfigWaitFrame;
    }

    /// <summary>What it costs is the driver's business.</summary>
    public virtual bool IsCanCast(PVPEntity? owner, bool checkState)
    {
        UtilBattle.Debug($"【IsEntityCanCast】 isCheckState {checkState} en.IsCharmed {owner?.IsCharmed} en.IsStunning {owner?.IsStunning} en.FearRadius {owner?.FearRadius} en.SheepStateCount {owner?.SheepStateCount} IsNormalSkill {IsNormalSkill} en.IsOnlyCanCastNormalAndDieSkill {owner?.IsOnlyCanCastNormalAndDieSkill} IsDieSkill {IsDieSkill}");
        if (!IsEntityCanCast(owner, checkState))
        {
            UtilBattle.Debug($"【IsEntityCanCast】 {checkState}");
            return false;
        }

        if (GetRemainCDFrame(owner) > 0 || mState != SkillState.Enter)
            return false;

        UtilBattle.Debug($"【GetRemainCDFrame】 {checkState}");
        return true;
    }

    public bool IsEntityCanCast(PVPEntity? owner, bool checkState) =>
        owner == null || (!checkState || IsCanCastByCheckState(owner)) && (!owner.IsCharmed || IsNormalSkill);

    internal bool IsCanCastByCheckState(PVPEntity owner) =>
        !owner.IsCharmed && !owner.IsInterruptAttack && owner.SheepStateCount <= 0 && owner.GetComp<PVPComKnock>() is not { KnockFrames: > 0 } &&
        (IsNormalSkill || IsDieSkill || owner.IsOnlyCanCastNormalAndDieSkill <= 0);

    public bool IsOwnerCanCastSkill() => IsEntityCanCast(SourceEntity, true);
}
