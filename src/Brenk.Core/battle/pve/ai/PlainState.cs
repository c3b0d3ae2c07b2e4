namespace Brenk;

/// <summary>A state that is no more than when it holds and what is done in it.</summary>
public sealed class PlainState(Func<AttributeEntity, BattleDatas, bool> holds, params IAction[] actions) : State(actions)
{
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) => holds(attributeBase, datas);
}
