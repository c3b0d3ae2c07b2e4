namespace Brenk;

/// <summary>What each kind of entity can do. Those of bullets and effects stand beside them.</summary>
public static partial class PVPAIMgr
{
    public static PVPAI RoleAI { get; } = new();
}
