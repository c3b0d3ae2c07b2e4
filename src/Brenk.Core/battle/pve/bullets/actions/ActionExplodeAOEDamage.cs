namespace Brenk;

/// <summary>Finds all whom a bullet hits around the place where it lands.</summary>
public sealed class ActionExplodeAOEDamage : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
