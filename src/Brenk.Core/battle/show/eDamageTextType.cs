/*
 * Selects the look of a damage number, and travels with it in DamageTipQueueInfo. The values start
 * at 1, so a default of 0 names no look.
 */
namespace Brenk;

/// <summary>How a damage number looks.</summary>
public enum eDamageTextType
{
    Normal = 1,
    PVPNormal = 4,
    PVPCrit = 5,
    Total = 6,
    TotalPlus = 7,
    PVPSkill = 8,
    PVPNormalNew = 9,
    PVPCritNew = 10,
    PVECrit = 11,
    PVETalent = 12,
    PVEByCount = 13,
    PVETrueDamage = 14,
    BuffDamage = 15,
    PVPAddHpText = 16,
    Dodge = 17,
    ArtifactSkill = 18,
    PVPProbability = 19,
    PVPProbabilityCrit = 20,
    PVPSkillCrit = 21,
    Guard = 22,
    PVPSkillTotal = 23,
}
