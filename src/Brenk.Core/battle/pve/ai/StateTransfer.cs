namespace Brenk;

/// <summary>Is inside a gate. However that ends, it comes out at the other side.</summary>
public sealed class StateTransfer() : State(new ActionIdle())
{
    // Whoever was held up until his time was over goes in all the same: only who has been in here comes out.
    public override bool Check(AttributeEntity attributeBase, BattleDatas datas) =>
        attributeBase is AttributeEnemy { IsTransfering: true } enemy && (!enemy.IsTransferOver() || enemy.ComAI is not AI { CurState: StateTransfer });

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Exit(attributeBase, datas);
        var enemy = (AttributeEnemy)attributeBase;
        Facade.CtrlChannel.Announce<AttributeEntity>(ConstCtrl.BattleGateClockHide, enemy);
        Show(enemy.idEffectOnTransferCompleteFrom, enemy.PosCurrent);
        Show(enemy.idEffectOnTransferCompleteTo, enemy.gatePos);
        StateKnock.Carry(enemy, enemy.gatePos);
        var way = enemy.GetComp<ComForward>()!;
        way.AttackPaths = enemy.gateLine!;
        way.StandBefore(enemy.gateLineIndex);
        enemy.IsTransfering = false;
    }

    static void Show(int effect, Vector3 at)
    {
        if (effect != 0)
            UtilEffect.CreateEffectAtPos(effect, at);
    }
}
