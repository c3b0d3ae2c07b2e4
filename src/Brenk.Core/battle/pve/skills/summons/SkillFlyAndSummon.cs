/*
 * Each cast summons at the old place, sends the owner to the next entry of movePoint and moveline,
 * and lets Land put him back on his lane after delayTime. mFlights is the index into both lists
 * and grows by one per flight. Once either list is used up, Cast returns false, though the base
 * Cast has run by then.
 */
namespace Brenk;

/// <summary>The owner calls guests, flies to the next of several places and goes on from there.</summary>
public sealed class SkillFlyAndSummon(int id) : SkillWithoutTarget(id)
{
    int mFlights;

    public override bool IsVaildTarget(AttributeEntity owner) => true;

    public override bool Cast(AttributeEntity owner, BattleDatas datas)
    {
        base.Cast(owner, datas);
        if (Config is not { movePoint: { } points, moveline: { } lines } row || mFlights >= points.Count || mFlights >= lines.Count)
            return false;

        var battle = BattleController.Instance;
        UtilEffect.CreateAttackEffect(owner, owner, this);
        // Has to come before MoveTo, since the guests take their place and lane from the owner as
        // he is now.
        SkillSummon.Summon(owner, SkillConfigId);
        UtilEffect.CreateEffectAtPos(row.returnStartEffect, owner.PosCurrent);

        var goal = BattleProxy.Instance.Map.GetBirthPoint(points[mFlights]);
        UtilEffect.CreateEffectAtPos(row.returnEndEffect, goal);
        owner.GetComp<ComForward>()?.MoveTo(goal, lines[mFlights]);
        mFlights++;

        var later = new EntityRef<AttributeEntity>(owner);
        battle.RunFrame(UtilBattle.GetFrameByTime(row.delayTime), _ =>
        {
            if (later.Value is { } stillThere)
                Land(stillThere, goal);
        });
        return true;
    }

    static void Land(AttributeEntity owner, Vector3 goal)
    {
        if (owner.GetComp<ComForward>() is not { HasLine: true } way)
            return;

        // He may have gone on meanwhile, or have been sent elsewhere.
        way.MoveTo(goal, way.AttackPaths.Id);
        // Stepping on to the next point has to come before NextPos is read below, or the owner
        // would turn to the place where he has just landed.
        way.GoNextPoint();
        StateKnock.Carry(owner, goal);
        owner.SetPosDst(way.NextPos);
        owner.SafeUpdateRotation();
    }
}
