namespace Brenk;

/// <summary>Whether it did its work. The arguments are those of the event.</summary>
delegate bool PVPTriggerWork(TriggerAction action, PVPEntity en, PVPDatas datas, ReadOnlySpan<object?> arguments);

/// <summary>What it does to one of those whom its row has chosen.</summary>
delegate void PVPTargetWork(TriggerAction action, ConfigItemCfgTriggerEffect row, PVPEntity source, PVPEntity target, PVPDatas datas);

/// <summary>Something that is set off for a general.</summary>
sealed class PVPTriggerAction(PVPTriggerWork work) : TriggerAction
{
    public override bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas) =>
        en is PVPEntity entity && work(this, entity, (PVPDatas)battleDatas, datas);
}

/// <summary>Happens to all whom its row chooses and who meet its conditions.</summary>
sealed class TriggerActionWithSelectTarget(PVPTargetWork work) : TriggerAction
{
    public override bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        if (Config is not { } row || GetSelector(this, en) is not { } selector)
            return false;

        // What happens to one may set off the same for another, so this list is only for now.
        var isDone = false;
        foreach (var target in PVPTargetMgr.Instance.GetTargetWithList(selector, row.targetID, (PVPDatas)battleDatas, [], false))
        {
            if (!IsCondValid(target, battleDatas))
                continue;

            work(this, row, (PVPEntity)en, target, (PVPDatas)battleDatas);
            isDone = true;
        }

        return isDone;
    }

    /// <summary>Who chooses: the owner of the skill, or whoever it was set off for.</summary>
    internal static PVPEntity? GetSelector(TriggerAction action, AttributeBase en) =>
        action.Config?.isWithAttacker == 1 ? (action.SourceSkill as PVPSkillBase)?.SourceEntity : en as PVPEntity;
}

/// <summary>Makes the hit that is being worked out stronger.</summary>
sealed class TriggerActionAddComAttackDamage : TriggerActionWithConditionBase
{
    protected override bool RunAction(ConfigItemCfgTriggerEffect row, AttributeBase source, AttributeBase target, IBattleData battleDatas)
    {
        if (target.GetComp<PVPComAttack>() is not { } hit)
            return false;

        hit.Damage = (int)((row.increaseDamageRate + 1) * hit.Damage);
        return true;
    }
}
