namespace Brenk;

/// <summary>Gives a skill to somebody, with all that its kind needs.</summary>
public static class PVPSkillFactory
{
    public static PVPSkillBase Create(ComPVPSkills component, int id, PVPEntity owner)
    {
        var skill = PVPSkillMgr.GetSkill(id);
        skill.SourceEntity = owner;
        component.AddSkill((eSkillTriggerType)(skill.Config?.skillTriggerType ?? 0), skill);
        return skill;
    }
}
