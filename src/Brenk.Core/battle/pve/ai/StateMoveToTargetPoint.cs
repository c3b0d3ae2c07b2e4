namespace Brenk;

/// <summary>A piece of a guest goes back to where the others are.</summary>
public sealed class StateMoveToTargetPoint() : State(new ActionMoveToTarget())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) => attributeBase.GetComp<CommonComKnock>() is not { IsKnock: true };

    public override void Enter(AttributeEntity attributeBase, BattleDatas datas)
    {
        var piece = (AttributePieceEnemy)attributeBase;
        piece.startPos = piece.PosCurrent;
        piece.Knockable = false;
    }
}
