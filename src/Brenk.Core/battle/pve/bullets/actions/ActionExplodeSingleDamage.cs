namespace Brenk;

/// <summary>Finds the one whom a bullet hits, and who stands beside him.</summary>
public sealed class ActionExplodeSingleDamage : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
