namespace Brenk;

/// <summary>A state that does its work by actions, in order.</summary>
public abstract class State(params IAction[] actions) : Logic, IState
{
    public abstract bool Check(AttributeEntity attributeBase, BattleDatas datas);

    public virtual void Enter(AttributeEntity attributeBase, BattleDatas datas)
    {
        // The scripts may have cleared the battle meanwhile, and then it is somebody else.
        var life = attributeBase.Life;
        foreach (var action in actions)
        {
            if (attributeBase.Life == life)
                action.OnEnter(attributeBase, datas);
        }
    }

    public virtual void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        var life = attributeBase.Life;
        foreach (var action in actions)
        {
            if (attributeBase.Life == life)
                action.Execute(attributeBase, datas);
        }
    }

    public virtual void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        foreach (var action in actions)
            action.OnExit(attributeBase, datas);
    }
}
