namespace Brenk;

/// <summary>Which health bar a unit has.</summary>
public enum eHpType
{
    StayNomal = 0,
    Normal = 1,
    Elite = 2,
    Boss = 3,
    Custom = 4,
    PVP = 5,
    NPC = 6,
    Special = 7,
    Hide = 8,
}
