namespace Brenk;

/// <summary>Lends something that its owner uses up. What he has used is not taken from him a second time.</summary>
public sealed class BuffAttributeCheckZero(BuffStart start) : BuffBase(start)
{
    public override void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        base.RemoveCalc(entity, datas);
        if (entity.GetBuffValue(BuffAttriType) < 0)
            entity.SetBuffData(BuffAttriType, 0);
    }
}

/// <summary>A shield that takes damage. It ends when it is used up.</summary>
public sealed class BuffAttributeDamageShield(BuffStart start) : BuffBase(start)
{
    public override void Execute(AttributeBase entity, IBattleData datas)
    {
        base.Execute(entity, datas);
        if (entity.DamageShield < 1)
            entity.GetBuff()?.RemoveBuff(this, entity, datas);
    }
}

/// <summary>A shield that ends after so many hits.</summary>
public sealed class BuffAttributeOverloadShield(BuffStart start) : BuffBase(start)
{
    public override void Execute(AttributeBase entity, IBattleData datas)
    {
        base.Execute(entity, datas);
        if (BuffConfig.listInt is not { Count: > 0 } hits || entity.OverloadShieldCount < hits[0])
            return;

        entity.GetBuff()?.RemoveBuff(this, entity, datas);
        entity.OverloadShieldCount = 0;
    }

    public override void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        base.RemoveCalc(entity, datas);
        entity.OverloadShield = 0;
    }
}
