namespace Brenk;

/// <summary>Walks along the lane while it goes on.</summary>
public sealed class StateForward() : State(new ActionForward())
{
    const float Arrived = 0.001f;            // squared

    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (attributeBase.GetComp<ComForward>() is not { HasLine: true } way)
            return false;

        // Points that it stands on already are passed at once, but a round is walked at most once a frame.
        var isRoundDone = false;
        while (true)
        {
            if (way.NextAttackPathIndex >= way.AttackPaths.Count)
            {
                if (BattleController.Instance.Type != PVEBattleType.Loop)
                    return false;
                if (isRoundDone)
                    return true;

                way.NextAttackPathIndex = 1;
                isRoundDone = true;
            }

            if (!IsArrive(attributeBase) || way is { IsReverseForward: true, NextAttackPathIndex: 0 })
                return true;
            way.GoNextPoint();
        }
    }

    public override void Exit(AttributeEntity attributeBase, BattleDatas datas)
    {
        base.Exit(attributeBase, datas);
        attributeBase.GetComp<ComBeAttack>()?.SetHurtFrame(0);
    }

    static bool IsArrive(AttributeEntity entity) => Vec.DistanceSquared(((AttributeEnemy)entity).TargetPt, entity.PosCurrent) < Arrived;
}
