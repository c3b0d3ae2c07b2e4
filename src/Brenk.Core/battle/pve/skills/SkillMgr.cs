namespace Brenk;

/// <summary>Makes skills from their rows, and chooses which one a unit casts next.</summary>
public sealed class SkillMgr : QSingleton<SkillMgr>
{
    /// <summary>The battle waits while a skill is shown off.</summary>
    public static bool IsSkillPause { get; set; }

    /// <summary>A new skill; without times, those of its row. None when there is no such kind.</summary>
    public PVESkill? GetSkill(int skillId, float rangeRate = 1, float waitTime = -1, float exeTime = -1) => throw new NotImplementedException();

    /// <summary>The first one that can be cast now, or none.</summary>
    public PVESkill? TryCastSkillWithList(AttributeEntity owner, BattleDatas data, eSkillTriggerType type) => throw new NotImplementedException();
    public PVESkill? TryCastNormalSkill(AttributeEntity owner, BattleDatas data) => TryCastSkillWithList(owner, data, eSkillTriggerType.NormalSkill);
    public PVESkill? TryCaseSingleUseSkill(AttributeEntity owner, BattleDatas data) => TryCastSkillWithList(owner, data, eSkillTriggerType.EndPointSingleUse);
    public PVESkill? TryCastDeadSkill(AttributeEntity owner, BattleDatas data) => TryCastSkillWithList(owner, data, eSkillTriggerType.DieSkill);

    /// <summary>A skill with a probability whose turn it is, or the normal one.</summary>
    public PVESkill? TryCastSkillProbabilityFixCount(AttributeEntity owner, BattleDatas data) => throw new NotImplementedException();
    public PVESkill? TryCastMonsterSkill(AttributeEntity owner, BattleDatas data) => throw new NotImplementedException();
}
