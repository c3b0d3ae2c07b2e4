/*
 * Summons monsters in waves by the entity's SummonData. Enter shows effects at the place, Execute
 * counts WaitFrame down and calls a wave at zero, and CallWave sends the Lua side one request per
 * monster, for which Place finds lane and position. IsNeedToSummon decides throughout whether to
 * go on; EndSummon is called when there is no room or an interrupted summoner leaves.
 */
namespace Brenk;

/// <summary>Calls guests onto the lane ahead, wave after wave.</summary>
public sealed class StateSummonMonster : State
{
    const float SummonDist = 3;

    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) =>
        !attributeBase.IsDead && attributeBase.SummonData?.IsNeedToSummon() == true;

    public override void Enter(AttributeEntity attributeBase, BattleDatas datas)
    {
        var call = attributeBase.SummonData!;
        if (call.StateEffect.Count == 0)
            return;

        // A ForcePath of 1 or more names a fixed lane, and the effects stand at its first point.
        var at = call.ForcePath < 1 ? Ahead(attributeBase) : BattleProxy.Instance.Map.GetPathPointPos(call.ForcePath, 0);
        foreach (var id in call.StateEffect)
        {
            if (UtilEffect.CreateEffectAtPos(id, at) is not { } effect)
                continue;

            effect.SetAsNotDisapear();
            // Set not to disappear, the effect is handed to the call, whose ClearStateFx is used
            // to end it.
            call.AddStateFx(effect);
        }
    }

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        var call = attributeBase.SummonData!;
        // A wait of 1 drops to 0 here and calls its wave in the same frame; a wait of 0 calls at
        // once.
        if (call.WaitFrame != 0)
        {
            call.CurAnimFrames++;
            if (call.CurAnimFrames == call.AnimFrames)
                attributeBase.ForceChangeAnimation(eAnimationState.Idle);
            call.WaitFrame--;
        }

        if (call.WaitFrame == 0)
            CallWave(attributeBase, call, datas);

        // Its effects end with the last wave. Exit would be too late: a statue has nothing else to do and stays in this state.
        if (!call.IsNeedToSummon())
            call.ClearStateFx();
    }

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        var call = attributeBase.SummonData!;
        call.ClearStateFx();
        // Without an interruption the remaining waves are kept, and Check may take them up again.
        if (call.IsNeedToSummon() && attributeBase.IsInterruptAttack)
            call.EndSummon();
    }

    static void CallWave(AttributeEntity boss, ComSummonMonster call, BattleDatas datas)
    {
        boss.OtherAnimationName = call.AniStr;
        boss.IsClearAnimation = true;
        boss.ForceChangeAnimation(eAnimationState.Other);
        foreach (var effect in call.atkEffect)
            UtilEffect.CreateEffectForAttr(effect, boss);

        // The scripts make the guests, and may end the battle while they do.
        var battle = BattleModel.Instance.Battle;
        // CallGuest may end the summoning, so that is asked before each guest. With BrushGap 10,
        // three guests get the delays 0, 10 and 20.
        for (var i = 0; i < call.BrushNum && call.IsNeedToSummon() && BattleModel.Instance.Battle == battle; i++)
            CallGuest(boss, call, i * call.BrushGap);
        // Raised after the loop, so that all guests of a wave get the same health.
        call.CurSommounCount++;
        call.ResetWaitFrame();
        call.CurAnimFrames = 0;
    }

    static void CallGuest(AttributeEntity boss, ComSummonMonster call, int delay)
    {
        // Health grows with the waves: an HpPercent of 20 gives 100, then 120, then 140.
        var request = new ComBossSummon
        {
            Owner = boss,
            MonsterId = call.MonsterId,
            Delay = delay,
            HpPercent = call.HpPercent * call.CurSommounCount + 100,
        };
        // One guest without a place ends the whole summoning.
        if (Place(request, boss, call))
            Facade.DispatchLuaCtrl(ConstCtrl.BattleBossSummon, request);
        else
            call.EndSummon();
    }

    /// <summary>False: there is no room ahead.</summary>
    static bool Place(ComBossSummon request, AttributeEntity boss, ComSummonMonster call)
    {
        if (call.ForcePath >= 1)
        {
            if (!BattleProxy.Instance.Map.Paths.TryGetValue(call.ForcePath, out var forced))
            {
                Logger.LogErrorOnce($"CfgBossSummonMonster: there is no lane {call.ForcePath}.");
                return false;
            }

            request.AttackPaths = forced;
            request.SummonPos = forced.GetPoint(0);
            return true;
        }

        if (boss.GetComp<ComForward>() is not { HasLine: true } way)
            return false;

        var line = request.AttackPaths = way.AttackPaths;
        // What is left of the stretch up to the next point of the lane.
        var room = Vec.Distance(boss.PosCurrent, way.NextPos);
        request.AttackPathIndex = way.NextAttackPathIndex;
        if (room >= SummonDist)
        {
            request.SummonPos = Ahead(boss);
            return true;
        }

        var next = way.NextAttackPathIndex;
        // No stretch follows the last point, so there is nowhere to go on to.
        if (next >= line.Count - 1)
            return false;

        // The rest of the distance goes round the corner: with 1 left before the point, the guest
        // stands 3 - 1 = 2 behind it and heads for the point after.
        request.AttackPathIndex = next + 1;
        request.SummonPos = line.GetPoint(next) + Vec.Normalize(line.GetPoint(next + 1) - line.GetPoint(next)) * (SummonDist - room);
        return true;
    }

    /// <summary>
    /// Needs an enemy, for its TargetPt. The direction is normalized, so the place is 3 away
    /// however far the target point is.
    /// </summary>
    static Vector3 Ahead(AttributeEntity boss) =>
        boss.PosCurrent + Vec.Normalize(((AttributeEnemy)boss).TargetPt - boss.PosCurrent) * SummonDist;
}
