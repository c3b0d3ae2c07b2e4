/*
 * Passes four battle events on to whatever does their work. The two skill events go to the
 * CurrentSkill of the entity, each with its own eTriggerTimeType; the two shape events go to the
 * battle's data.
 */
namespace Brenk;

/// <summary>A skill was cast.</summary>
public sealed class TriggerTimeCastSkill : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        // Without a current skill no effect runs; that is logged only where IsPVE is false.
        if (en.CurrentSkill is { } skill)
            skill.RunTriggerEffect(eTriggerTimeType.SkillCast, en, battleDatas, datas);
        else if (!UtilBattle.IsPVE)
            Logger.LogError("Not skillCurrent");
    }
}

/// <summary>A hit has given a buff.</summary>
public sealed class TriggerTimeDamageAddBuff : IBattleTrigger
{
    /// <summary>
    /// A missing skill ends this without a log entry in either battle.
    /// </summary>
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas) =>
        en.CurrentSkill?.RunTriggerEffect(eTriggerTimeType.DamageAddBuff, en, battleDatas, datas);
}

/// <summary>Somebody takes another shape.</summary>
public sealed class TriggerChangeShape : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas) => battleDatas.ChangeShape(en);
}

/// <summary>Somebody is himself again.</summary>
public sealed class TriggerShapeChangeBack : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas) => battleDatas.RecoverShape(en);
}
