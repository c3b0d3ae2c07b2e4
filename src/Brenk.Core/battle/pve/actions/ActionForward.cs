/*
 * Walks an enemy towards its TargetPt and picks the animation that goes with it; inside an
 * obstacle it does neither.
 */
namespace Brenk;

/// <summary>Walks to the next point of the lane.</summary>
public sealed class ActionForward : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => SetAnimState(entity);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        if (ObstacleMgr.CheckAttriEntityInObstacle(entity))
            return;

        var speed = entity.MoveSpeed;
        if (speed > 0)
            datas.WalkTo(entity, ((AttributeEnemy)entity).TargetPt, speed);
        // A buff animation wins over the walk. At speed 0 without one, the entity keeps the
        // animation it has.
        if (entity.HasBuffAnim)
            entity.PlayBuffAnim();
        else if (speed != 0)
            SetAnimState(entity);
    }

    static void SetAnimState(AttributeEntity entity)
    {
        if (entity.Category == eEntityCategory.Npc)
        {
            entity.SetAnimation(eAnimationState.MoveWithUnsetSpeed);
            return;
        }

        var isOther = entity.IsInAlterShape();
        // Combined by or, so a clear that was already asked for is kept when the entity is in its
        // own shape.
        entity.IsClearAnimation |= isOther;
        entity.SetAnimNameWithState(eAnimationState.Move, isOther ? ((AttributeEnemy)entity).ShapeShift!.ShiftMoveAnim : ConstString.Move);
        entity.SetAnimation(eAnimationState.Move);
    }
}
