namespace Brenk;

/// <summary>Hits one and jumps on to the next.</summary>
public sealed class ActionBounce : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
    public override void Execute(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
