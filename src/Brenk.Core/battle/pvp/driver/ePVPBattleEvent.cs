namespace Brenk;

/// <summary>What players do to a running battle.</summary>
public enum ePVPBattleEvent
{
    CastAtkLadySkill = 1,
    CastDefLadySkill = 2,
    CastAtkHeroSkill = 3,
    CastDefHeroSkill = 4,
    CastAtkActiveSkill = 5,
    ShowAtkSkillInfo = 6,
    CastArtifactSkill = 7,
    CastElfSkill = 8,
}
