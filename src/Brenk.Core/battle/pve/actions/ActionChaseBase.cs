namespace Brenk;

/// <summary>Moves an entity, one step in each frame.</summary>
public abstract class ActionChaseBase : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Move);
    public override void Execute(AttributeEntity entity, BattleDatas datas) => datas.MoveTo(entity, GetPos(entity, datas));

    /// <summary>Where it is after this step.</summary>
    protected abstract Vector3 GetPos(AttributeEntity entity, BattleDatas datas);
}
