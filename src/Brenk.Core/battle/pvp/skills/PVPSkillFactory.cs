namespace Brenk;

/// <summary>Gives a skill to somebody, with all that its kind needs.</summary>
public static class PVPSkillFactory
{
    public static PVPSkillBase Create(ComPVPSkills component, int id, PVPEntity owner)
    {
        var skill = PVPSkillMgr.GetSkill(id);
        skill.SourceEntity = owner;
        component.AddSkill((eSkillTriggerType)skill.Row.skillTriggerType, skill);
        switch (skill.SkillTriggerType)
        {
            case eSkillTriggerType.NormalSkill:
                skill.RefreshAttackSpeed();
                break;
            case eSkillTriggerType.ProbabilitySkill:
                component.AddProbalilityItem(skill);
                break;
            case eSkillTriggerType.BuffHpTrigger:
                AddTriggerSkill(skill, owner as PVPEntityRole, eHpSkillTrigger.Buff);
                break;
            case eSkillTriggerType.CastTrigger:
                AddTriggerSkill(skill, owner as PVPEntityRole, eHpSkillTrigger.CastSkill);
                break;
            case eSkillTriggerType.Passive when skill is PassiveSkill passive:
                passive.InitPassiveSkill(owner);
                break;
        }

        return skill;
    }

    /// <summary>Its numbers are pairs: percent of health, and what happens when the owner has no more than that.</summary>
    static void AddTriggerSkill(PVPSkillBase skill, PVPEntityRole? role, eHpSkillTrigger type)
    {
        for (var i = 0; i + 1 < skill.CDPointDataCount; i += 2)
        {
            var id = skill.GetCDPointValue(i + 1);
            Logger.LogInfo($"添加血量触发技能{id}");
            role?.AddHpTriiger(skill.GetCDPointValue(i) / 100f, id, (int)type);
        }
    }
}
