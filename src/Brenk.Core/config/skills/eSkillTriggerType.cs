namespace Brenk;

/// <summary>When a skill is cast.</summary>
public enum eSkillTriggerType
{
    NormalSkill = 0,
    ProbabilitySkill = 1,
    DieSkill = 2,
    BattleStart = 3,
    DeadlyHit = 4,
    BuffHpTrigger = 5,
    CastTrigger = 6,
    Active = 7,
    Passive = 8,
    HpChangeTriggerSkill = 9,
    Round = 10,
    Null = 999,
    EndPointSingleUse = 1001,
    EndPointDamageSkill = 1002,
    CDSkills = 1003,
    ArtifactSkill = 1500,
    HpTriggerSkill = 2000,
}
