namespace Brenk;

// Who comes in the middle of a battle, and where to.
public sealed partial class PVPController
{
    const float OwnRow = 1;
    const float FarAway = 1000;     // no field is as large: from there the way back would take for ever

    public bool IsReserveHeroInBattle(int id) => DatasInstance.Get(id) is PVPEntityReserve { IsInBattle: true };

    /// <summary>Shows him where he waits.</summary>
    public void ShowReserveModel(int id, float posX, float posY, float posZ, float scaleX, float scaleY, float scaleZ, float eularX, float eularY, float eularZ)
    {
        if (DatasInstance.Get(id) is { } reserve)
            PVPRenderCtrl.Instance.PreshowShowModelAtPos(reserve, posX, posY, posZ, scaleX, scaleY, scaleZ, eularX, eularY, eularZ);
    }

    /// <summary>Somebody of that side has fallen. His place is taken by the next reserve, unless one is fighting already.</summary>
    public void CheckReserveRoleBySide(eBattleSide side)
    {
        foreach (var general in DatasInstance.GetGenerals(side))
        {
            if (general is PVPEntityReserve { IsDead: false })
                return;
        }

        if (DatasInstance.ReserveRoleDict.TryGet((int)side) is not [PVPEntityReserve next, ..] reserves)
            return;

        next.IsInBattle = true;
        PVPRenderCtrl.Instance.PreshowHide(next, next.PreshowDisappearEffectID);
        reserves.RemoveAt(0);
        next.InitFrame = Now;
        DatasInstance.AddDelayHeroEntity(next, 0);
    }

    /// <summary>Brings back a general who has fallen.</summary>
    public void RebornDeadRole(PVPEntity? entity, float hpPercent, ISkillAdpator? sourceSkill)
    {
        if (entity != null && DatasInstance.DeadRoleList.Contains(entity))
            Reborn(entity, (int)(entity.MaxHp * hpPercent), sourceSkill);
    }

    /// <summary>Whoever has left the field comes back to it, to where he was or beside whoever stands there now.</summary>
    internal void Reborn(PVPEntity entity, int hp, ISkillAdpator? sourceSkill)
    {
        entity.SetReBornWithHp(hp, sourceSkill);
        if (!DatasInstance.DeadRoleList.Remove(entity))
            return;

        var place = entity.BaseData.Position;
        if (entity is PVPEntityRole role && !role.MoveData!.IsCanMoveTo(place.X, place.Z))
            role.SetInitPos(GetRolePos(role));
        DatasInstance.AddDelayHeroEntity(entity, 0);
    }

    /// <summary>A free place in front of somebody, for what he calls; the middle of the field when there is none.</summary>
    public Vector3 GetRolePos(PVPEntity entity)
    {
        var edge = UtilGrid.GridSizeX * UtilGrid.MaxCellX - UtilGrid.MapOffsetX;
        var depth = UtilGrid.GridSizeY * UtilGrid.MaxCellY - UtilGrid.MapOffsetY;
        var place = entity.BaseData.Position;
        if (MathF.Abs(place.X) > FarAway || MathF.Abs(place.Z) > FarAway)
            return default;

        var forward = entity.Side == eBattleSide.Defense ? -UtilGrid.GridSizeX : UtilGrid.GridSizeX;

        // Column by column from there back, each from his row outwards.
        for (var x = place.X + 2 * forward; x > -edge && (forward > 0 || x < edge); x -= forward)
        {
            for (var row = 1; ; row++)
            {
                var (up, down) = (place.Z + row * UtilGrid.GridSizeY, place.Z - row * UtilGrid.GridSizeY);
                if (!(up <= depth || down >= -depth))
                    break;
                if (IsFree(x, up))
                    return new Vector3(x, 0, up);
                if (IsFree(x, down))
                    return new Vector3(x, 0, down);
            }
        }

        return default;

        bool IsFree(float x, float z) => MathF.Abs(z - place.Z) > OwnRow && entity.MoveData?.IsCanMoveTo(x, z) == true;
    }

    /// <summary>Null: that side has nobody on the field, and nothing was drawn.</summary>
    public Vector3? GetRandomPosBySide(eBattleSide side)
    {
        var generals = DatasInstance.GetGenerals(side);
        return generals.Count == 0 ? null : generals.GetIndex(PVPRndUtil.Range(generals.Count - 1))?.BaseData.Position;
    }
}
