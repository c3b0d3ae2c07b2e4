namespace Brenk;

/// <summary>An action that does nothing; each one overrides the moments that it needs.</summary>
public abstract class PVE_ActionBase : Logic, IAction
{
    public virtual void OnEnter(AttributeEntity entity, BattleDatas datas) { }
    public virtual void OnExit(AttributeEntity entity, BattleDatas datas) { }
    public virtual void Execute(AttributeEntity entity, BattleDatas datas) { }
}
