namespace Brenk;

/// <summary>Sets off those passive skills of somebody that wait for this.</summary>
public abstract class PassiveCommonTrigger : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        var owner = (PVPEntity)en;
        if (owner.SkillData?.GetPassiveSkills(GetType()) is not { } skills)
            return;

        // One of them can take all his skills away.
        for (var i = 0; i < skills.Count; i++)
            skills[i].Cast(owner, (PVPDatas)battleDatas);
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
