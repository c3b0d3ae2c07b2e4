namespace Brenk;

/// <summary>Its owner walks back the way he has come, as long as it lasts.</summary>
public sealed class BuffReverseForward(BuffStart start) : BuffBase(start)
{
    public override void AddCalc(AttributeBase entity, IBattleData datas)
    {
        base.AddCalc(entity, datas);
        Turn(entity);
    }

    public override void RemoveCalc(AttributeBase entity, IBattleData datas)
    {
        base.RemoveCalc(entity, datas);
        Turn(entity);
    }

    static void Turn(AttributeBase entity)
    {
        if (entity.GetComp<ComForward>() is { HasLine: true } way)
            way.IsReverseForward = entity.IsCanTrriger(eAttribute.ReverseForward);
    }
}
