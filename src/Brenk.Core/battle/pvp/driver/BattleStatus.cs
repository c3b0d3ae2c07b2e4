namespace Brenk;

public enum BattleStatus
{
    None = 0,
    BattleRunning = 1,

    /// <summary>It is decided, and goes on for a moment.</summary>
    BattleEnd = 2,
    BattleShowResult = 3,
}
