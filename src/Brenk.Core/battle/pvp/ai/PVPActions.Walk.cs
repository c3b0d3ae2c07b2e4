namespace Brenk;

// How generals get about, by their own feet or not.
public static partial class PVPActions
{
    // With fewer generals than this, each may look for a new way as often as he likes.
    const int SmallFight = 5;

    /// <summary>A step of his way over the field, which he looks for when he has none.</summary>
    public static bool GridMove(PVPEntity entity, PVPDatas datas)
    {
        entity.SetAnimationState(eAnimationState.Move);
        var (place, way) = (entity.BaseData.Position, entity.MoveData!);

        // Who has entered from far outside has no way until he is there.
        if (datas.mMap.Nearest(place) is var edge && edge != place)
        {
            entity.SetPos(Vec.MoveTowards(place, edge, entity.MoveSpeed), datas);
            return true;
        }

        if (way.IsVaild() && !IsTimeToSearch(entity, way, datas) || Search(entity, way, datas))
            Step(entity, way, datas);
        return true;
    }

    static bool IsTimeToSearch(PVPEntity entity, PVPComMove way, PVPDatas datas) =>
        way.IsOverMoveTime(datas.Now) &&
        (datas.AttackGenerals.Count + datas.DefenseGenerals.Count < SmallFight ||
            HasOldWay(datas.AttackGenerals, entity, datas.Now) || HasOldWay(datas.DefenseGenerals, entity, datas.Now));

    static bool HasOldWay(SlotMap<PVPEntity> generals, PVPEntity asker, int now)
    {
        foreach (var general in generals)
        {
            if (general != asker && general.MoveData!.IsUpdateSearchNear(now))
                return true;
        }

        return false;
    }

    static bool Search(PVPEntity entity, PVPComMove way, PVPDatas datas)
    {
        var goal = UtilGrid.WorldToCell(entity.BaseData.TargetPosition);
        way.TargetId = entity.TargetData!.MoveTargetId;
        if (!way.Search((int)goal.X, (int)goal.Y, datas.Now))
            return false;

        UtilBattle.Debug($"[PVPActionGridMove] frame {datas.Now} id {entity.ID} pos {goal.X} {goal.Y}");
        return true;
    }

    static void Step(PVPEntity entity, PVPComMove way, PVPDatas datas)
    {
        var from = entity.BaseData.Position;
        var next = way.GetNextPosByWorld();
        entity.BaseData.NextTargetPos = next;
        if (entity.MoveSpeed <= Vec.Distance(from, next))
        {
            entity.SetPos(Vec.MoveTowards(from, next, entity.MoveSpeed), datas);
            return;
        }

        entity.SetPos(next, datas);
        UtilBattle.Debug($"【Move role】 frame {datas.Now} id {entity.ID} pos {next}");
        way.FillNext();
    }

    /// <summary>Walks in, whatever stands there.</summary>
    public static bool MoveForward(PVPEntity entity, PVPDatas datas)
    {
        var other = ConfigMgr.GetConfig<ConfigOther>();
        var (rate, more) = (other.GetFloat("PVPEntranceMoveSpeedRateInit"), other.GetFloat("PVPEntranceMoveSpeedRateAdd"));
        var step = rate * entity.MoveSpeed + more * entity.EntranceNow;
        var place = entity.BaseData.Position + Forward(entity) * step;
        entity.SetPos(place, datas);
        UtilBattle.Debug($"【PVPActionMoveForward】 frame {datas.Now} id {entity.ID} pos {place}");
        entity.SetAnimationState(eAnimationState.Move);
        return true;
    }

    /// <summary>Only his view flies; he is where the throw ends when it is over.</summary>
    public static bool Knock(PVPEntity entity, PVPDatas datas)
    {
        var knock = entity.GetComp<PVPComKnock>()!;
        entity.SkillData?.SetAllSkillEnd(datas);
        entity.SetAnimationState(eAnimationState.Move);

        // Where there is no way for him, he stays in sight where he is.
        if (!entity.BaseData.IsUsedRenderPos)
            entity.BaseData.RenderPos = entity.BaseData.Position;
        entity.BaseData.IsUsedRenderPos = true;
        PVPRenderCtrl.Instance.RunPVPActionKnock(entity, datas);
        UtilBattle.Debug($"【knock】 frame {datas.Now} id {entity.ID} {entity.BaseData.Position}");
        if (--knock.KnockFrames > 0)
            return true;

        var end = knock.KnockEndPos;
        if (entity.MoveData is { } way && way.IsCanMoveTo(end.X, end.Z))
        {
            entity.InitPos(end with { Y = 0 });
            way.UpdatePos(end.X, end.Z);
        }

        entity.BaseData.IsUsedRenderPos = false;
        entity.BaseData.RenderPos = entity.BaseData.Position;
        UtilBattle.Debug($"【knock】 frame {datas.Now} id {entity.ID} {entity.BaseData.Position}");
        return true;
    }

    /// <summary>Runs about, slower than he walks, and stands still where he cannot get on.</summary>
    public static bool FearMove(PVPEntity entity, PVPDatas datas)
    {
        entity.SetAnimationState(eAnimationState.Move);
        var (fear, way) = (entity.FearData!, entity.MoveData!);
        var step = entity.MoveSpeed * ConstPVP.FEAR_MOVE_FACTOR;
        var place = Vec.MoveTowards(entity.BaseData.Position, fear.FearTargetPos, step);
        if (!way.IsCanMoveTo(place.X, place.Z))
            return true;

        entity.SetPos(place, datas);
        way.UpdatePos(place.X, place.Z);
        UtilBattle.Debug($"【FearMove】 frame {datas.Now} id {entity.ID} {entity.BaseData.Position} targetPos {place}");
        if (Vec.FlatDistance(place, fear.FearTargetPos) <= step)
            fear.RandomTargetPos(entity.FearRadius);
        return true;
    }

    static Vector3 Forward(PVPEntity entity) => entity.Side == eBattleSide.Defense ? -Vector3.UnitX : Vector3.UnitX;
}
