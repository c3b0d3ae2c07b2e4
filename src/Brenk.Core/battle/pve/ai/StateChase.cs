namespace Brenk;

/// <summary>Whether a bullet still flies to its target.</summary>
public static class StateChase
{
    public static bool IsOnItsWay(AttributeEntity entity, BattleDatas datas)
    {
        if (!entity.IsChase)
            return false;

        if (Follow(entity, datas) && entity.GetComp<ComCurve>() is { } curve)
            curve.EndPos = entity.PosDst;
        return HasWayToGo(entity);
    }

    /// <summary>One that makes a loop first arrives only after that.</summary>
    public static bool IsMissileOnItsWay(AttributeEntity entity, BattleDatas datas)
    {
        if (!entity.IsChase)
            return false;

        Follow(entity, datas);
        return ((AttributeMissileBullet)entity).mState != eMissilePhase.ChaseTarget || HasWayToGo(entity);
    }

    /// <summary>Its goal moves with the target, and stays where a fallen one was last.</summary>
    static bool Follow(AttributeEntity entity, BattleDatas datas)
    {
        if (datas.GetChaseTarget(entity) is not { } target)
            return false;

        entity.SetPosDst(target.GetPoint(eHangingPoint.Hit));
        return true;
    }

    static bool HasWayToGo(AttributeEntity entity) =>
        entity.IsChase = Vec.DistanceSquared(entity.PosCurrent, entity.PosDst) > Const.ChaseJudgeDistance;
}
