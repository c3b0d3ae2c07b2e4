/*
 * Sends a guest to the birth point in a row whose id is the trigger's first value. Run shows the
 * effects at both ends at once and moves him through Jump, either now or after delayTo.
 */
namespace Brenk;

/// <summary>A guest vanishes, comes again at the beginning of a lane and goes on from there.</summary>
public sealed class MonsterJumpAction : TriggerAction
{
    public override bool Run(AttributeBase en, IBattleData battleDatas, ReadOnlySpan<object?> datas)
    {
        var guest = (AttributeEntity)en;
        if (Values.Count == 0 || ConfigMgr.GetMonsterGoTo().GetItem((int)Values[0]) is not { } row)
            return false;

        var battle = BattleController.Instance;
        var goal = BattleProxy.Instance.Map.GetBirthPoint(row.gotoPos);
        UtilEffect.CreateEffectAtPos(row.returnStartEffect, guest.PosCurrent);
        UtilEffect.CreateEffectAtPos(row.returnEndEffect, goal);

        var later = new EntityRef<AttributeEntity>(guest);
        if (row.delayTo > 0)
            battle.RunFrame(UtilBattle.GetFrameByTime(row.delayTo), _ => Jump(later.Value, goal, row.standTime));
        else
            Jump(guest, goal, row.standTime);
        return true;
    }

    /// <summary>
    /// After a delay the guest may be null. One who is being deleted or has no ComForward is not
    /// moved.
    /// </summary>
    static void Jump(AttributeEntity? guest, Vector3 goal, float standTime)
    {
        if (guest is not { IsDeleteFun: false } || guest.GetComp<ComForward>() is not { } way)
            return;

        StateKnock.Carry(guest, goal);
        if (way.HasLine)
        {
            // The path id stays the same, so he keeps his lane. NextPos is read only after this,
            // to fit the new place.
            way.MoveTo(goal, way.AttackPaths.Id);
            guest.SetPosDst(way.NextPos);
        }

        guest.SetStandTime(standTime);
    }
}
