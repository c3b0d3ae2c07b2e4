using static Brenk.PVPActions;
using static Brenk.PVPCond;
using static Brenk.PVPConditions;

namespace Brenk;

// What bullets, bombs and effects can do. Who is done leaves in the next frame.
public static partial class PVPAIMgr
{
    static readonly PVPAINode Leave = new(eConstAI.BulletDisappear, And(IsDelete, IsDeleteing), Delete);

    /// <summary>Flies for so many frames, and strikes.</summary>
    public static PVPAI BulletAI { get; } = new(Leave,
        new(eConstAI.BulletExplose, And(Not(IsExplose), IsArriveByFrame), Explode, SelectTarget, PVPActionDamage.Run, Disappear));

    public static PVPAI BulletHealAI { get; } = new(Leave,
        new(eConstAI.BulletExplose, And(Not(IsExplose), IsArriveByFrame), SelectTarget, PVPActionHeal.Run, Disappear));

    /// <summary>Goes after its target. In the frame in which it is there, it strikes.</summary>
    public static PVPAI BulletChaseTargetAI { get; } = new(Leave,
        new(eConstAI.BulletWait, IsInWaitTime, UpdateDefenseTargetPos, Wait),
        new(eConstAI.BulletMoveEnd, And(IsArrivePos, IsMoving), MoveEnd),
        new(eConstAI.BulletMove, And(Not(IsArrivePos), IsMoving, IsNowChanged), UpdateDefenseTargetPos, Move),
        new(eConstAI.BulletExplose, Not(IsExplose), Explode, SelectTarget, PVPActionDamage.Run, Disappear));

    /// <summary>Strikes again each time it runs: in a half pause it has to stand still.</summary>
    public static PVPAI BulletScrapeAI { get; } = new(Leave,
        new(eConstAI.ActionScrapeForward, And(IsNowChanged, IsScrapingForward), PVPActionScrape.Run),
        new(eConstAI.ActionScrapeBackward, And(IsNowChanged, IsScrapingBackward), PVPActionScrape.Run));

    public static PVPAI BulletHitBombAI { get; } = new(Leave,
        new(eConstAI.BulletExplose, And(Not(IsExplose), IsHitBombShouldExplode), SelectTarget, PVPActionDamage.Run, Disappear, HitBombExplode));

    public static PVPAI BulletStickyAI { get; } = new(Leave,
        new(eConstAI.StickyBulletExplose, And(Not(IsExplose), IsForceBulletExplode), SelectTarget, PVPActionDamage.Run, Disappear, SingleBulletExplode));

    /// <summary>Strikes everybody on its way.</summary>
    public static PVPAI BulletThroughAI { get; } = new(Leave,
        new(eConstAI.BulletMoveEnd, And(IsArrivePos, IsMoving), MoveEnd, Disappear, SelectTargetByThrough, Explode, PVPActionDamage.Run),
        new(eConstAI.BulletMove, And(Not(IsArrivePos), IsMoving, IsNowChanged), Move, SelectTargetByThrough, Explode, PVPActionDamage.Run));

    /// <summary>Strikes, and its hit sends it on. If not, it is over.</summary>
    public static PVPAI BulletBounceAI { get; } = new(Leave,
        new(eConstAI.BulletBounce, IsBounceEnd, Disappear),
        new(eConstAI.BulletExplose, And(Not(IsExplose), IsArriveByFrame), Explode, SelectTarget, PVPActionDamage.Run, DisappearUnlessSentOn));

    public static PVPAI EffectAI { get; } = new(Leave);

    static bool DisappearUnlessSentOn(PVPEntity entity, PVPDatas datas) => !IsExplose(entity, datas) || Disappear(entity, datas);
}
