namespace Brenk;

/// <summary>What a skill waits for.</summary>
public enum eSkillCastType
{
    SkillCD = 0,

    /// <summary>Its owner passes certain points of the map.</summary>
    SkillPoint = 1,
    Energy = 2,
}
