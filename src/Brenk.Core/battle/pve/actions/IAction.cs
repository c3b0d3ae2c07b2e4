namespace Brenk;

/// <summary>A piece of what a state does. One object serves all entities.</summary>
public interface IAction
{
    void OnEnter(AttributeEntity entity, BattleDatas datas);
    void OnExit(AttributeEntity entity, BattleDatas datas);
    void Execute(AttributeEntity entity, BattleDatas datas);
}
