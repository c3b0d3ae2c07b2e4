namespace Brenk;

public enum eBattleSide
{
    /// <summary>On the night watch the guests, and whoever comes with them; in the contest the player's tray.</summary>
    Attack = 0,

    /// <summary>On the night watch the player's towers and their helpers; in the contest the rival's tray.</summary>
    Defense = 1,
}
