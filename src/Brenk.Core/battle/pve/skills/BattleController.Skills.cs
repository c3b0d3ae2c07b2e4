namespace Brenk;

// What they can do.
public sealed partial class BattleController
{
    /// <summary>Gives a skill to whom it belongs, in the way that its row names.</summary>
    public void AddSkillById(AttributeEntity tower, int skillId, float cdFactor) => throw new NotImplementedException();
    public void AddNormalSkill(AttributeEntity attr, int skillId, float rangeRate, float waitCD, float exeCD) => throw new NotImplementedException();
    public void AddSingleUseSkill(AttributeEntity attr, int skillId, float rangeRate, float waitCD, float exeCD) => throw new NotImplementedException();
    public void AddDeadSkill(AttributeEntity attr, int skillId) => throw new NotImplementedException();
    public void AddProbabilitySkill(AttributeEntity attr, int skillId) => throw new NotImplementedException();
    public void AddActiveSkillByTower(AttributeEntity tower, int skillId, float x, float y, float z, float attackRangeRate, float cdFactor) => throw new NotImplementedException();
    public void AddEndPointsSkillByTriggerSkill(int skillId) => throw new NotImplementedException();

    public void SetSkillRange(AttributeEntity tower, int skillID, float rate) => throw new NotImplementedException();
    public void ClearSkillCD(AttributeEntity data, int skillid) => throw new NotImplementedException();
    public void AddAOERange(AttributeEntity en, float range) => throw new NotImplementedException();
    public AttributeAffect? CreateAffectByIdAndPointWithSkillId(int pointIndex, int affectId, int skillId) => throw new NotImplementedException();

    public void AddTowerEnergy(AttributeTower tower, int energy) => tower.AddEnergy(energy);
    public void AddEnergyForTower(int atkId, int energyCount) => throw new NotImplementedException();
    public int GetTowerEnergy(int towerUniqueId) => throw new NotImplementedException();

    public bool IsCanCastFirstActiveSkill(int idEntity) => throw new NotImplementedException();
    public bool IsCanCastSecondActiveSkill(int idEntity) => throw new NotImplementedException();
    public bool IsCanCastSkill(int attributeID) => throw new NotImplementedException();

    /// <summary>The player has let go over this point of the screen.</summary>
    public void OnCastActiveSkill(AttributeTower attr, Vector3 posScreen) => throw new NotImplementedException();
    public void CastActiveSkillWithFacePos(AttributeTower attr, Vector3 facePos) => throw new NotImplementedException();

    /// <summary>Casts what the player would, if he lets the battle do it.</summary>
    public void CheckAutoCastSkill() => throw new NotImplementedException();

    public void ShowRange(AttributeTower tower) => View(ConstView.ShowTowerRange, tower);
}
