namespace Brenk;

/// <summary>Something an entity can be about. There is one object for all entities, so whatever it has to remember is kept by the entity.</summary>
public interface IState
{
    /// <summary>Whether the entity should be about this now. May already change the entity, so it is asked only when its turn comes.</summary>
    bool Check(AttributeEntity attributeBase, BattleDatas datas);

    void Enter(AttributeEntity attributeBase, BattleDatas datas);
    void Execute(AttributeEntity attributeBase, BattleDatas datas);
    void Exit(AttributeEntity attributeBase, BattleDatas datas);
}
