/*
 * Holds an entity in its idle animation while ComChangeShape.changeFrames is above zero, takes one
 * frame off per Execute, and makes the change itself in Exit.
 */
namespace Brenk;

/// <summary>A tower stands still until its new shape is there.</summary>
public sealed class StateChangingShape() : State(new ActionIdle())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) => attributeBase.GetComp<ComChangeShape>() is { changeFrames: > 0 };

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        attributeBase.ForceChangeAnimation(eAnimationState.Idle);
        attributeBase.GetComp<ComChangeShape>()!.changeFrames--;
    }

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Exit(attributeBase, datas);
        // changeFrames is not looked at here, so leaving early changes the shape too. The cast
        // lets in towers only.
        attributeBase.GetComp<ComChangeShape>()!.ChangeShape((AttributeTower)attributeBase);
    }
}
