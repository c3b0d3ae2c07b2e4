namespace Brenk;

// Who fights. The scripts call this between two battles; clones come in the middle of one.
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
        general.IsRun = true;
        DatasInstance.AddDelayHeroEntity(general, time);
        return general.ID;
    }

    /// <summary>One who waits beside the field until somebody of his side has fallen.</summary>
    public int AddReserveRole(int index, int side, int phyAtk, float moveSpeed, int hitRate, int dodge, float crit, float antiCrit,
        int hp, int maxHp, int time, int damageType, int entityType, int Camp, int level, int appearEffectID, int preshowDisappearEffectID)
    {
        var data = new GeneralData(index, side, phyAtk, moveSpeed, hitRate, dodge, crit, antiCrit, hp, maxHp, damageType, Camp, level);
        var reserve = (PVPEntityReserve)MakeGeneral(ePVPEntityType.Reserve, data)!;
        reserve.AppearEffectID = appearEffectID;
        reserve.PreshowDisappearEffectID = preshowDisappearEffectID;
        DatasInstance.AddReserveRole(reserve, reserve.Side);
        Logger.Log($"AddReserveRole role id {reserve.ID}");
        return reserve.ID;
    }

    PVPEntityRole? MakeGeneral(ePVPEntityType kind, in GeneralData data)
    {
        var speed = StationNumber("PVP_MOVE_SPEED", data.Index);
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

    /// <summary>The one great skill of a side.</summary>
    public int AddArtifactSkill(int skillId, int side, int atk)
    {
        var artifact = DatasInstance.CreateEntity<PVPArtifactSkill>();
        artifact.Init(DatasInstance);
        artifact.SkillData!.AddFreeSkill(eSkillTriggerType.ArtifactSkill, skillId, artifact);
        artifact.BaseData.Side = (eBattleSide)side;
        artifact.SetBaseData(1, eAttribute.CritK1);
        artifact.SetBaseData(atk, eAttribute.PhysicalAttack);
        DatasInstance.AddArtifactSkill(artifact.Side, artifact);
        return artifact.ID;
    }

    public void AddGodSkill(int skillId)
    {
        if (DatasInstance.PVPGod is not { } god)
        {
            DatasInstance.PVPGod = god = DatasInstance.CreateEntity<PVPGod>();
            god.Init(DatasInstance);
        }

        god.SkillData!.AddSkillByID(skillId, god);
    }

    public int AddElfSkill(int side, int skillId)
    {
        var elf = DatasInstance.TryGetElf((eBattleSide)side);
        elf.SkillData!.AddSkillByID(skillId, elf);
        return elf.ID;
    }

    public void AddEscapeHeroIndex(int index) => DatasInstance.CowardHeroList.Add(index);

    /// <summary>Everything points at the general at the root of what made it.</summary>
    public void SetSource(PVPEntity? from, PVPEntity newAttr) => newAttr.Source = from?.Source ?? from;
}
