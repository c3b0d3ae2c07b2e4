/*
 * Keeps an enemy idle while StayIdleFrames is above zero, one frame less per Execute.
 */
namespace Brenk;

/// <summary>Rests after a skill.</summary>
public sealed class StateEnemyIdleByFrames() : State(new ActionIdle())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        // An entity with Skills rests only if one of them has the NormalSkill trigger, and not
        // during a cast.
        if (attributeBase.Skills is { } skills && (!skills.IsHasSkillByTriggerType(eSkillTriggerType.NormalSkill) || skills.SkillCurrent?.IsCasting(datas) == true))
            return false;

        return attributeBase is AttributeEnemy { StayIdleFrames: > 0 };
    }

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Execute(attributeBase, datas);
        ((AttributeEnemy)attributeBase).StayIdleFrames--;
    }
}
