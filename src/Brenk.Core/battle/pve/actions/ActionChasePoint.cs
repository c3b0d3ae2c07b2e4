namespace Brenk;

/// <summary>An effect hangs on a point of somebody.</summary>
public sealed class ActionChasePoint : ActionChaseBase
{
    protected override Vector3 GetPos(AttributeEntity entity, BattleDatas datas) =>
        datas.GetChaseTarget(entity) is { } target ? target.GetPoint(((AttributeEffect)entity).ChaseTargetPoint) : default;
}
