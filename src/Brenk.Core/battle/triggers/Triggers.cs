namespace Brenk;

/// <summary>A skill was cast.</summary>
public sealed class TriggerTimeCastSkill : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas) =>
        en.GetComp<ComPVESkills>()?.SkillCurrent?.RunTriggerEffect(eTriggerTimeType.SkillCast, en, battleDatas, datas);
}

/// <summary>A hit has given a buff.</summary>
public sealed class TriggerTimeDamageAddBuff : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas) =>
        en.GetComp<ComPVESkills>()?.SkillCurrent?.RunTriggerEffect(eTriggerTimeType.DamageAddBuff, en, battleDatas, datas);
}

/// <summary>Somebody's health has changed, which may end his time as a sheep.</summary>
public sealed class TriggerHpChange : IBattleTrigger
{
    const int HitsToTurnBack = 2;

    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas)
    {
        if (en.GetComp<ComSheep>() is not { IsHitTurnBack: true } sheep)
            return;

        if (sheep.HitCount >= HitsToTurnBack)
            sheep.StateEndFrame = BattleModel.Instance.Now;
        sheep.HitCount++;
    }
}

/// <summary>Somebody takes another shape.</summary>
public sealed class TriggerChangeShape : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas)
    {
        if (en is AttributeEntity entity)
            Stage.Current.ChangeShape(entity, en.GetComp<ComChangeShape>()?.ResId ?? en.GetComp<ComSheep>()?.ModelId);
    }
}

/// <summary>Somebody is himself again.</summary>
public sealed class TriggerShapeChangeBack : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas)
    {
        if (en is AttributeEntity entity)
            Stage.Current.ChangeShape(entity, null);
    }
}
