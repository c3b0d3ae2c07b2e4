namespace Brenk;

/// <summary>The part that a skill plays for its owner.</summary>
public enum eSkillType
{
    Static = 0,
    TowerNormalSkill = 1,
    Talent = 2,
    SpecialTalent = 3,
    PVPActiveSkill = 5,
    PVPNormalSkill = 7,
    PVPTalent = 8,
    ActiveSkill1 = 9,
    ActiveSkill2 = 10,
    PVPIllusions = 25,
    PVPHolyWords = 26,
}
