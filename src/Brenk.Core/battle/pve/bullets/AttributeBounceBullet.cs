namespace Brenk;

/// <summary>A bullet that jumps from one to the next.</summary>
public sealed class AttributeBounceBullet : AttributeBullet
{
    public ConfigItemCfgBullet? BullectCfg { get; set; }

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

    /// <summary>Aims at the next one, or gives none.</summary>
    public AttributeEntity? GetNextTarget() => throw new NotImplementedException();

    protected override void OnDispose()
    {
        base.OnDispose();
        BullectCfg = null;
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
