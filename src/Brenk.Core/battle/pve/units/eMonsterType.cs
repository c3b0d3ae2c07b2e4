namespace Brenk;

public enum eMonsterType
{
    Normal = 1,
    Elite = 2,
    Boss = 3,
    Npc = 4,

    /// <summary>The battle may end without it.</summary>
    UnCalcBattleEnd = 5,
}
