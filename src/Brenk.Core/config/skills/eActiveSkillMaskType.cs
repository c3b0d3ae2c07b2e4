namespace Brenk;

/// <summary>Whom the backdrop of a trick covers.</summary>
public enum eActiveSkillMaskType
{
    Normal,
    SameSide,
    OtherSide,
}
