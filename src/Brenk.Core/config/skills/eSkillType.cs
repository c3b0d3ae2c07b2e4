namespace Brenk;

/// <summary>The part that a skill plays for its owner.</summary>
public enum eSkillType
{
    Static = 0,            // none of these
    TowerNormalSkill = 1,  // a helper's usual attack
    Talent = 2,            // of no effect by night
    SpecialTalent = 3,     // a helper's other attack, which comes by chance
    PVPActiveSkill = 5,    // a spirit's trick
    PVPNormalSkill = 7,    // a spirit's usual attack
    PVPTalent = 8,         // what a spirit does besides
    ActiveSkill1 = 9,      // a helper's trick
    ActiveSkill2 = 10,     // his second one
    PVPIllusions = 25,     // these two, and any other number, only tell passive skills what they answer
    PVPHolyWords = 26,
}
