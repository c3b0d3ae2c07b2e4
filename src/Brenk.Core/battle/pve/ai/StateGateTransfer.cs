/*
 * Lets a gate mark enemies for transfer: each Execute goes through datas.Attacks and copies the
 * gate's route, place and timing onto those that IsCanTransfer accepts.
 */
namespace Brenk;

/// <summary>A gate takes in whoever comes near.</summary>
public sealed class StateGateTransfer : State
{
    /// <summary>
    /// Ends only when the gate has a gate and stands exactly on GatePos.
    /// </summary>
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) =>
        attributeBase is AttributeGate gate && (!gate.IsHasGate() || gate.PosCurrent != gate.GatePos);

    public override void Execute(AttributeEntity attributeBase, BattleDatas datas)
    {
        var gate = (AttributeGate)attributeBase;
        for (var i = 0; i < datas.Attacks.Count; i++)
        {
            if (datas.Attacks.GetIndex(i) is AttributeEnemy { IsTransfering: false } enemy && gate.IsCanTransfer(enemy))
                TakeIn(gate, enemy, datas.FrameCount);
        }
    }

    static void TakeIn(AttributeGate gate, AttributeEnemy enemy, int now)
    {
        // Execute skips whoever has this flag, so a transfer under way keeps its start frame.
        enemy.IsTransfering = true;
        enemy.timestampTransfer = now;
        enemy.tsTransferTotalFrame = gate.TotalFrameTranfer;
        enemy.gateLine = gate.AttackPaths;
        enemy.gateLineIndex = gate.NextLineIndex;
        enemy.gatePos = gate.GatePos;
        enemy.idEffectOnTransferCompleteFrom = gate.IDEffectOnTransferCompleteFrom;
        enemy.idEffectOnTransferCompleteTo = gate.IDEffectOnTransferCompleteTo;
        // Comes last, so that listeners find the transfer fields filled.
        Facade.CtrlChannel.Announce<AttributeEntity>(ConstCtrl.BattleGateClockShow, enemy);
    }
}
