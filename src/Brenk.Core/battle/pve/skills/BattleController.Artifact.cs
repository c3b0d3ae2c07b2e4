namespace Brenk;

// The skill that belongs to no tower. Without a side, that of the player is meant.
public sealed partial class BattleController
{
    static AttributeArtifactSkill? Artifact => Datas.GetArtifactEntity(eBattleSide.Defense);

    public void AddArtifactSkill(int skillId, int side, float cdFactor) => throw new NotImplementedException();
    public void AddArtifactSkill(AttributeEntity en, int skillId, float cdFactor) => throw new NotImplementedException();
    public void SetArtifactSkillData(int side, int type, float data) => Datas.GetArtifactEntity((eBattleSide)side)?.SetBasicData(type, data);

    public void CastArtifact() => CastArtifact((int)eBattleSide.Defense);
    public void CastArtifact(int side) => Datas.GetArtifactEntity((eBattleSide)side)?.Cast();

    public int GetArtifactSkillCDFrame() => Artifact?.GetCD() ?? 0;
    public int GetArtifactSkillMaxCD() => Artifact?.GetMaxCD() ?? 0;
    public int GetArtifactSkillId() => Artifact?.GetSkillId() ?? 0;
    public bool IsCasted() => Artifact?.IsCasted() ?? false;
    public int GetCanCastNum() => Artifact?.mCanCastNum ?? 0;

    public void AddCanCastNum(int addValue)
    {
        if (Artifact != null)
            Artifact.mCanCastNum += addValue;
    }

    public void SetArtifactSkillSecondCDValue(int cdValue)
    {
        if (Artifact != null)
            Artifact.secondCDValue = cdValue;
    }
}
