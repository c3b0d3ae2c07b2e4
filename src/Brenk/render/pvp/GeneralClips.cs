namespace Brenk;

/// <summary>The clips of a general. A clip of an attack takes as long as the attack.</summary>
public sealed class GeneralClips(PVPEntityRole general, RenderComAnimateBase clips) : StateClips(general, clips)
{
    const string Joy = "cheer";

    bool mIsStill, mIsCheering;

    ComPVPSkills Skills => general.SkillData!;

    /// <summary>Of the attack that is being played, at the usual speed of the battle.</summary>
    float Seconds => Skills.SkillAnimTime * Skills.AnimationRenderFactor * ConstApp.PVP_RENDER_FACTOR;

    protected override float Pace => Seconds;

    public override void SetStill(bool isStill) => mIsStill = isStill;

    /// <summary>From now on, whenever he has nothing else to do.</summary>
    public void Cheer()
    {
        mIsCheering = true;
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
        base.OnFrame();
    }

    protected override string GetClip(eAnimationState state) => state switch
    {
        eAnimationState.Attack or eAnimationState.ActiveSkill => Skills.SkillName,
        eAnimationState.Stunned => ConstString.Stunned,
        eAnimationState.Idle when mIsCheering => Joy,
        eAnimationState.Move when general.GetComp<PVPComKnock>() is { KnockFrames: > 0 } => ConstString.Hurt,
        _ => general.GetAnimNameWithState(),
    };

    protected override void SetSpeed(eAnimationState state)
    {
        if (state is eAnimationState.Attack or eAnimationState.ActiveSkill)
            Clips.SetAttackPlayLength(Seconds / BattleSpeed, Skills.SkillName);
        else
            Clips.SetSpeed(BattleSpeed);
    }
}
