namespace Brenk;

/// <summary>Pushed about, until the push is over.</summary>
public sealed class StateKnock() : State(new ActionKnock())
{
    const float Arrived = 0.01f;             // squared
    const int Boss = 3;

    public override bool Check(AttributeEntity attributeBase, BattleDatas datas)
    {
        if (attributeBase.GetComp<CommonComKnock>() is not { IsKnock: true } knock)
            return false;
        if (!IsOver(attributeBase, knock, datas.FrameCount))
            return true;

        // Whatever the curve says, it ends on the ground.
        datas.MoveTo(attributeBase, knock.EndPos with { Y = 0 });
        return GoOn(attributeBase, knock);
    }

    /// <summary>The next push of the same kind, if there is one left.</summary>
    public static bool GoOn(AttributeEntity entity, CommonComKnock knock)
    {
        if (knock.KnockCount < 1)
        {
            knock.IsKnock = false;
            entity.IsModify = true;
            return false;
        }

        // As if from a place behind him, so that it goes on in the direction of the last one, however far that has come.
        knock.KnockCount--;
        InitKnockWithConfig(entity, entity.PosCurrent - (knock.EndPos - knock.StartPos), knock.CurKnockType, knock.KnockDist, knock.TotalFrame, knock.MotionCurve);
        return true;
    }

    /// <summary>Pushes a guest away from a place, in the way of this row.</summary>
    public static void KnockEnemyWithKnockId(int knockId, AttributeEnemy enemy, Vector3 curPos)
    {
        if (knockId <= 0 || ConfigMgr.GetKnock().GetItem(knockId) is not { } row)
            return;

        var distance = row.distance;
        if (enemy.weight >= row.weight)
        {
            if (enemy.HpBarType != Boss || row.weightOption == 0)
                return;
            distance *= 0.5f;
        }

        if (enemy.GetComp<CommonComKnock>() is not { IsKnock: false } knock || !enemy.Knockable || BattleProxy.Instance.IsMonsterImmuneControl)
            return;

        knock.KnockCount = row.knockCount - 1;
        knock.MotionCurve = row.motionCurve;
        knock.CurKnockType = (eKnockType)row.type;
        knock.KnockDist = distance;
        InitKnockWithConfig(enemy, curPos, knock.CurKnockType, distance, UtilBattle.GetFrameByTime(row.totalTime), row.motionCurve);
    }

    public static void InitKnockWithConfig(AttributeEntity enemy, Vector3 curPos, eKnockType knockType, float distance, int totalTime, List<object>? motionCurve)
    {
        if (enemy.GetComp<ComForward>() is not { HasLine: true } way)
            return;

        var start = enemy.PosCurrent with { Y = 0 };
        SetKnock(enemy, start, GetEnd(way, start, curPos with { Y = 0 }, knockType, distance), totalTime, motionCurve, BattleModel.Instance.Now);
    }

    /// <summary>Lets somebody fly from here to there.</summary>
    public static void SetKnock(AttributeEntity attr, Vector3 start, Vector3 end, int totalTime, List<object>? motionCurve, int now)
    {
        if (attr.GetComp<CommonComKnock>() is not { } knock)
            return;

        knock.IsKnock = true;
        knock.StartPos = start;
        knock.EndPos = end;
        knock.StartFrame = now;
        knock.TotalFrame = Math.Max(1, totalTime);
        knock.Curve = UtilBattle.CreateCurveFromConfig(motionCurve);
        attr.IsModify = true;
    }

    /// <summary>Sets somebody down elsewhere. A push that he is in goes on from there, and does not bring him back.</summary>
    public static void Carry(AttributeEntity entity, Vector3 place)
    {
        if (entity.GetComp<CommonComKnock>() is { IsKnock: true } knock)
        {
            var way = (place - entity.PosCurrent) with { Y = 0 };
            knock.StartPos += way;
            knock.EndPos += way;
        }

        entity.PosCurrent = place;
    }

    static Vector3 GetEnd(ComForward way, Vector3 start, Vector3 from, eKnockType type, float distance)
    {
        switch (type)
        {
            case eKnockType.Back:
                return start - Vec.Normalize(start - way.CurrentAttackPoint with { Y = 0 }) * distance;
            case eKnockType.EveryDirection or eKnockType.AttackDirection:
                return start - Vec.Normalize(from - start) * distance;
            case eKnockType.Forward:
                var ahead = way.GetForwardData(distance, start);
                way.StandBefore(ahead.NextIndex);
                return ahead.Pos;
            case eKnockType.Up:
                return start + new Vector3(0, distance, 0);
            default:
                return start;
        }
    }

    static bool IsOver(AttributeEntity entity, CommonComKnock knock, int now) =>
        now - knock.StartFrame > knock.TotalFrame ||
        knock.CurKnockType != eKnockType.Up && Vec.DistanceSquared(entity.PosCurrent, knock.EndPos) <= Arrived;
}
