/*
 * Takes StateSkill's course with the SingleSkill slot and SingleUseSkillList, and strikes a skill
 * off the list once it is let go.
 */
namespace Brenk;

/// <summary>The same with skills that are used up.</summary>
public sealed class StateSkillSingleUse : StateSkill
{
    protected override PVESkill? SelectSkill(AttributeEntity entity, BattleDatas datas) => SkillMgr.Instance.TryCaseSingleUseSkill(entity, datas);
    protected override PVESkill? GetSkill(ComPVESkills skills) => skills.SingleSkill;
    protected override void SetSkill(ComPVESkills skills, PVESkill? skill) => skills.SingleSkill = skill;
    protected override List<PVESkill>? GetSkillLilst(ComPVESkills skills) => skills.SingleUseSkillList;

    protected override void Clear(AttributeEntity entity, ComPVESkills skills)
    {
        // Execute has put the skill here just before, and base.Clear does not touch it, so this is
        // the one to remove.
        if (skills.SkillCurrent is { } used)
            skills.SingleUseSkillList?.Remove(used);
        base.Clear(entity, skills);
    }
}
