/*
 * Moves an entity by MoveSpeed towards PosDst, and chooses a new goal inside the field when it is
 * nearly there.
 */
namespace Brenk;

/// <summary>Strolls about the field, here and there.</summary>
public sealed class ActionWandering : PVE_ActionBase
{
    const float Arrived = 0.5f;
    static readonly Vector2 HorRange = new(-20, 20), VecRange = new(-15, 15);

    public override void OnEnter(AttributeEntity entity, BattleDatas datas) => entity.SetAnimation(eAnimationState.Move);

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        if (Vec.FlatDistance(entity.PosCurrent, entity.PosDst) < Arrived)
            entity.SetPosDst(Choose(entity.PosCurrent));
        datas.MoveTo(entity, Vec.MoveTowards(entity.PosCurrent, entity.PosDst, entity.MoveSpeed));
    }

    static Vector3 Choose(Vector3 from)
    {
        var dice = UtilBattle.Random;
        // Without its Y the direction may be zero and could not be normalized, so the X axis takes
        // its place.
        var way = dice.Rng.Direction() with { Y = 0 };
        var goal = from + Vec.Normalize(way == default ? Vector3.UnitX : way) * dice.PVERange(3, 12);
        // A goal beyond the edge is pulled back: X 18 plus 10 becomes 20. The height stays that of
        // the start.
        return new Vector3(Math.Clamp(goal.X, HorRange.X, HorRange.Y), from.Y, Math.Clamp(goal.Z, VecRange.X, VecRange.Y));
    }
}
