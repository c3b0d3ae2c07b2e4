namespace Brenk;

/// <summary>Gives a skill to somebody, with all that its kind needs.</summary>
public static class PVPSkillFactory
{
    public static PVPSkillBase Create(ComPVPSkills component, int id, PVPEntity owner)
    {
        var skill = PVPSkillMgr.GetSkill(id);
        skill.SourceEntity = owner;
        component.AddSkill(GetTrigger(skill), skill);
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

    /// <summary>A passive skill among those that have their turn would take it from all others, and do nothing.</summary>
    static eSkillTriggerType GetTrigger(PVPSkillBase skill)
    {
        var type = (eSkillTriggerType)skill.Row.skillTriggerType;
        if (skill is not PassiveSkill || type == eSkillTriggerType.Passive)
            return type;

        Logger.LogError($"CfgSkill {skill.SkillConfigId} is passive, so its skillTriggerType is {(int)eSkillTriggerType.Passive}, not {(int)type}.");
        return eSkillTriggerType.Passive;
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
