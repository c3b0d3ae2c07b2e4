namespace Brenk;

/// <summary>What the program is started for; the scripts are told.</summary>
public enum eStarterTag
{
    Normal = 0,
    PVPBattleEditor = 3,
    PVEHeroEditor = 4,
}
