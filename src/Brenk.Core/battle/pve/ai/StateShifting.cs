namespace Brenk;

/// <summary>When a guest takes its other shape, and when its own again.</summary>
public static class StateShifting
{
    const float Near = 1;

    public static bool IsShifting(AttributeEntity entity, BattleDatas datas)
    {
        if (entity is not AttributeEnemy { ShapeShift: { } shape } enemy)
            return false;

        var now = datas.FrameCount;
        CheckPointTriggerShift(enemy, shape, now);
        return shape.ShiftTriggerType switch
        {
            eShapeShiftTrigger.Cd => shape.IsInShiftShape ? IsShiftingBack(enemy, now) : IsTime(shape, now),
            eShapeShiftTrigger.HpRatio or eShapeShiftTrigger.PathPoint => shape.ForceShiftStart > 0,
            eShapeShiftTrigger.AttackedCount => shape.ForceShiftStart > 0 || IsShiftingBack(enemy, now),

            // What only a buff can bring comes with the buff, which has a shape of its own.
            _ => false,
        };
    }

    // A change stays due until it is done: whoever is hit or pushed meanwhile takes it afterwards.
    public static bool IsShiftingBack(AttributeEnemy enemy, int now) =>
        enemy.ShapeShift is { IsInShiftShape: true } shape && now >= shape.ShiftDuration + shape.LastShiftFrame;

    /// <summary>Again and again, but the shape that a buff gives comes once and only while the buff lasts.</summary>
    static bool IsTime(ShapeShiftData shape, int now)
    {
        var start = shape.ShiftTriggerCd + shape.LastShiftFrame;
        return now >= start && (shape.ShiftTriggerCd >= 0 || now <= start + shape.ShiftDuration);
    }

    /// <summary>Some change at certain places, at each of them once.</summary>
    static void CheckPointTriggerShift(AttributeEnemy enemy, ShapeShiftData shape, int now)
    {
        if (enemy.IsInAlterShape() && shape.ShiftBackPoints.Count > 0)
        {
            for (var i = 0; i < shape.ShiftBackPoints.Count; i++)
            {
                if (shape.IsShiftedBackForPoint(i) || !IsAt(enemy, shape.ShiftBackPoints[i]))
                    continue;

                shape.LastShiftFrame = now;
                shape.ForceShiftStart = now;
                shape.AddShiftedBackPoint(i);
            }

            return;
        }

        for (var i = 0; i < shape.ShiftPoints.Count; i++)
        {
            if (shape.IsShiftedForPoint(i) || !IsAt(enemy, shape.ShiftPoints[i]))
                continue;

            shape.ForceShiftStart = now;
            shape.AddShiftedPoint(i);
        }
    }

    static bool IsAt(AttributeEnemy enemy, int point) => Vec.FlatDistance(enemy.PosCurrent, BattleProxy.Instance.Map.GetBirthPoint(point)) < Near;
}
