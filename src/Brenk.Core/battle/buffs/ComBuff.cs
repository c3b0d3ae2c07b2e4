namespace Brenk;

/// <summary>The buffs of an entity. They are given, stacked, run and taken away nowhere else.</summary>
public sealed class ComBuff : ComUpdateBase
{
    const int Never = -1;

    int mLastTriggerFrame = Never;

    /// <summary>What the buffs add to the entity's own numbers.</summary>
    public ComBasicData BasicAtt { get; } = new();

    /// <summary>False: it was refused.</summary>
    public bool AddBuff(Buff buff, AttributeBase owner, IBattleData datas) => throw new NotImplementedException();
    public void RemoveBuff(Buff buff, AttributeBase owner, IBattleData datas) => throw new NotImplementedException();

    /// <summary>One frame.</summary>
    public void Execute(AttributeBase owner, int now, IBattleData datas) { }

    /// <summary>The same, but once only in a frame that stands still.</summary>
    public override void Update(AttributeBase data, int now, IBattleData datas)
    {
        if (now == mLastTriggerFrame)
            return;

        mLastTriggerFrame = now;
        Execute(data, now, datas);
    }

    /// <summary>Ends all of them.</summary>
    public void Clear(AttributeBase owner, IBattleData datas) => BasicAtt.Clear();
    public void ClearDeBuff(AttributeBase owner, IBattleData datas) => throw new NotImplementedException();

    /// <summary>Whether there was one.</summary>
    public bool ClearPositiveBuff(AttributeBase owner, IBattleData datas) => throw new NotImplementedException();
    public void ClearControlBuff(AttributeBase owner, IBattleData datas) => throw new NotImplementedException();
    public void ClearBuffByType(AttributeBase en, int attrType, IBattleData datas) => throw new NotImplementedException();
    public void ClearBuffByConfigID(AttributeBase en, int id, IBattleData datas) => throw new NotImplementedException();

    public bool HasDebuff() => throw new NotImplementedException();
    public bool HasDebuffHP() => throw new NotImplementedException();
    public bool HasControllBuff() => throw new NotImplementedException();
    public bool HasBuffByType(int type) => throw new NotImplementedException();
    public bool HasBuffByConfigID(int id) => throw new NotImplementedException();
    public int GetDebuffCount() => throw new NotImplementedException();

    public static bool IsControllBuff(int type) => type is eAttribute.MoveSpeed or eAttribute.Stunning or eAttribute.FearTime;

    protected override void OnDispose()
    {
        BasicAtt.Clear();
        mLastTriggerFrame = Never;
    }
}
