/*
 * Runs the skill in Skills.SkillCurrent each frame and clears it on Exit; the subclasses fill that
 * slot in Check.
 */
namespace Brenk;

/// <summary>Is busy with the skill that it has chosen.</summary>
public abstract class StateSkillNormal(IAction action) : State(action)
{
    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Execute(attributeBase, datas);
        attributeBase.Skills?.SkillCurrent?.Execute(attributeBase, datas);
    }

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Exit(attributeBase, datas);
        Clear(attributeBase, datas);
    }

    protected static void Clear(AttributeEntity entity, BattleDatas datas)
    {
        // With no skill nothing happens, so a second call does no more.
        if (entity.Skills is not { SkillCurrent: { } skill } skills)
            return;

        // The skill ends its own work before the slot lets go of it.
        skill.Clear(entity, datas);
        skills.SkillCurrent = null;
    }
}
