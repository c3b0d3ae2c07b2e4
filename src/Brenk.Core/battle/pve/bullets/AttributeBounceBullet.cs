/*
 * Holds what a bullet needs to go on from one target to the next. GetNextTarget looks for
 * somebody, turns the attack and the flight towards him and lowers DamageFactor;
 * CalculateTargetDamage works out a hit from that factor and notes whether it kills.
 * AttackedEntities is only read and cleared here, so whoever deals the hits has to add the ids, or
 * the limit on bounces is never reached.
 */
namespace Brenk;

/// <summary>A bullet that jumps from one to the next.</summary>
public sealed class AttributeBounceBullet : AttributeBullet
{
    /// <summary>Whom it has hit. By their ids, because some are gone by now.</summary>
    public List<int> AttackedEntities { get; } = [];
    public int MaxBounceCount { get; set; } = 5;
    public bool KillLastTarget { get; set; }

    // Every hit does less.
    public float DamageFactor { get; set; }
    public float DamageDecreaseRate { get; set; }
    public float deadHurFactor { get; set; }

    public int lastDamageFrame { get; set; }
    public int bounceFrameGap { get; set; }

    // Where it looks for the next one.
    public int targetId { get; set; }
    public bool UseBounceTargetId { get; set; }
    public bool LinkBounceTarget { get; set; }
    public eRangeType RangeType { get; set; } = eRangeType.Circle;
    public float RangeWidth { get; set; }
    public float RangeHeight { get; set; }

    /// <summary>It does not leave those who stood around the first one.</summary>
    public bool UseFirstExplodeTargetList { get; set; }
    public List<int> FirstExplodeTargetList { get; } = [];
    public Vector3 firstExplodePos { get; set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        Category = eEntityCategory.BulletBounce;
    }

    protected override void LoadConfig(ConfigItemCfgBullet row)
    {
        MaxBounceCount = row.ejectionTarget;
        DamageFactor = row.firstHurtRate;
        DamageDecreaseRate = row.hurtDeclineCoefficient;
        deadHurFactor = row.deadHurt;
        bounceFrameGap = UtilBattle.GetFrameByTime(row.ejectionTime);
        RangeType = (eRangeType)row.aoeRangeType;
        RangeWidth = row.aoeRangeWidth;
        RangeHeight = row.aoeRangeHeight;
        LinkBounceTarget = row.linkBounce != 0;
        UseFirstExplodeTargetList = row.bounceTargetSrc != 0;
        UseBounceTargetId = row.bounceTaget != 0;
        // A bounceTaget of 0 means that the row has none, and the search uses explodeTarget
        // instead.
        targetId = UseBounceTargetId ? row.bounceTaget : row.explodeTarget;
    }

    /// <summary>Aims at the next one, or gives none.</summary>
    public AttributeEntity? GetNextTarget(BattleDatas datas)
    {
        // The first hit counts too: with a limit of 3, no next one is sought once three ids are
        // listed.
        if (AttackedEntities.Count >= MaxBounceCount)
            return null;

        var found = NewTargetMgr.Instance.GetTargets(this, datas, targetId, -1, RangeWidth, RangeHeight, RangeType, PosCurrent, false);
        if (found.Count == 0)
            return null;

        var target = found[0];
        ChaseTarget = target;
        var attack = GetComp<ComAttack>()!;
        attack.SelectDefense = target;
        attack.SetMultipleAttackFactor(1);
        // The order matters. StartFlight reads the goal set here, and it rescales the curve in
        // place, so InitMoveWay has to provide the curve anew before each flight.
        SetPosDst(target.PosCurrent);
        InitMoveWay();
        StartFlight(datas);
        // Lowered only after a target is found, so the first hit has the full factor: 1 with a
        // rate of 0.4 goes 1, 0.6, 0.2 and then 0.
        DamageFactor = MathF.Max(0, DamageFactor - DamageDecreaseRate);
        return target;
    }

    /// <summary>After a kill, the next one is hit by another measure.</summary>
    public override int CalculateTargetDamage(int curDamage, AttributeEntity def)
    {
        // Takes the place of the base rule, so DamageRatio has no part in it. With 200, a factor
        // of 0.75 and a deadHurFactor of 0.5, a hit does 150, or 75 after a kill.
        var damage = (int)(DamageFactor * curDamage);
        if (KillLastTarget)
            damage = (int)(deadHurFactor * damage);
        // Set only after the old value was used above, and judged by the health before this hit.
        // Call it once for each hit, or the flag speaks of the wrong one.
        KillLastTarget = damage >= def.Hp;
        return damage;
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        AttackedEntities.Clear();
        MaxBounceCount = 5;
        KillLastTarget = false;
        DamageFactor = 0;
        DamageDecreaseRate = 0;
        deadHurFactor = 0;
        lastDamageFrame = 0;
        bounceFrameGap = 0;
        targetId = 0;
        UseBounceTargetId = false;
        LinkBounceTarget = false;
        RangeType = eRangeType.Circle;
        RangeWidth = 0;
        RangeHeight = 0;
        UseFirstExplodeTargetList = false;
        FirstExplodeTargetList.Clear();
        firstExplodePos = default;
    }
}
