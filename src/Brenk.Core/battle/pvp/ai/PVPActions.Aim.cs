namespace Brenk;

// Where somebody is going, and whom he means.
public static partial class PVPActions
{
    static readonly List<int> ChooseEnemyCondition = [120];

    /// <summary>Straight on, to the first free place.</summary>
    public static bool ForwardUpdateTargetPos(PVPEntity entity, PVPDatas datas)
    {
        const int Steps = 9;
        const float Step = 2;
        var way = entity.MoveData!;
        for (var i = 1; i <= Steps; i++)
        {
            var place = entity.BaseData.Position + Forward(entity) * (Step * i);
            entity.BaseData.TargetPosition = place;

            // From the very edge of a cell, one step ends in the same cell, to which there is no way.
            if (way.IsCanMoveTo(place.X, place.Z) && UtilGrid.WorldToCellX(place.X) != way.CX)
                break;
        }

        return false;
    }

    public static bool UpdateTargetPos(PVPEntity entity, PVPDatas datas) => GoTo(entity, entity.TargetData!.MoveTargetId, datas);
    public static bool UpdateDefenseTargetPos(PVPEntity entity, PVPDatas datas) => GoTo(entity, entity.GetComp<PVPComAttack>()!.DefenseId, datas);

    static bool GoTo(PVPEntity entity, int id, PVPDatas datas)
    {
        if (id > 0 && datas.Get(id) is { } target)
            entity.BaseData.TargetPosition = target.BaseData.Position;
        return false;
    }

    /// <summary>The nearest enemy; a charmed one goes for his own.</summary>
    public static bool SearchMoveTargetByNearest(PVPEntity entity, PVPDatas datas)
    {
        var found = entity.IsCharmed
            ? FindNearestAlly(entity, datas)
            : First(PVPTargetMgr.Instance._getTargets(entity, ChooseEnemyCondition, datas, null, -1, false));
        return GoFor(entity, found);
    }

    /// <summary>Whom his blows mean, however far. No list has it yet.</summary>
    public static bool SearchMoveTargetByCure(PVPEntity entity, PVPDatas datas)
    {
        var targetId = entity.SkillData?.NormalSkill?.GetTargetID(entity) ?? 0;
        return GoFor(entity, First(PVPTargetMgr.Instance.GetTargets(entity, targetId, datas, true)));
    }

    /// <summary>No list has it yet.</summary>
    public static bool ClearTarget(PVPEntity entity, PVPDatas datas)
    {
        entity.TargetData!.MoveTargetId = 0;
        return false;
    }

    /// <summary>Without anybody new, he stays with whom he had.</summary>
    static bool GoFor(PVPEntity entity, PVPEntity? found)
    {
        if (found != null)
            entity.TargetData!.MoveTargetId = found.ID;
        return false;
    }

    static PVPEntity? First(List<PVPEntity> found) => found.Count > 0 ? found[0] : null;

    static PVPEntity? FindNearestAlly(PVPEntity entity, PVPDatas datas)
    {
        var (nearest, best) = ((PVPEntity?)null, float.MaxValue);
        foreach (var ally in datas.GetGenerals(entity.Side))
        {
            var distance = Vec.FlatDistance(ally.BaseData.Position, entity.BaseData.Position);
            if (ally != entity && !ally.IsDead && distance < best)
                (nearest, best) = (ally, distance);
        }

        return nearest;
    }

    /// <summary>Whom a bullet hits: those around, or the one it was meant for.</summary>
    public static bool SelectTarget(PVPEntity entity, PVPDatas datas)
    {
        var bullet = (PVPEntityBullet)entity;
        var attack = bullet.AttackData;
        attack.Clear();
        if (!bullet.IsAOE)
        {
            if (datas.Get(attack.DefenseId) is { } meant)
                attack.AddDamageTarget(meant);
            return true;
        }

        foreach (var target in PVPTargetMgr.Instance.GetTargets(entity, entity.TargetData!.AOEConfigId, datas, false))
            attack.AddDamageTarget(target);
        return true;
    }

    /// <summary>Those around whom it has not yet gone through.</summary>
    public static bool SelectTargetByThrough(PVPEntity entity, PVPDatas datas)
    {
        var bullet = (PVPEntityBullet)entity;
        bullet.AttackData.Clear();
        foreach (var target in PVPTargetMgr.Instance.GetTargets(entity, entity.TargetData!.AOEConfigId, datas, false))
        {
            if (bullet.ListAttacked.Contains(target.ID))
                continue;

            bullet.AttackData.AddDamageTarget(target);
            bullet.ListAttacked.Add(target.ID);
        }

        return true;
    }

    /// <summary>A step of a bullet.</summary>
    public static bool Move(PVPEntity entity, PVPDatas datas)
    {
        var place = Vec.MoveTowards(entity.BaseData.Position, entity.BaseData.TargetPosition, entity.MoveSpeed);
        entity.SetPos(place, datas);
        UtilBattle.Debug($"PVPActionMove frame {datas.Now} id {entity.ID} pos {place}");
        entity.SetAnimationState(eAnimationState.Move);
        return true;
    }

    public static bool MoveEnd(PVPEntity entity, PVPDatas datas) => entity.BaseData.IsMoveing = false;
}
