/*
 * Shows an effect and an animation on entry, then counts StayIdleFrames down and marks the
 * wanderer changed.
 */
namespace Brenk;

/// <summary>A wanderer loses its temper.</summary>
public sealed class ActionWanderStateChange : PVE_ActionBase
{
    const int Effect = 533411001;

    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        UtilEffect.ShowFxByResId(Effect, 2, entity.PosCurrent);
        entity.PlayOther(ConstString.ActiveSkill);
    }

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var wanderer = (AttributeWanderer)entity;
        // Whatever sets StayIdleFrames must do so beforehand: at 1 or less, the first Execute
        // already completes the change.
        wanderer.StayIdleFrames--;
        if (wanderer.StayIdleFrames > 0)
            return;

        wanderer.IsChanged = true;
        wanderer.IsModify = true;
    }
}
