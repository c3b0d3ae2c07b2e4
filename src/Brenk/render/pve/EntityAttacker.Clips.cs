/*
 * Plays the clip that goes with the unit's animation state and keeps its speed in step with the
 * battle. UpdateAnimation makes one pass: it honours a request to clear, starts a new clip when
 * the state has changed, counts slow frames down and sets the speed again if something it depends
 * on is different. GetClip chooses the name, UpdateAnimationSpeed the speed. Attacks go through
 * SetAttackSpeed, which also sends a changed speed to the effects of the attacker.
 */
namespace Brenk;

// What it does, as clips. They hurry with the battle and with the attacks of the unit.
public abstract partial class EntityAttacker
{
    /// <summary>
    /// State whose clip was started last. UpdateAnimation plays a clip only when the entity's state
    /// differs from it.
    /// </summary>
    eAnimationState mState;

    static int BattleSpeed => BattleModel.Instance.BattleSpeed;

    protected virtual void UpdateAnimation()
    {
        if (ComAnimation is not { } clips)
            return;

        var entity = ComAttribute;
        // The request is used up here. With mState back at Null, the comparison below starts the
        // clip again even if the entity is still in the same state.
        if (entity.IsClearAnimation)
        {
            clips.Clear();
            entity.IsClearAnimation = false;
            mState = eAnimationState.Null;
        }

        var hasChanged = entity.IsAttackSpeedChanged();
        if (mState != entity.AnimationState)
        {
            UpdateAnimationSpeed(clips);
            clips.Play(GetClip(entity));
            mState = entity.AnimationState;
            hasChanged = false;
        }

        // Counted down before the comparison, so the pass on which a slowdown ends also sets the
        // normal speed again. From SlowFrame 2, one pass leaves 1 and plays slowly; the next
        // leaves 0, which differs from the remembered 1.
        if (clips.SlowFrame >= 1)
            clips.SlowFrame--;
        if (hasChanged || clips.LastSlowFrame != clips.SlowFrame || clips.LastBattleSpeed != BattleSpeed)
            UpdateAnimationSpeed(clips);
        (clips.LastSlowFrame, clips.LastBattleSpeed) = (clips.SlowFrame, BattleSpeed);
    }

    public void ForceUpdateAnimation() => UpdateAnimation();

    /// <summary>"" for states that leave the model to what it does.</summary>
    static string GetClip(AttributeEntity entity) => entity.AnimationState switch
    {
        eAnimationState.Move or eAnimationState.Idle or eAnimationState.Dead or eAnimationState.GotHurt or eAnimationState.Act => entity.GetAnimNameWithState(),
        eAnimationState.Attack or eAnimationState.ActiveSkill => entity.Skills?.AnimationName ?? "",
        eAnimationState.MoveWithUnsetSpeed => (entity as AttributeNpc)?.MoveAnimName ?? "",
        eAnimationState.Other => entity.OtherAnimationName,
        eAnimationState.Falling => ConstString.Idle,
        _ => "",
    };

    /// <summary>
    /// Only attacks, tricks and GotHurt heed slow frames, and a slow of 0 means there are none.
    /// States without a case, such as Idle or Dead, keep the speed the clips already have.
    /// </summary>
    void UpdateAnimationSpeed(RenderComAnimateBase clips)
    {
        var entity = ComAttribute;
        var slow = clips.SlowFrame >= 1 ? clips.SlowFrameRatio : 0;
        switch (entity.AnimationState)
        {
            case eAnimationState.Move:
                clips.SetSpeed(entity.AnimationSpeed * BattleSpeed, GetClip(entity));
                break;

            case eAnimationState.Act:
                clips.SetSpeed(entity.AnimationSpeed, ConstString.Act);
                break;

            case eAnimationState.Attack or eAnimationState.ActiveSkill when entity.Skills is { } skills:
                SetAttackSpeed(clips, skills, slow);
                break;

            case eAnimationState.GotHurt:
                clips.SetSpeed(slow > 0 ? slow : BattleSpeed, GetClip(entity));
                break;

            case eAnimationState.MoveWithUnsetSpeed when entity is AttributeNpc npc:
                clips.SetSpeed(npc.MoveAnimSpeed, npc.MoveAnimName);
                break;
        }
    }

    /// <summary>A clip of an attack takes as long as the attack, and the effects of the attacker follow it.</summary>
    void SetAttackSpeed(RenderComAnimateBase clips, ComPVESkills skills, float slow)
    {
        var (name, before) = (skills.AnimationName, clips.GetSpeed(skills.AnimationName));
        var isTrick = ComAttribute.AnimationState == eAnimationState.ActiveSkill;
        // With a render factor of 3, a configured time of 4 and a battle speed of 2, an attack
        // lasts 3 * 4 / 2 = 6 seconds. A trick ignores the factor and lasts 4 / 2 = 2.
        var seconds = (isTrick ? 1 : skills.AnimationRenderFactor) * skills.CurrentConfigAnimTime / BattleSpeed;
        if (slow > 0)
            clips.SetSpeed(slow * seconds, name);
        else if (skills.CurrentConfigAnimTime > 0)
            clips.SetAttackPlayLength(seconds, name);
        else
            clips.SetSpeed(BattleSpeed, name);

        // Read back, because SetAttackPlayLength is given a length and not a speed. Only a real
        // change is sent on; EntityEffect picks it up by the attacker's ID.
        var after = clips.GetSpeed(name);
        if (!isTrick && after != before)
            Facade.ViewChannel.DispatchCSAndLua(ConstView.UpdateEffectSpeed, new EffectSpeedInfo(ComAttribute.ID, after));
    }
}
