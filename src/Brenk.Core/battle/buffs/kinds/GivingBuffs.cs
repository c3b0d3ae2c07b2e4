namespace Brenk;

/// <summary>Gives other buffs each time that its owner has lost so much of his health.</summary>
public sealed class BuffAddBuffWithCheckHpPercent(BuffStart start) : BuffBase(start)
{
    float mLastRatio;

    protected override void OnEnter(AttributeBase entity, IBattleData datas)
    {
        base.OnEnter(entity, datas);
        mLastRatio = entity.GetHpRatio();
    }

    public override void Execute(AttributeBase entity, IBattleData datas)
    {
        base.Execute(entity, datas);
        var ratio = entity.GetHpRatio();
        if (mLastRatio - ratio < data)
            return;

        mLastRatio = ratio;
        BuffMgr.AddBuffsToOwner(BuffConfig.listInt, entity, datas);
    }

    public override void AddCalc(AttributeBase entity, IBattleData datas) { }
}

/// <summary>Whenever a debuff works on its owner, it may give other buffs, when it has its own turn.</summary>
public sealed class BuffAddBuffAtCalcDebuff(BuffStart start) : BuffBase(start)
{
    List<int> mToAdd = [];
    List<int> mAdding = [];

    public void AddBuff(AttributeBase entity, IBattleData datas)
    {
        UtilBattle.Debug($"[DoDamage] AddBuff BuffAddBuffAtCalcDebuff {this}");
        if (data > PVPRndUtil.GetNumber())
            mToAdd.AddRange(BuffConfig.listInt ?? []);
    }

    public override void Execute(AttributeBase entity, IBattleData datas)
    {
        base.Execute(entity, datas);
        if (mToAdd.Count == 0)
            return;

        // What these bring comes next time.
        (mToAdd, mAdding) = (mAdding, mToAdd);
        BuffMgr.AddBuffsToOwner(mAdding, entity, datas);
        mAdding.Clear();
    }
}

/// <summary>Sets something off at certain moments, and ends when that has worked.</summary>
public sealed class BuffTriggerEffect(BuffStart start) : BuffBase(start)
{
    ComTriggerEffect? mTriggers;

    public override void Execute(AttributeBase entity, IBattleData datas)
    {
        base.Execute(entity, datas);
        Trigger(eTriggerTimeType.BuffUpdate, datas);
    }

    public void Trigger(eTriggerTimeType type, IBattleData datas)
    {
        if (BuffOwnerAttr is not { } owner)
            return;

        if (mTriggers == null)
        {
            mTriggers = new ComTriggerEffect();
            mTriggers.InitByIDList(owner, BuffConfig.ListTriggerEffect, SourceSkill as SkillBase, datas);
        }

        if (mTriggers.RunTriggerEffect(type, owner, datas, true, []))
            owner.GetBuff()?.RemoveBuff(this, owner, datas);
    }
}
