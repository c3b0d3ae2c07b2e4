namespace Brenk;

/// <summary>The one door from the contest to whoever shows it.</summary>
public static class PVPRenderCtrl
{
    /// <summary>The game puts its own here; a test or a server leaves this one.</summary>
    public static IPVPRenderBridging Instance { get; set; } = new PVPNoBridging();
}
