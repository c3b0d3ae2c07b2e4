namespace Brenk;

/// <summary>Carries one hit of a skill to somebody, or to a place.</summary>
[Lua]
public partial class AttributeBullet : AttributeEntity
{
    /// <summary>The skill that fired it. The skill keeps the bullet in its list until it has done its work.</summary>
    public PVESkill? SourceSkill { get; set; }

    /// <summary>Which of the skill's attacks it is.</summary>
    public int SkillAttackCount { get; set; }
    public int SameTargetHitCount { get; set; }

    /// <summary>Every damage that it does is multiplied by this.</summary>
    public float DamageRatio { get; set; } = 1;

    // Its flight.
    public eBulletMoveWay moveWay { get; private set; } = eBulletMoveWay.Curve;
    public void SetMoveWay(eBulletMoveWay way) => moveWay = way;

    /// <summary>Where it will be next, for the view to point it there.</summary>
    public Vector3 PosNext { get; set; }

    /// <summary>The point of its owner that it starts from.</summary>
    public eHangingPoint HangPoint { get; set; }

    /// <summary>Does not even start when its target is dead by then.</summary>
    public void SetAsCheckTargetDead() => mIsCheckTargetDeadWhenAdd = true;
    bool mIsCheckTargetDeadWhenAdd;

    public override bool IsValid(BattleDatas datas) =>
        !mIsCheckTargetDeadWhenAdd || SourceSkill is not { IsTowerNormalSkill: true } ||
        datas.GetChaseTarget(this) is not { } target || !target.IsDead && !target.IsDelete;

    // Its end.
    public bool IsExploded { get; set; }

    /// <summary>It has stopped: its view no longer follows it softly.</summary>
    public bool IsLanded { get; set; }
    public bool IsSplitBullectWithFirstHit { get; set; }
    public int ExplodeAudioId { get; set; }

    /// <summary>What it looks like then; none: as its row says.</summary>
    public List<SkillFxConfig>? ExplodeFxList { get; set; }
    public eBulletDisappearWay DisappearWay { get; set; } = eBulletDisappearWay.Reflect;

    /// <summary>Frames that it stays when there was nobody to hit.</summary>
    public int ShotPlaneDisappearFC { get; set; }

    // The jump that it may make after it: how high, how far up it ends, and the seconds it stays there.
    public float ReflectFactor { get; set; } = 1;
    public float ReflectY { get; set; }
    public float ReflectDelay { get; set; }

    /// <summary>How it shakes the camera, if it does.</summary>
    public ConfigItemCfgCameraShake? CamShake { get; set; }

    public override void InitAttri(int configId)
    {
        AddComp<ComTarget>();
        base.InitAttri(configId);
        Category = eEntityCategory.Bullet;
        AddComp<ComAttack>();
    }

    /// <summary>Sets what it does at its end, and with that all that it can be about.</summary>
    public virtual void InitAI(eEntityState explodeWay) => SetAI(AIKinds.Bullet(moveWay, explodeWay));

    /// <summary>Its skill may say how it looks and flies, instead of its row.</summary>
    public void InitByRenderConfig(BulletRenderConfig renderConfig) => throw new NotImplementedException();

    /// <summary>Gives it the curve of its flight.</summary>
    public virtual void InitMoveWay() => throw new NotImplementedException();

    /// <summary>What a hit does after its own rules.</summary>
    public virtual int CalculateTargetDamage(int curDamage, AttributeEntity def) => (int)(DamageRatio * curDamage);

    protected override void OnDispose()
    {
        base.OnDispose();
        SourceSkill = null;
        SkillAttackCount = 0;
        SameTargetHitCount = 0;
        DamageRatio = 1;
        moveWay = eBulletMoveWay.Curve;
        PosNext = default;
        HangPoint = eHangingPoint.Null;
        mIsCheckTargetDeadWhenAdd = false;
        IsExploded = false;
        IsLanded = false;
        IsSplitBullectWithFirstHit = false;
        ExplodeAudioId = 0;
        ExplodeFxList = null;
        DisappearWay = eBulletDisappearWay.Reflect;
        ShotPlaneDisappearFC = 0;
        ReflectFactor = 1;
        ReflectY = 0;
        ReflectDelay = 0;
        CamShake = null;
    }
}
