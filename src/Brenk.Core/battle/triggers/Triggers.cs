namespace Brenk;

/// <summary>A skill was cast.</summary>
public sealed class TriggerTimeCastSkill : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas) => throw new NotImplementedException();
}

/// <summary>A hit has given a buff.</summary>
public sealed class TriggerTimeDamageAddBuff : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas) => throw new NotImplementedException();
}

/// <summary>Somebody's health has changed, which may end his time as a sheep.</summary>
public sealed class TriggerHpChange : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas) => throw new NotImplementedException();
}

/// <summary>Somebody takes another shape.</summary>
public sealed class TriggerChangeShape : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas) => throw new NotImplementedException();
}

/// <summary>Somebody is himself again.</summary>
public sealed class TriggerShapeChangeBack : IBattleTrigger
{
    public void Run(AttributeBase en, IBattleData battleDatas, object?[] datas) => throw new NotImplementedException();
}
