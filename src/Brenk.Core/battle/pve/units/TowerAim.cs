namespace Brenk;

/// <summary>Turns a tower to its target, a little in each step. Until it has turned far enough, it does not fire.</summary>
public sealed class TowerAim
{
    const float FirstBodyYaw = 180;

    /// <summary>Degrees of the whole model, and of the part that turns on it.</summary>
    public float BodyYaw { get; private set; } = FirstBodyYaw;
    public float TurnYaw { get; private set; }

    /// <summary>One step nearer to what the tower looks at.</summary>
    public void Step(AttributeTower tower)
    {
        var goal = tower.PosCurrent == tower.PosDst ? 0 : YawTo(tower, tower.PosDst);
        var way = Angles.Difference(TurnYaw, goal);
        var apart = MathF.Abs(TurnYaw - goal);                // of the numbers, which may be the long way round
        var share = apart > 0 && tower is not AttributeAlly ? Numbers.Clamp01(Const.TowerRotateFactorX / apart + Const.TowerRotateFactorY) : 1;
        TurnYaw = Whole(TurnYaw + way * share);
        if (!tower.IsIgnoreAngle)
            tower.mDstAngle = MathF.Abs(way) * (1 - share);
    }

    /// <summary>The whole model looks there at once. What happens where it stands turns nobody.</summary>
    public void Force(AttributeTower tower, Vector3 targetPos)
    {
        if (tower.Category == eEntityCategory.SimpleTower)
            return;

        if (Vec.FlatDistance(targetPos, tower.PosCurrent) > 0)
            BodyYaw = Angles.ToEuler(Angles.Look(targetPos - tower.PosCurrent)).Y;
        TurnYaw = 0;
        tower.SetPosDst(targetPos);
    }

    /// <summary>The body stands so from now on, and the turning part finds its target anew from there.</summary>
    public void Stand(float yaw) => BodyYaw = Whole(yaw);

    /// <summary>Seen from the body.</summary>
    float YawTo(AttributeTower tower, Vector3 point) => Whole(Angles.ToEuler(Angles.Look(point - tower.PosCurrent)).Y - BodyYaw);

    static float Whole(float degrees) => degrees < 0 ? degrees + 360 : degrees >= 360 ? degrees - 360 : degrees;

    public void Clear()
    {
        BodyYaw = FirstBodyYaw;
        TurnYaw = 0;
    }
}
