namespace Brenk;

public enum PVEBattleType
{
    Normal = 1,

    /// <summary>Guests who have passed the end begin anew.</summary>
    Loop = 2,
}
