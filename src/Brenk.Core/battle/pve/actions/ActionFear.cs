/*
 * Runs an entity along the direction kept in its ComFear, and calls InitFear again whenever the
 * frame count there has run out.
 */
namespace Brenk;

/// <summary>Runs about in fear.</summary>
public sealed class ActionFear : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Move);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var fear = entity.CheckAndAddComp<ComFear>();
        if (fear.FearMoveFrames < 1)
            fear.InitFear();
        entity.SetAnimation(eAnimationState.Move);
        var next = entity.PosCurrent + fear.FearDir * (entity.MoveSpeed * Const.FearMoveSpeedRatio);
        datas.MoveTo(entity, next);
        // Aims one FearDir beyond the new position, so the destination stays ahead.
        entity.SetPosDst(next + fear.FearDir);
        fear.FearMoveFrames--;
    }
}
