namespace Brenk;

/// <summary>Makes skills from their rows, and chooses which one a unit casts next.</summary>
public sealed class SkillMgr : QSingleton<SkillMgr>
{
    const int AnyChance = -100;
    const int PRE_SKILL_FX_FRAMES = 60;

    // A skill may bring a second one, and that one a third. These are being made now.
    readonly List<int> mMaking = [];

    /// <summary>The battle waits while a skill is shown off.</summary>
    public static bool IsSkillPause { get; set; }

    /// <summary>A new skill; without times, those of its row. None when there is no such skill or kind.</summary>
    public PVESkill? GetSkill(int skillId, float rangeRate = 1, float waitTime = -1, float exeTime = -1)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId) is not { } row)
            return null;

        if (mMaking.Contains(skillId))
        {
            Logger.LogErrorOnce($"CfgSkill {skillId} leads back to itself: {string.Join(" > ", mMaking)}.");
            return null;
        }

        mMaking.Add(skillId);
        try
        {
            var skill = SkillKinds.Create(row.type, skillId, row.attackRange * rangeRate);
            skill?.Init(row, waitTime < 0 ? row.waitTime : waitTime, exeTime < 0 ? row.implementTime : exeTime);
            return skill;
        }
        finally
        {
            mMaking.Remove(skillId);
        }
    }

    /// <summary>The first one that can be cast now, or none.</summary>
    public PVESkill? TryCastSkillWithList(AttributeEntity owner, BattleDatas data, eSkillTriggerType type)
    {
        if (owner.Skills?.GetSkills(type) is not { Count: > 0 } skills)
            return null;

        // One chance for all of them: those that come first are the rarer ones.
        var chance = skills.Count < 2 ? 0 : UtilBattle.Random.PVERange(0, 100);
        foreach (var skill in skills)
        {
            if (TryCast(owner, data, skill, chance))
                return skill;
        }

        return null;
    }

    public PVESkill? TryCastNormalSkill(AttributeEntity owner, BattleDatas data) => TryCastSkillWithList(owner, data, eSkillTriggerType.NormalSkill);
    public PVESkill? TryCaseSingleUseSkill(AttributeEntity owner, BattleDatas data) => TryCastSkillWithList(owner, data, eSkillTriggerType.EndPointSingleUse);
    public PVESkill? TryCastDeadSkill(AttributeEntity owner, BattleDatas data) => TryCastSkillWithList(owner, data, eSkillTriggerType.DieSkill);

    /// <summary>A skill with a probability whose turn it is, or the normal one.</summary>
    public PVESkill? TryCastSkillProbabilityFixCount(AttributeEntity owner, BattleDatas data)
    {
        if (owner.Skills is not { } skills)
            return null;

        if (skills.GetSkills(eSkillTriggerType.ProbabilitySkill) is { } rare)
        {
            foreach (var skill in rare)
            {
                var isRare = skill.Config?.skillTriggerType == (int)eSkillTriggerType.ProbabilitySkill;
                if (!isRare || !skills.IsVaildProbalility(skill.SkillConfigId) || !CheckIsCanCastSkill(owner, data, skill))
                    continue;

                skills.SetCasted(skill.SkillConfigId);
                return skill;
            }
        }

        return skills.NormalSkillList is { Count: > 0 } normal && CheckIsCanCastSkill(owner, data, normal[^1]) ? normal[^1] : null;
    }

    /// <summary>Whether it can be cast now, whatever its probability.</summary>
    public bool CheckIsCanCastSkill(AttributeEntity owner, BattleDatas data, PVESkill targetSkill) => TryCast(owner, data, targetSkill, AnyChance);

    static bool TryCast(AttributeEntity owner, BattleDatas data, PVESkill skill, int chance)
    {
        Aim(owner, skill);
        return skill.TryCastCheck(owner, data, chance);
    }

    static void Aim(AttributeEntity owner, PVESkill skill)
    {
        if (UtilBattle.GetTarget(owner) is not { } target)
            return;

        target.SetRange(eRangeType.Circle, skill.AttackRange, skill.AttackRange);
        target.number = skill.TargetNumber;
    }

    public PVESkill? TryCastMonsterSkill(AttributeEntity owner, BattleDatas data) => TryCastMonsterSkillWithList(owner, data, owner.Skills?.NormalSkillList);

    /// <summary>The last one in the list that can be cast now. One that only lacks a target shows that it is ready.</summary>
    public PVESkill? TryCastMonsterSkillWithList(AttributeEntity monster, BattleDatas data, List<PVESkill>? sklList)
    {
        var enemy = (AttributeEnemy)monster;
        for (var i = (sklList?.Count ?? 0) - 1; i >= 0; i--)
        {
            var skill = sklList![i];
            Aim(enemy, skill);
            CheckPreSkillFx(enemy, skill);
            if (!skill.IsVaildCast(enemy, data))
                continue;

            if (skill.SelectTarget(enemy, data))
            {
                enemy.CancelSkillReadyFx(skill.SkillConfigId);
                return skill;
            }

            enemy.CheckSkillReadyFx(skill.SkillConfigId);
        }

        return null;
    }

    /// <summary>Two seconds before the skill, its owner stops and shows what is coming.</summary>
    public void CheckPreSkillFx(AttributeEntity attr, PVESkill skill)
    {
        if (skill.PreSkillFx == 0 || skill.NextSkillFrameCount - skill.NextSkillProgressFrameCount != PRE_SKILL_FX_FRAMES)
            return;

        if (attr is AttributeEnemy enemy)
            enemy.StayIdleFrames = PRE_SKILL_FX_FRAMES;
        UtilEffect.CreateEffectForAttr(skill.PreSkillFx, attr);
    }
}
