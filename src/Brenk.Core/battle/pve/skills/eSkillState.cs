namespace Brenk;

public enum eSkillState
{
    /// <summary>Ready, or waiting.</summary>
    SkillEnter = 0,
    SkillCasting = 1,

    /// <summary>Gathers strength.</summary>
    SkillStoring = 2,
}
