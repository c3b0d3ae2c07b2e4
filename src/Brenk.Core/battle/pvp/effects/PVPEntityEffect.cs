namespace Brenk;

/// <summary>Something that is only seen. There is none while nobody looks.</summary>
public sealed class PVPEntityEffect : PVPEntity
{
    // Values of dirSide in CfgEffect: this one, and above it those of eEffectRotateOption.
    const int BySide = 1;

    EntityRef<PVPEntity> mChaseTarget;

    // Seconds until it begins, and that it lasts.
    float mConfigDelay;
    float mConfigTime;

    public int AttackerId { get; set; }

    /// <summary>Whom it stays with.</summary>
    public PVPEntity? ChaseTarget { get => mChaseTarget.Value; set => mChaseTarget = new(value); }
    public int DelayFrame { get; set; }

    /// <summary>A value of <see cref="eEffectChaseType"/>.</summary>
    public int chaseType { get; set; }
    public int ChaseTargetPoint { get; set; }
    public PVPSkillBase? AttackFxSorceSkill { get; set; }
    public bool IsBuffEffect { get; set; }
    public Vector3 HangingPointOffsetPos { get; set; }

    public void SetData(int id, PVPDatas datas)
    {
        Category = eEntityCategory.Effect;
        ConfigId = id;
        AddComp<PVPComBaseData>();
        AddComp<ComBasicData>().SetData(eAttribute.Scale, 1);
        AddComp<ComTarget>();
        AddComp<PVPComAI>().AI = PVPAIMgr.EffectAI;
    }

    /// <summary>Looks as a row of effects says.</summary>
    public void InitWithConfigId(int configId)
    {
        if (ConfigMgr.GetEffectConfig().GetItem(configId) is not { } row)
            return;

        Init(row.res, row.delayTime, row.type, row.point, row.dirSide == BySide);
        if (row.dirSide > BySide)
            RatateOption = (eEffectRotateOption)row.dirSide;
    }

    /// <summary>Or as a skill wants it.</summary>
    public void InitWithFxConfig(SkillFxConfig fxConfig)
    {
        Init(fxConfig.Res, fxConfig.DelayTime, fxConfig.ChaseType, fxConfig.Point, !fxConfig.DirSide);
        RatateOption = (eEffectRotateOption)fxConfig.RotationType;
    }

    void Init(int res, float delay, int chase, int point, bool isBySide)
    {
        BaseData.Path = UtilBattle.GetEffectPathByResId(res);
        mConfigDelay = delay;
        mConfigTime = UtilBattle.GetEffectTime(res);
        chaseType = chase;
        ChaseTargetPoint = point;
        UseDirectionBySide = isBySide;
    }

    public void SetDelayAndDisappear(float delayTime, float time, int now)
    {
        DelayFrame = UtilBattle.GetFrameByTime(delayTime);
        BaseData.SetDisappear(now + UtilBattle.GetFrameByTime(time) + DelayFrame);
    }

    /// <summary>Its time begins now. It does not follow the speed of its owner.</summary>
    public override void SetSpeedFactor(float speedFactor, int now) => SetDelayAndDisappear(mConfigDelay, mConfigTime, now);

    public override void OnGotDelete() { }

    protected override void OnDispose()
    {
        base.OnDispose();
        AttackerId = DelayFrame = chaseType = ChaseTargetPoint = 0;
        mConfigDelay = mConfigTime = 0;
        ChaseTarget = null;
        AttackFxSorceSkill = null;
        IsBuffEffect = false;
        HangingPointOffsetPos = default;
    }
}
