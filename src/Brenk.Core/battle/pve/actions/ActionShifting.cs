/*
 * Plays a change of shape first and makes it real later. OnEnter chooses effects and animation for
 * the way there or back, and Execute flips IsInShiftShape once ShiftTime has passed. The trigger
 * type decides whether that time runs from ForceShiftStart or from LastShiftFrame.
 */
namespace Brenk;

/// <summary>Takes its other shape, or its own again, when the change has been seen.</summary>
public sealed class ActionShifting : PVE_ActionBase
{
    public override void OnEnter(AttributeEntity entity, BattleDatas datas)
    {
        if (entity is not AttributeEnemy { ShapeShift: { } shape } enemy)
            return;

        var isBack = enemy.IsInAlterShape() && StateShifting.IsShiftingBack(enemy, datas.FrameCount);
        foreach (var effect in isBack ? shape.BackFxId : shape.FxId)
            UtilEffect.CreateEffectForAttr(effect, enemy);
        enemy.PlayOther(isBack ? shape.BackAnimStr : shape.AnimStr);
    }

    public override void Execute(AttributeEntity entity, BattleDatas datas)
    {
        if (entity is not AttributeEnemy { ShapeShift: { } shape })
            return;

        var now = datas.FrameCount;
        switch (shape.ShiftTriggerType)
        {
            case eShapeShiftTrigger.HpRatio or eShapeShiftTrigger.AttackedCount or eShapeShiftTrigger.PathPoint:
                // Zero means that no forced change is waiting. Started at frame 100 with ShiftTime
                // 20, the shape flips at 120, and the reset below keeps it from flipping again.
                if (shape.ForceShiftStart > 0 && now >= shape.ForceShiftStart + shape.ShiftTime)
                {
                    Shift(entity, shape, !shape.IsInShiftShape, now);
                    shape.ForceShiftStart = 0;
                }

                if (shape.ShiftTriggerType == eShapeShiftTrigger.AttackedCount)
                    CheckShiftBackForTime(entity, shape, now);
                break;
            case eShapeShiftTrigger.Cd when shape.IsInShiftShape:
                CheckShiftBackForTime(entity, shape, now);
                break;
            // Reached only in the entity's own shape, because the case above takes the other one.
            case eShapeShiftTrigger.Cd when now >= shape.ShiftTriggerCd + shape.LastShiftFrame + shape.ShiftTime:
                Shift(entity, shape, true, now);
                break;
        }
    }

    static void CheckShiftBackForTime(AttributeEntity entity, ShapeShiftData shape, int now)
    {
        // Shifted at frame 200 with ShiftDuration 100 and ShiftTime 20, it turns back at 320.
        if (shape.IsInShiftShape && now >= shape.LastShiftFrame + shape.ShiftDuration + shape.ShiftTime)
            Shift(entity, shape, false, now);
    }

    static void Shift(AttributeEntity entity, ShapeShiftData shape, bool isOther, int now)
    {
        shape.IsInShiftShape = isOther;
        // A negative ShiftTriggerCd leaves LastShiftFrame as it was.
        if (shape.ShiftTriggerCd >= 0)
            shape.LastShiftFrame = now;
        entity.IsModify = true;
    }
}
