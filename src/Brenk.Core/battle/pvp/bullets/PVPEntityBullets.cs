/*
 * Kinds of bullet that differ from the plain one in the list of behaviour they run, and some in
 * category, starting point or aim. SetData of the base reads Kind and AI while it puts the bullet
 * together, so an override of either takes effect with no further code. A kind with state of its
 * own puts it back in OnDispose, after the base has cleared what all bullets share.
 */
namespace Brenk;

/// <summary>Jumps on to others.</summary>
public sealed class PVPEntityBulletBounce : PVPEntityBullet
{
    public override eAutoIdKey IdKind => eAutoIdKey.Effect;
    protected override PVPAI AI => PVPAIMgr.BulletBounceAI;

    public int BounceCount { get; set; }
    public bool BounceEnd { get; set; }

    protected override void OnDispose()
    {
        base.OnDispose();
        BounceCount = 0;
        BounceEnd = false;
    }
}

public sealed class PVPEntityBulletHeal : PVPEntityBullet
{
    public override eAutoIdKey IdKind => eAutoIdKey.Effect;
    protected override PVPAI AI => PVPAIMgr.BulletHealAI;
}

/// <summary>Flies on through everybody.</summary>
public sealed class PVPEntityBulletThrough : PVPEntityBullet
{
    protected override PVPAI AI => PVPAIMgr.BulletThroughAI;
}

/// <summary>Comes from above.</summary>
public sealed class PVPEntityMissileBullet : PVPEntityBullet
{
    const float BackByHeight = 0.75f;

    public override eAutoIdKey IdKind => eAutoIdKey.Effect;
    protected override eEntityCategory Kind => eEntityCategory.BulletUseRenderBase;
    protected override PVPAI AI => PVPAIMgr.BulletChaseTargetAI;

    public bool IsSpecialLookAt { get; set; } = true;
    public Vector3 InitDir { get; set; }

    /// <summary>Above its target, and towards the side that sends it.</summary>
    public override void SetUpInitPosition(PVPEntity attack, PVPEntity? defense, ConfigItemCfgBullet config, PVPDatas datas)
    {
        // Without a target it starts from the origin, and only the shift along X below still
        // applies.
        var place = defense == null ? default : defense.BaseData.Position + Vector3.UnitY * config.yOffSet;
        // With a yOffSet of 8 it starts 8 above the target and 6 to the side: towards -X for an
        // attacker, towards +X for a defender.
        place.X -= BackByHeight * config.yOffSet * (attack.Side == eBattleSide.Defense ? -1 : 1);
        InitPos(place);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        // Back to true, the value a new one starts with, not to the default of a bool.
        IsSpecialLookAt = true;
        InitDir = default;
    }
}

/// <summary>Sweeps out and back.</summary>
public sealed class PVPEntityScrapeBullet : PVPEntityBullet
{
    protected override eEntityCategory Kind => eEntityCategory.BulletUseRenderBase;
    protected override PVPAI AI => PVPAIMgr.BulletScrapeAI;

    public override void SetData(PVPEntity owner, int hangingPoint)
    {
        base.SetData(owner, hangingPoint);
        // Aim and PVPActionScrape.Run take this component for granted, so it has to be there
        // before either runs.
        AddComp<PVPComScrape>();
    }

    /// <summary>Out to its target; without one, as far behind its owner as the skill reaches.</summary>
    public override void Aim(PVPEntity attack, PVPEntity? target, PVPSkillBase skill)
    {
        // The base does nothing without a target, but the sweep below is set up in both cases.
        base.Aim(attack, target, skill);
        var (from, to) = (attack.BaseData.Position, target?.BaseData.Position);
        var sweep = GetComp<PVPComScrape>()!;
        sweep.InitMoveCurve(GetTotalFrame(to is { } end ? Vec.FlatDistance(from, end) : skill.AttackRange, MoveSpeed), MoveSpeed);
        sweep.MoveDir = to is { } place ? Vec.Normalize(place - from) : Side == eBattleSide.Defense ? Vector3.UnitX : -Vector3.UnitX;
    }
}
