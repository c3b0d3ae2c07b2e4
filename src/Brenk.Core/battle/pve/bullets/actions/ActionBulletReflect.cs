namespace Brenk;

/// <summary>Jumps off the place where it has landed.</summary>
public sealed class ActionBulletReflect : ActionChaseCurve
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => throw new NotImplementedException();
}
