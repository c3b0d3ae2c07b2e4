namespace Brenk;

public enum eBattleSide
{
    /// <summary>Guests, and whoever comes with them.</summary>
    Attack = 0,

    /// <summary>The player's towers and their helpers.</summary>
    Defense = 1,
}
