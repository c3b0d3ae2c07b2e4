/*
 * Adds further effects to a unit that was hit, with that unit as target and the attacker of its
 * LastHit as source. ComTriggerEffect runs such actions; the base class checks the row, the
 * condition, the last hit and the source in turn, and only then calls RunAction of the subclass.
 * If one check fails, Run returns false and nothing happens.
 */
namespace Brenk;

/// <summary>Happens between whoever was hit and whoever struck him last.</summary>
public abstract class TriggerActionWithConditionBase : TriggerAction
{
    public override bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas) =>
        Config is { } row && IsCondValid(en, battleDatas) && en.LastHit is { } hit && battleDatas.GetEntity(hit.AttackId) is { } source &&
        RunAction(row, source, en, battleDatas);

    protected abstract bool RunAction(ConfigItemCfgTriggerEffect row, AttributeBase source, AttributeBase target, IBattleData battleDatas);
}

/// <summary>Takes more health, by one of the striker's numbers.</summary>
public sealed class TriggerActionAddDamage : TriggerActionWithConditionBase
{
    protected override bool RunAction(ConfigItemCfgTriggerEffect row, AttributeBase source, AttributeBase target, IBattleData battleDatas)
    {
        // The cast to int drops the fraction: 250 times 0.15 is 37.5, which takes 37.
        var (damage, skill) = ((int)(source.GetBasicAddBuffData(row.attrType) * row.value), SourceSkill as ISkillAdpator);
        target.AddDamageTip(target.ID, damage, eDamageTextType.PVPNormal, skill, eTipType.Damage);
        target.AddHp(-damage, skill, false);
        return true;
    }
}

/// <summary>Brings buffs.</summary>
public sealed class TriggerActionAddBuffWithCondition : TriggerActionWithConditionBase
{
    protected override bool RunAction(ConfigItemCfgTriggerEffect row, AttributeBase source, AttributeBase target, IBattleData battleDatas)
    {
        // A row without a list adds no buff but still counts as done.
        foreach (var id in row.buffIDList ?? [])
        {
            UtilBattle.Debug($"[TriggerActionAddBuffWithCondition] ");
            BuffMgr.AddBuff(id, source, target, null, battleDatas);
        }

        return true;
    }
}
