/*
 * Gives skills to entities by id and later adjusts their range, energy and pause. AddSkillById
 * picks the adder from the row's skillTriggerType; the adders for normal, single-use and active
 * skills create the skill through SkillMgr and store it in the entity's Skills, which must already
 * exist. A tower's normal skills are then brought to a common range by Combine, while an active
 * skill may raise the tower's MaxEnergy. The casting half of the class compares that price,
 * NeedEnergy, with CurEnergy.
 */
namespace Brenk;

// What they can do.
public sealed partial class BattleController
{
    /// <summary>Gives a skill to whom it belongs, in the way that its row names.</summary>
    public void AddSkillById(AttributeEntity tower, int skillId, float cdFactor)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId) is not { } row)
            return;

        switch ((eSkillTriggerType)row.skillTriggerType)
        {
            // Both kinds take the same way, but AddNormalSkill stores the skill under its own
            // SkillTriggerType, so a probability skill does not land in NormalSkillList.
            case eSkillTriggerType.NormalSkill or eSkillTriggerType.ProbabilitySkill:
                AddNormalSkill(tower, skillId, 1, -1, -1);
                break;
            case eSkillTriggerType.DieSkill:
                AddDeadSkill(tower, skillId);
                break;
            case eSkillTriggerType.Active:
                // The position is handed over as numbers, so ActivePos keeps the place where the
                // tower stood at this moment.
                AddActiveSkillByTower(tower, skillId, tower.PosCurrent.X, tower.PosCurrent.Y, tower.PosCurrent.Z, 1, cdFactor);
                break;
            case eSkillTriggerType.ArtifactSkill:
                AddArtifactSkill(tower, skillId, cdFactor);
                break;
            default:
                Logger.LogError("AddSkillById : skillTriggerType is Error!");
                break;
        }
    }

    /// <summary>A battle goes on without a skill that cannot be given.</summary>
    public void AddNormalSkill(AttributeEntity attr, int skillId, float rangeRate, float waitCD, float exeCD)
    {
        try
        {
            if (SkillMgr.Instance.GetSkill(skillId, rangeRate, waitCD, exeCD) is not { } skill)
                return;

            var skills = attr.Skills!;
            // Casters other than towers need only this step; owner, marks and shared range are for
            // towers.
            skills.AddSkill(skill.SkillTriggerType, skill);
            if (attr is not AttributeTower tower)
                return;

            SkillKinds.CheckAim(skillId, skill.SkillTriggerType);
            skill.OwnerTower = tower;
            skill.IsTowerNormalSkill = true;
            FollowMark(skill);
            skill.RefreshAttackSpeed();
            if (skills.NormalSkillList is { Count: > 1 } normal)
                Combine(normal, skills);
            // Copies the type of the first skill in NormalSkillList that is a normal attack, so
            // that attack has to be added before the talent. With none there, an error is logged
            // and PhysicalAttack is used.
            if (skill.IsTalentSkill)
                skill.DamageType = skills.GetNormalSkillDamageType();
        }
        catch (Exception ex)
        {
            Util.ReportError(ex);
        }
    }

    /// <summary>The skills of a tower reach equally far, and the rarer ones are tried first.</summary>
    static void Combine(List<PVESkill> normal, ComPVESkills skills)
    {
        // Ranges of 3 and 5 with rings of 0 and 1 give every skill range 5 and ring 1. The range
        // is taken from ConfigAttackRange, so an earlier levelling does not feed into this one.
        var (range, ring) = (0f, 0f);
        foreach (var skill in normal)
        {
            range = MathF.Max(range, skill.ConfigAttackRange);
            ring = MathF.Max(ring, skill.AttackRing);
        }

        foreach (var skill in normal)
        {
            skill.AttackRange = range;
            skill.AttackRing = ring;
        }

        // Sorted by the plain Probability, without the tower's TalentCastProbablity: 20 comes
        // before 100. The reset below must follow, so that it works on the new order.
        normal.Sort((a, b) => a.Probability - b.Probability);
        skills.RandomNormalSkillCast();
    }

    /// <summary>The player's choice of a target counts for this attack.</summary>
    static void FollowMark(PVESkill skill)
    {
        if (skill is not SkillAttack attack)
            return;

        attack.SetIsFireEntity(true);
        // A missing row or a useFireAttack of 0 both mean false.
        attack.IsAOEOnSelf = attack.Config?.useFireAttack is not (null or 0);
    }

    public void AddSingleUseSkill(AttributeEntity attr, int skillId, float rangeRate, float waitCD, float exeCD)
    {
        if (SkillMgr.Instance.GetSkill(skillId, rangeRate, waitCD, exeCD) is not { } skill)
            return;

        // The list is fixed here, whatever type the row names. Such a skill gets no OwnerTower and
        // stays out of Combine, so it keeps its own range.
        attr.Skills!.AddSkill(eSkillTriggerType.EndPointSingleUse, skill);
        SkillKinds.CheckAim(skillId, eSkillTriggerType.EndPointSingleUse);
        if (attr is AttributeTower)
            FollowMark(skill);
    }

    public void AddDeadSkill(AttributeEntity attr, int skillId) => attr.Skills!.AddSkill(eSkillTriggerType.DieSkill, skillId, 1);
    public void AddProbabilitySkill(AttributeEntity attr, int skillId) => attr.Skills!.AddSkill(eSkillTriggerType.ProbabilitySkill, skillId, 1);

    /// <summary>An active skill, which waits for energy: as much as its row has seconds to wait.</summary>
    public void AddActiveSkillByTower(AttributeEntity tower, int skillId, float x, float y, float z, float attackRangeRate, float cdFactor)
    {
        var wait = (ConfigMgr.GetSkillConfig().GetItem(skillId)?.waitTime ?? 0) * cdFactor;
        if (SkillMgr.Instance.GetSkill(skillId, attackRangeRate, wait) is not { } skill)
            return;

        // Replaces the cdType of the row. SpendEnergy charges a cast only if this is Energy and
        // OwnerTower is set, so casters other than towers pay nothing.
        skill.TriggerType = eSkillCastType.Energy;
        // The fraction is cut off: 12 seconds with a cdFactor of 0.8 make 9.6, and the price is 9.
        skill.NeedEnergy = (int)wait;
        skill.ActivePos = new Vector3(x, y, z);
        tower.Skills!.AddActiveSkill(skill);
        if (tower is not AttributeTower owner)
            return;

        skill.OwnerTower = owner;
        RaiseMaxEnergy(owner, skill);
    }

    static void RaiseMaxEnergy(AttributeTower tower, PVESkill skill)
    {
        // Only ever raised, so it covers the dearest skill: prices of 8 and 15 lift a maximum of
        // 10 to 15.
        if (tower.MaxEnergy < skill.NeedEnergy)
            tower.MaxEnergy = skill.NeedEnergy;
    }

    public void AddEndPointsSkillByTriggerSkill(int skillId)
    {
        if (ConfigMgr.GetSkillConfig().GetItem(skillId) is { } row)
            Datas.EndPointsMgr.AddSkill(skillId, (eSkillTriggerType)row.skillTriggerType);
    }

    /// <summary>More range for a skill; what its tower adds now stays with it.</summary>
    public void SetSkillRange(AttributeEntity tower, int skillID, float rate)
    {
        // The amount is added, not multiplied, despite its name. A later Combine sets AttackRange
        // afresh from ConfigAttackRange.
        if (tower.Skills?.GetSkillById(skillID) is { } skill)
            skill.AttackRange += rate;
    }

    /// <summary>
    /// Clear also ends a running cast with CastAfter, returns the state to SkillEnter and counts
    /// the pause from the present frame.
    /// </summary>
    public void ClearSkillCD(AttributeEntity data, int skillid) => data.Skills?.GetSkillById(skillid)?.Clear(data, Datas);
    public void AddAOERange(AttributeEntity en, float range) => en.SetBasicData(eAttribute.AOERange, (float)en.GetBasicAddBuffData(eAttribute.AOERange) + range);

    /// <summary>A place that harms the player's side, at a point of the first lane.</summary>
    public AttributeAffect? CreateAffectByIdAndPointWithSkillId(int pointIndex, int affectId, int skillId)
    {
        // The first lane is the one with the smallest Id; without lanes nothing is made.
        if (affectId < 1 || Proxy.Map.Paths.Values.MinBy(line => line.Id) is not { } lane)
            return null;

        var affect = BattleFactory.Create<AttributeAffect>();
        affect.InitAttri(affectId);
        // Area skills look only for affects of this side, so without it they would pass this one
        // over.
        affect.Side = eBattleSide.Attack;
        affect.HpDamageType = ConfigMgr.GetConfigCfgAffect().GetItem(affectId)?.hpDamageType ?? 0;
        affect.PosCurrent = lane.GetPoint(pointIndex);
        affect.SetPosDst(affect.PosCurrent);
        AddDelayEntity(affect);
        return affect;
    }

    public void AddTowerEnergy(AttributeTower tower, int energy) => tower.AddEnergy(energy);

    public void AddEnergyForTower(int atkId, int energyCount)
    {
        if (Datas.Towers.TryGet(atkId) is not { } tower)
            return;

        // The maximum is brought up to the present prices before the energy comes in.
        foreach (var skill in tower.Skills?.ActiveSkillList ?? [])
            RaiseMaxEnergy(tower, skill);
        tower.AddEnergy(energyCount);
    }

    public int GetTowerEnergy(int towerUniqueId)
    {
        for (var i = 0; i < Datas.Towers.Count; i++)
        {
            // Compares UniqueId, not the entity id that AddEnergyForTower looks up, hence the
            // search through all towers.
            if (Datas.Towers.GetIndex(i) is { } tower && tower.UniqueId == towerUniqueId)
                return tower.CurEnergy;
        }

        // An unknown tower gives the same answer as one without energy.
        return 0;
    }
}
