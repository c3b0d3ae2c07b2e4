namespace Brenk;

/// <summary>Sets off those passive skills of somebody that wait for this.</summary>
public abstract class PassiveCommonTrigger : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        var owner = (PVPEntity)en;
        if (owner.SkillData?.GetSkills(eSkillTriggerType.Passive) is not { } skills)
            return;

        // They can bring others, which wait for the next time, or take all his skills away.
        var count = skills.Count;
        for (var i = 0; i < count && i < skills.Count; i++)
        {
            if (skills[i] is PassiveSkill skill && skill.IsSetOffBy(GetType()))
                skill.Cast(owner, (PVPDatas)battleDatas);
        }
    }
}

/// <summary>One of his hits has landed.</summary>
public sealed class PassiveHitTargetTrigger : PassiveCommonTrigger;

/// <summary>He was healed.</summary>
public sealed class PassiveAddHpTrigger : PassiveCommonTrigger;
public sealed class PassiveEnemyDeadTrigger : PassiveCommonTrigger;
public sealed class PassiveCastProbabilitySkillTrigger : PassiveCommonTrigger;
public sealed class PassiveHurtTrigger : PassiveCommonTrigger;
public sealed class PassiveGetAttackTrigger : PassiveCommonTrigger;
