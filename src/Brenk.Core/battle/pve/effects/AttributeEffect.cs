namespace Brenk;

/// <summary>Something to look at, for a while. It does nothing.</summary>
public class AttributeEffect : AttributeEntity
{
    EntityRef<AttributeEntity> mActionObject;
    EntityRef<AttributeEntity> mFaceTarget;
    bool mBelongs;

    /// <summary>Whom it belongs to; without him it does not even begin.</summary>
    public AttributeEntity? ActionObject
    {
        get => mActionObject.Value;
        set
        {
            mActionObject = new(value);
            mBelongs = value != null;
        }
    }

    /// <summary>Whom it turns to.</summary>
    public AttributeEntity? FaceTarget { get => mFaceTarget.Value; set => mFaceTarget = new(value); }
    public override AttributeEntity? GetFaceTarget() => FaceTarget;

    public int AttackerId { get; set; }
    public float AttackerRenderFactor { get; set; } = 1;
    public bool IsUpdateSpeed { get; set; }

    /// <summary>The id of the skill that brought it.</summary>
    public int SourceSkill { get; set; } = -1;

    // Seconds until it begins, and that it lasts.
    public float configDelay { get; set; }
    public float configTime { get; set; }

    public eEffectChaseType chaseType { get; set; }

    /// <summary>The point that it keeps to of whom it stays with.</summary>
    public eHangingPoint ChaseTargetPoint { get; set; }

    public override void InitAttri(int configId)
    {
        base.InitAttri(configId);
        SetMoveSpeed(0);
        Category = eEntityCategory.Effect;
        SetupAI();
    }

    protected virtual void SetupAI() => SetAI(AIKinds.Effect);

    /// <summary>Looks and follows as a row of effects says.</summary>
    public void InitWithConfigId(int id)
    {
        if (ConfigMgr.GetEffectConfig().GetItem(id) is { } row)
            Init(row.res, row.topClass == 1, row.delayTime, row.dirSide != 0, row.type, row.point);
    }

    /// <summary>Or as a skill wants it.</summary>
    public void InitWithFxData(SkillFxConfig fxConfig) =>
        Init(fxConfig.Res, fxConfig.TopClass, fxConfig.DelayTime, !fxConfig.DirSide, fxConfig.ChaseType, fxConfig.Point);

    void Init(int res, bool isOnTop, float delay, bool noRotation, int chase, int point)
    {
        ViewAssetPath = UtilBattle.GetEffectPathByResId(res);
        NeedSetViewAsFxLayer = isOnTop;
        configDelay = delay;
        configTime = UtilBattle.GetEffectTime(res);
        NoRotation = noRotation;
        chaseType = (eEffectChaseType)chase;
        ChaseTargetPoint = (eHangingPoint)point;
    }

    /// <summary>Begins later and lasts longer by this factor.</summary>
    public override void SetSpeedFactor(float speedFactor, int now) => SetDelayAndDisappear(configDelay * speedFactor, configTime * speedFactor);

    public void SetDelayAndDisappear(float delayTime, float time)
    {
        DelayFrame = UtilBattle.GetFrameByTime(delayTime);
        SetDisappearTime(BattleModel.Instance.Now, UtilBattle.GetFrameByTime(time) + DelayFrame);
    }

    public override bool IsValid(BattleDatas datas) => !mBelongs || ActionObject is { IsDelete: false, IsDead: false };

    protected override void OnDispose()
    {
        base.OnDispose();
        ActionObject = null;
        mFaceTarget = default;
        AttackerId = 0;
        AttackerRenderFactor = 1;
        IsUpdateSpeed = false;
        SourceSkill = -1;
        configDelay = 0;
        configTime = 0;
        chaseType = eEffectChaseType.Null;
        ChaseTargetPoint = eHangingPoint.Null;
    }
}
