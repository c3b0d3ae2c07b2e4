namespace Brenk;

/// <summary>The clips of a general. A clip of an attack takes as long as the attack.</summary>
public sealed class GeneralClips(PVPEntityRole general, RenderComAnimateBase clips) : StateClips(general, clips)
{
    // The clip in which he gathers himself for a blow. It comes before the blow, which hits as soon as it begins; sometimes none follows.
    const string Gathering = "ready";
    const int FramesToGather = 5;
    const int MostFramesGathered = 9;

    const string Joy = "cheer";

    bool mIsStill, mIsGathering;
    int mGatheringSince;

    ComPVPSkills Skills => general.SkillData!;

    /// <summary>Of the attack that is being played, at the usual speed of the battle.</summary>
    float Seconds => Skills.SkillAnimTime * Skills.AnimationRenderFactor * ConstApp.PVP_RENDER_FACTOR;

    protected override float Pace => Seconds;

    public bool IsCheering { get; private set; }

    /// <summary>When the time is up he lets go of what he was doing.</summary>
    protected override eAnimationState State => IsOver ? eAnimationState.Idle : base.State;
    bool IsOver => PVPController.Instance.IsEnd && !general.IsDead;

    public override void SetStill(bool isStill) => mIsStill = isStill;

    /// <summary>From now on, whenever he has nothing else to do.</summary>
    public void Cheer()
    {
        IsCheering = true;
        Forget();
    }

    public override void OnFrame()
    {
        if (mIsStill)
            return;

        // The rules forget the last state whenever an attack begins.
        var data = general.BaseData;
        if (data.PrevState == eAnimationState.Null)
            Forget();
        data.PrevState = data.AnimationState;
        CheckGathering();
        base.OnFrame();
    }

    void CheckGathering()
    {
        var isGathering = !IsCheering && IsStanding && (mIsGathering ? general.Now - mGatheringSince < MostFramesGathered : IsAboutToStrike());
        if (isGathering == mIsGathering)
            return;

        (mIsGathering, mGatheringSince) = (isGathering, general.Now);
        Forget();
    }

    /// <summary>Hits are no reason to stop.</summary>
    bool IsStanding => general is { AnimationState: eAnimationState.Idle or eAnimationState.GotHurt, IsStunning: false, IsDead: false };

    bool IsAboutToStrike()
    {
        var datas = PVPController.Instance.DatasInstance;
        return Skills.NormalSkill?.GetRemainCDFrame(general) is >= 1 and <= FramesToGather &&
            PVPConditions.IsVaildMoveTarget(general, datas) && PVPConditions.IsMoveTargetInRange(general, datas);
    }

    protected override string GetClip(eAnimationState state) => state switch
    {
        _ when mIsGathering => Gathering,
        eAnimationState.Attack or eAnimationState.ActiveSkill => Skills.SkillName,
        eAnimationState.Stunned => ConstString.Stunned,
        eAnimationState.Idle when IsCheering => Joy,
        eAnimationState.Idle when IsOver => ConstString.Idle,
        eAnimationState.Move when general.GetComp<PVPComKnock>() is { KnockFrames: > 0 } => ConstString.Hurt,
        _ => general.GetAnimNameWithState(),
    };

    protected override void SetSpeed(eAnimationState state)
    {
        if (state is not (eAnimationState.Attack or eAnimationState.ActiveSkill))
        {
            Clips.SetSpeed(BattleSpeed);
            return;
        }

        if (Seconds > 0)
            Clips.SetAttackPlayLength(Seconds / BattleSpeed, Skills.SkillName);
        else
            Clips.SetSpeed(BattleSpeed / Skills.AnimationRenderFactor, Skills.SkillName);       // blows have no time in their rows
        if (state == eAnimationState.Attack)
            Facade.ViewChannel.DispatchCSAndLua(ConstView.UpdateEffectSpeed, new EffectSpeedInfo(general.ID, Clips.GetSpeed(Skills.SkillName)));
    }
}
