/*
 * Passes calls about the artifact skill on to the caster entity that Datas holds for a side. That
 * entity keeps the casts left and the waiting, and decides whether a cast goes ahead. While a side
 * has none, casts and setters do nothing and the queries answer 0 or false.
 */
namespace Brenk;

// The skill that belongs to no tower. Without a side, that of the player is meant.
public sealed partial class BattleController
{
    static AttributeArtifactSkill? Artifact => Datas.GetArtifactEntity(eBattleSide.Defense);

    /// <summary>Gives a side its skill, in place of an earlier one.</summary>
    public void AddArtifactSkill(int skillId, int side, float cdFactor)
    {
        var artifact = BattleFactory.Create<AttributeArtifactSkill>();
        artifact.InitAttri(0);
        artifact.Side = (eBattleSide)side;
        AddSkillById(artifact, skillId, cdFactor);
        Datas.AddArtifactSkill(artifact, artifact.Side);
    }

    /// <summary>
    /// Adds nothing when the id yields no skill; otherwise the entity must already have its Skills,
    /// or this throws.
    /// </summary>
    public void AddArtifactSkill(AttributeEntity en, int skillId, float cdFactor)
    {
        // A waitTime of 20 with a factor of 0.8 gives 16; an id without config gives 0.
        var wait = (ConfigMgr.GetSkillConfig().GetItem(skillId)?.waitTime ?? 0) * cdFactor;
        if (SkillMgr.Instance.GetSkill(skillId, 1, wait) is not { } skill)
            return;

        skill.Source = en;
        en.Skills!.AddSkill(eSkillTriggerType.ArtifactSkill, skill);
    }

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

    /// <summary>
    /// Counts only after the first cast, and once: if it is worth 300 frames and the skill waits
    /// 100, casting is allowed from frame 400 after one cast, 500 after two.
    /// </summary>
    public void SetArtifactSkillSecondCDValue(int cdValue)
    {
        if (Artifact != null)
            Artifact.secondCDValue = cdValue;
    }
}
