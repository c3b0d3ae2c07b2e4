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
            eShapeShiftTrigger.Cd => shape.IsInShiftShape ? IsShiftingBack(enemy, now) : IsWithin(now, shape.ShiftTriggerCd + shape.LastShiftFrame, shape.ShiftTime),
            eShapeShiftTrigger.HpRatio or eShapeShiftTrigger.PathPoint => IsForced(shape, now),
            eShapeShiftTrigger.AttackedCount => IsForced(shape, now) || IsShiftingBack(enemy, now),
            eShapeShiftTrigger.BuffTrgger => !shape.IsInShiftShape || IsShiftingBack(enemy, now),
            _ => false,
        };
    }

    public static bool IsShiftingBack(AttributeEnemy enemy, int now) =>
        enemy.ShapeShift is { IsInShiftShape: true } shape && IsWithin(now, shape.ShiftDuration + shape.LastShiftFrame, shape.ShiftTime);

    static bool IsForced(ShapeShiftData shape, int now) => shape.ForceShiftStart > 0 && IsWithin(now, shape.ForceShiftStart, shape.ShiftTime);

    static bool IsWithin(int now, int start, int length) => now >= start && now <= start + length;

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
