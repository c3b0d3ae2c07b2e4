namespace Brenk;

/// <summary>How it went for the attack side, which is the player's.</summary>
public enum eBattleResult
{
    Null = 0,
    Win = 1,
    Fail = 2,
    Equal = 3,
}
