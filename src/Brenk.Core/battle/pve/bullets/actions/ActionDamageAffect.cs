namespace Brenk;

/// <summary>Takes a point from the places that can be destroyed.</summary>
public sealed class ActionDamageAffect : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
