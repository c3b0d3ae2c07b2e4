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

    /// <summary>Hits that are still on their way after it has landed.</summary>
    internal int HitsToCome { get; set; }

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

    /// <summary>Without one it never starts.</summary>
    public ConfigItemCfgBullet? Row => ConfigMgr.GetBulletConfig().GetItemNoCheck(ConfigId);
    float mConfigSpeed;

    public override void InitAttri(int configId)
    {
        AddComp<ComTarget>();
        base.InitAttri(configId);
        Category = eEntityCategory.Bullet;
        AddComp<ComAttack>();
    }

    /// <summary>Sets what it does at its end, and with that all that it can be about.</summary>
    public virtual void InitAI(eEntityState explodeWay) => SetAI(AIKinds.Bullet(moveWay, explodeWay));

    public sealed override void LoadConfig()
    {
        if (Row is not { } row)
            return;

        DamageRatio = row.firstHurtRate;
        ExplodeAudioId = row.explode;
        Look(row.res, row.point, row.delayTime, row.moveSpeed);
        LoadConfig(row);
    }

    /// <summary>What its kind reads besides.</summary>
    protected virtual void LoadConfig(ConfigItemCfgBullet row) { }

    /// <summary>Its skill may say how it looks and flies, instead of its row.</summary>
    public void InitByRenderConfig(BulletRenderConfig renderConfig)
    {
        ExplodeFxList = renderConfig.ExplodeFxList;
        Look(renderConfig.Res, renderConfig.Point, renderConfig.DelayTime, renderConfig.MoveSpeed);
    }

    void Look(int res, int point, float delay, float speed)
    {
        ViewAssetPath = UtilBattle.GetBulletPathByResId(res);
        HangPoint = (eHangingPoint)point;
        DelayFrame = UtilBattle.GetFrameByTime(delay);
        mConfigSpeed = speed;
        SetMoveSpeed(speed);
    }

    public override void SetSpeedFactor(float speedFactor, int now) => SetMoveSpeed(mConfigSpeed * speedFactor);

    /// <summary>A row may give it no speed, or no way to end. Then it goes after a minute.</summary>
    internal const float LongestFlight = 60;

    /// <summary>It starts now.</summary>
    public override void Init(BattleDatas data)
    {
        SetDisappearTime(data.FrameCount, UtilBattle.GetFrameByTime(LongestFlight));
        ResetPosAtAttackerPos();
        StartFlight(data);
    }

    /// <summary>Puts it where it leaves its owner, wherever he is by now.</summary>
    public virtual void ResetPosAtAttackerPos() => PosCurrent = Creator?.GetPoint(HangPoint) ?? default;

    /// <summary>Gives it the curve of its flight.</summary>
    public void InitMoveWay()
    {
        if (moveWay == eBulletMoveWay.Curve)
            CheckAndAddComp<ComCurve>().Curve = MakeCurve();
    }

    Curve MakeCurve() => SourceSkill?.GetRenderConfig() is { } look
        ? UtilBattle.CreateCurveFromRenderConfig(ConfigSkillBulletCurve.Config?.GetItem(look.Id))
        : UtilBattle.CreateCurveFromConfig(Row?.motionCurve);

    /// <summary>Fits its curve to the way from here to its goal: the farther, the flatter.</summary>
    protected void StartFlight(BattleDatas data)
    {
        if (moveWay != eBulletMoveWay.Curve || GetComp<ComCurve>() is not { } flight)
            return;

        flight.StartPos = PosCurrent;
        flight.EndPos = PosDst;
        if (flight.Distance > NoWay)
            Flatten(flight.Curve, FullHeightAt / flight.Distance);
        flight.CalcTotalTime(flight.Distance, MoveSpeed);
        flight.TotalFrame = Math.Max(1, flight.TotalFrame);
        flight.StartFrame = data.FrameCount;
    }

    const float NoWay = 0.001f;

    /// <summary>At this distance curves are as high as they were drawn.</summary>
    const float FullHeightAt = 5;

    static void Flatten(Curve curve, float factor)
    {
        for (var i = 1; i < curve.Count - 1; i++)
        {
            var key = curve[i];
            curve[i] = key with { Value = key.Value * factor, In = MathF.Max(1, key.In * factor), Out = key.Out * factor };
        }
    }

    /// <summary>What a hit does after its own rules.</summary>
    public virtual int CalculateTargetDamage(int curDamage, AttributeEntity def) => (int)(DamageRatio * curDamage);

    protected override void OnDispose()
    {
        base.OnDispose();
        SourceSkill?.RemoveBullect(this);
        SourceSkill = null;
        mConfigSpeed = 0;
        SkillAttackCount = 0;
        SameTargetHitCount = 0;
        DamageRatio = 1;
        moveWay = eBulletMoveWay.Curve;
        PosNext = default;
        HangPoint = eHangingPoint.Null;
        mIsCheckTargetDeadWhenAdd = false;
        HitsToCome = 0;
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
