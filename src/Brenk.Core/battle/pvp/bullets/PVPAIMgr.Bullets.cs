namespace Brenk;

public static partial class PVPAIMgr
{
    public static PVPAI BulletAI { get; } = new();
    public static PVPAI BulletHealAI { get; } = new();
    public static PVPAI BulletChaseTargetAI { get; } = new();
    public static PVPAI BulletScrapeAI { get; } = new();
    public static PVPAI BulletHitBombAI { get; } = new();
    public static PVPAI BulletStickyAI { get; } = new();
    public static PVPAI BulletThroughAI { get; } = new();
    public static PVPAI BulletBounceAI { get; } = new();
    public static PVPAI EffectAI { get; } = new();
}
