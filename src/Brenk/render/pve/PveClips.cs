/*
 * Picks the clip and playing speed of a unit on the lanes and hands them to the base class through
 * the overrides. The name follows the animation state and comes from the entity or its skills.
 * Speed follows the state too; attacks go through SetAttackSpeed, which fits the clip to the
 * attack's time and tells the effects.
 */
namespace Brenk;

/// <summary>The clips of those who fight on the lanes. They hurry with the battle and with the attacks of the unit.</summary>
public sealed class PveClips(AttributeEntity entity, RenderComAnimateBase clips) : StateClips(entity, clips)
{
    protected override float Pace => entity.AnimationSpeed;

    public override void OnFrame()
    {
        // The flag is a request that is served once. It is served before the base step, so that
        // this same frame already works on cleared clips.
        if (entity.IsClearAnimation)
        {
            Clips.Clear();
            Forget();
            entity.IsClearAnimation = false;
        }

        base.OnFrame();
    }

    /// <summary>
    /// An empty name means there is no clip, as for an attack without skills or MoveWithUnsetSpeed
    /// on something other than an AttributeNpc.
    /// </summary>
    protected override string GetClip(eAnimationState state) => state switch
    {
        eAnimationState.Move or eAnimationState.Idle or eAnimationState.Dead or eAnimationState.GotHurt or eAnimationState.Act => entity.GetAnimNameWithState(),
        eAnimationState.Attack or eAnimationState.ActiveSkill => entity.Skills?.AnimationName ?? "",
        eAnimationState.MoveWithUnsetSpeed => (entity as AttributeNpc)?.MoveAnimName ?? "",
        eAnimationState.Other => entity.OtherAnimationName,
        eAnimationState.Falling => ConstString.Idle,
        eAnimationState.Stunned => ConstString.Stunned,
        _ => "",
    };

    protected override void SetSpeed(eAnimationState state)
    {
        // States without a case, such as Idle or Stunned, leave the speed as it is.
        switch (state)
        {
            case eAnimationState.Move or eAnimationState.Act:
                Clips.SetSpeed(entity.AnimationSpeed, GetClip(state));
                break;

            case eAnimationState.Attack or eAnimationState.ActiveSkill when entity.Skills is { } skills:
                SetAttackSpeed(skills, state == eAnimationState.ActiveSkill);
                break;

            case eAnimationState.GotHurt:
                // A hit stop may be running, and the battle speed would end its slow motion early.
                Clips.SetSpeed(Clips.IsSlow ? Clips.SlowFrameRatio : BattleSpeed, GetClip(state));
                break;

            // Or the body would be taken away in the middle of it.
            case eAnimationState.Dead:
                Clips.SetSpeed(BattleSpeed, GetClip(state));
                break;

            case eAnimationState.MoveWithUnsetSpeed when entity is AttributeNpc npc:
                Clips.SetSpeed(npc.MoveAnimSpeed, npc.MoveAnimName);
                break;
        }
    }

    /// <summary>A clip of an attack takes as long as the attack, and the effects of the attacker follow it.</summary>
    void SetAttackSpeed(ComPVESkills skills, bool isTrick)
    {
        var (name, before) = (skills.AnimationName, Clips.GetSpeed(skills.AnimationName));
        // A time of 1.2 with a factor of 0.5 at battle speed 2 gives 0.3 seconds; a trick ignores
        // the factor and gets 0.6.
        var seconds = (isTrick ? 1 : skills.AnimationRenderFactor) * skills.CurrentConfigAnimTime / BattleSpeed;
        if (Clips.IsSlow)
            Clips.SetSpeed(Clips.SlowFrameRatio * seconds, name);
        else if (skills.CurrentConfigAnimTime > 0)
            Clips.SetAttackPlayLength(seconds, name);
        else
            Clips.SetSpeed(BattleSpeed, name);

        // Compared with the speed read before the change, so effects are told only when it
        // differs, and not for tricks.
        var after = Clips.GetSpeed(name);
        if (!isTrick && after != before)
            Facade.ViewChannel.DispatchCSAndLua(ConstView.UpdateEffectSpeed, new EffectSpeedInfo(entity.ID, after));
    }
}
