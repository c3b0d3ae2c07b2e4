/*
 * Plays the birth clip on entering, then gives the entity its goal in each Execute unless an
 * obstacle holds it.
 */
namespace Brenk;

/// <summary>Comes into the world with its face to the lane.</summary>
public sealed class ActionBorn : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.PlayOther(ConstString.Born);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        if (ObstacleMgr.CheckAttriEntityInObstacle(entity))
            return;

        var goal = ((AttributeEnemy)entity).TargetPt;
        // With frames left before moving, only the destination is set; at 0 or below it walks.
        if (entity.GetComp<ComForward>()!.BornToMoveFrames <= 0)
            datas.WalkTo(entity, goal, entity.MoveSpeed);
        else
            entity.SetPosDst(goal);
    }
}
