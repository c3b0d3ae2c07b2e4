/*
 * Flies a piece from startPos to targetPosition by its share of MoveFrames, then casts the group's
 * skill and lets the piece disappear in the same frame.
 */
namespace Brenk;

/// <summary>A piece of a guest flies to its place in a given time. Once there, the whole group may use a skill.</summary>
public sealed class ActionMoveToTarget : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Move);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var piece = (AttributePieceEnemy)entity;
        // With MoveFrames 10, counts 0 to 10 move the piece, the last with share 1; count 11 ends
        // the flight.
        if (piece.CurMoveFrames > piece.MoveFrames)
        {
            CastForAll(piece, datas);
            piece.SetDisappearTime(datas.FrameCount, 0);
            return;
        }

        var share = piece.MoveFrames > 0 ? (float)piece.CurMoveFrames / piece.MoveFrames : 1;
        datas.MoveTo(piece, Vec.Lerp(piece.startPos, piece.targetPosition, share));
        piece.CurMoveFrames++;
        piece.SetPosDst(piece.targetPosition);
        piece.SetAnimation(eAnimationState.Move);
    }

    static void CastForAll(AttributePieceEnemy piece, BattleDatas datas)
    {
        if (piece.PieceBackSkill == 0 || !BattleProxy.Instance.MonsterPieceDict.TryGetValue(piece.PieceId, out var group))
            return;

        var skill = SkillMgr.Instance.GetSkill(piece.PieceBackSkill);
        // The skill id is cleared here and in the whole group before the cast, so the first piece
        // to arrive casts and later ones find 0.
        piece.PieceBackSkill = 0;
        foreach (var other in group)
        {
            if (other.Value is { } stillThere)
                stillThere.PieceBackSkill = 0;
        }

        skill?.SelectTarget(piece, datas);
        skill?.Execute(piece, datas);
    }
}
