/*
 * Keeps an entity a sheep until ComSheep.StateEndFrame: Enter changes its shape and Exit gives the
 * old one back, so each Enter needs its Exit.
 */
namespace Brenk;

/// <summary>Is a sheep, and does what sheep do.</summary>
public sealed class StateSheep() : State(new ActionIdle())
{
    /// <summary>
    /// The end frame no longer counts: with 100, the last sheep frame is 99.
    /// </summary>
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) =>
        attributeBase.GetComp<ComSheep>() is { } sheep && datas.FrameCount < sheep.StateEndFrame;

    public override void Enter(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Enter(attributeBase, datas);
        attributeBase.GetComp<ComSheep>()!.TurnSheep(attributeBase);
    }

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Exit(attributeBase, datas);
        attributeBase.GetComp<ComSheep>()!.RestoreShape(attributeBase);
    }
}
