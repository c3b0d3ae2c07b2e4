/*
 * Lowers an enemy's FallingHeihgt by a fixed step on each Execute, stops at zero, and marks the
 * enemy modified even when nothing is left to lower.
 */
namespace Brenk;

/// <summary>Comes down from above.</summary>
public sealed class ActionFalling : PVE_ActionBase
{
    const float FALL_SPEED = 0.1f;

    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Falling);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        var enemy = (AttributeEnemy)entity;
        enemy.FallingHeihgt = MathF.Max(0, enemy.FallingHeihgt - FALL_SPEED);
        enemy.IsModify = true;
    }
}
