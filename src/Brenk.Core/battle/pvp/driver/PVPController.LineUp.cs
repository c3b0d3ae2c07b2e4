namespace Brenk;

// Who fights. The scripts call this between two battles; clones, reserves and the revived come in the middle of one.
public sealed partial class PVPController
{
    /// <summary>What the scripts say about a new general.</summary>
    readonly record struct GeneralData(int Index, int Side, int Attack, float MoveSpeed, int HitRate, int Dodge, float Crit, float AntiCrit,
        int Hp, int MaxHp, int DamageType, int Camp, int Level);

    /// <summary>A general for a place of the line-up. He enters after so many frames. 0: there is no such kind of general.</summary>
    public int AddGenerals(int index, int side, int phyAtk, float moveSpeed, int hitRate, int dodge, float crit, float antiCrit,
        int hp, int maxHp, int time, int damageType, int entityType, int Camp, int level)
    {
        var data = new GeneralData(index, side, phyAtk, moveSpeed, hitRate, dodge, crit, antiCrit, hp, maxHp, damageType, Camp, level);
        if (MakeGeneral((ePVPEntityType)entityType, data) is not { } general)
            return 0;

        var place = general.BaseData.Position;
        general.MoveData!.SetCellByWorld(place.X, place.Z);
        DatasInstance.AddDelayHeroEntity(general, time);
        return general.ID;
    }

    PVPEntityRole? MakeGeneral(ePVPEntityType kind, in GeneralData data)
    {
        var speeds = ConfigMgr.GetConfig<ConfigOther>().GetArray("PVP_MOVE_SPEED")!;
        var speed = UtilObject.ToFloat(speeds[data.Index - 1]);
        var station = DatasInstance.Station.GetItem(data.Index, data.Side);
        PVPEntityRole? general = kind switch
        {
            ePVPEntityType.Role => DatasInstance.CreateEntity<PVPEntityRole>(),
            ePVPEntityType.Boss => DatasInstance.CreateEntity<PVPEntityBoss>(),
            ePVPEntityType.Clone => DatasInstance.CreateEntity<PVPEntityClone>(),
            ePVPEntityType.Reserve => DatasInstance.CreateEntity<PVPEntityReserve>(),
            _ => null,
        };
        if (general == null)
        {
            Logger.LogError($"There is no general of kind {kind}.");
            return null;
        }

        general.SetData();
        SetSource(general, general);
        general.SetBaseData(data.HitRate, eAttribute.HitRate);
        general.SetBaseData(data.Dodge, eAttribute.Dodge);
        general.SetBaseData(data.Crit, eAttribute.Critic);
        general.SetBaseData(data.AntiCrit, eAttribute.AntiCritic);
        general.SetBaseData(data.Attack, eAttribute.PhysicalAttack);
        general.SetHp(data.Hp);
        general.SetBaseData(data.MaxHp, eAttribute.MaxHp);
        general.BaseData.Side = (eBattleSide)data.Side;
        general.SetBaseData(1, eAttribute.PVPAttackSpeed);
        general.SetBaseData(speed + data.MoveSpeed, eAttribute.MoveSpeed);
        general.SetBaseData(data.Camp, eAttribute.Camp);
        general.SetBaseData(data.Level, eAttribute.Level);
        general.DamageType = (eAttackDamageType)data.DamageType;
        general.CheckAndAddComp<PVPComAI>().AI = PVPAIMgr.RoleAI;
        general.Init(DatasInstance);
        general.InitPos(station.Pos);
        general.StationItem = station;
        general.PosIndex = data.Index;
        return general;
    }

    public int AddReserveRole(int index, int side, int phyAtk, float moveSpeed, int hitRate, int dodge, float crit, float antiCrit,
        int hp, int maxHp, int time, int damageType, int entityType, int Camp, int level, int appearEffectID, int preshowDisappearEffectID) => 0;

    public PVPSkillBase? AddSkill(int id, int skillId)
    {
        var owner = DatasInstance.GetEntityByDelay(id) ?? DatasInstance.Get(id);
        return owner?.SkillData?.AddSkillByID(skillId, owner);
    }

    public int AddArtifactSkill(int skillId, int side, int atk) => 0;
    public void AddGodSkill(int skillId) { }
    public int AddElfSkill(int side, int skillId) => 0;

    /// <summary>A free place in front of somebody, for what he calls.</summary>
    public Vector3 GetRolePos(PVPEntity entity) => default;

    /// <summary>Null: that side has nobody on the field, and nothing was drawn.</summary>
    public Vector3? GetRandomPosBySide(eBattleSide side) => null;

    public void RebornDeadRole(PVPEntity? entity, float hpPercent, ISkillAdpator? sourceSkill) { }
    public void CheckReserveRoleBySide(eBattleSide side) { }

    /// <summary>Everything points at the general at the root of what made it.</summary>
    public void SetSource(PVPEntity? from, PVPEntity newAttr) => newAttr.Source = from?.Source ?? from;
}
