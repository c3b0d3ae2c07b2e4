namespace Brenk;

/// <summary>Comes into the world, and in the last moments of that already walks.</summary>
public sealed class StateBorn() : State(new ActionBorn())
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) => attributeBase.GetComp<ComForward>() is { BornFrames: > 0 };

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        var way = attributeBase.GetComp<ComForward>()!;
        if (way.BornToMoveFrames < 1)
            base.Execute(attributeBase, datas);
        way.BornFrames--;
        way.BornToMoveFrames--;
    }
}
