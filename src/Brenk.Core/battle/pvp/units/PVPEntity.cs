namespace Brenk;

/// <summary>
/// Somebody or something in the contest. It has a clock of its own, which stands still while another one's active
/// skill is played, and moves for all others at once at the end of the frame.
/// </summary>
public abstract partial class PVPEntity : PVPBase, ISelfUpdateTimer, IUnitWithSide
{
    PVPComBaseData? mPVPComBaseData;
    ComPVPSkills? mSkillData;
    ComTarget? mTargetData;

    /// <summary>From which row of numbers its id comes.</summary>
    public virtual eAutoIdKey IdKind => eAutoIdKey.Effect;

    public eEntityCategory Category { get; set; }
    public int ConfigId { get; set; }

    /// <summary>Its place in the line-up, from 1.</summary>
    public int PosIndex { get; set; }

    /// <summary>For whom it acts; a general for himself. His pause is its own.</summary>
    public PVPEntity? Source { get; set; }

    // Its clock.
    public bool IsRun { get; set; } = true;
    public int Now { get; set; }
    public int GetNow() => Now;
    public override int GetMyTimeNow() => Now;

    /// <summary>The clock has moved in this frame. Components have their turn even when it has not.</summary>
    public bool IsNowChanged { get; private set; }
    public int InitFrame { get; set; }
    public int EntranceNow { get; set; }
    public bool IsCanDisplayBuffIcon => Now >= UtilBattle.GetFrameByTime(ConfigMgr.GetConfig<ConfigOther>().GetFloat("BuffIconDelay"));
    public bool IsEntrancing => EntranceNow < PVPController.EntranceFrame;

    // Its parts.
    public PVPComBaseData BaseData => mPVPComBaseData ??= GetComp<PVPComBaseData>()!;
    public ComPVPSkills? SkillData => mSkillData ??= GetComp<ComPVPSkills>();
    public ComTarget? TargetData => mTargetData ??= GetComp<ComTarget>();
    public PVPComBullet? BulletData => GetComp<PVPComBullet>();
    public PVPComMove? MoveData => GetComp<PVPComMove>();
    public PVPComFear? FearData => GetComp<PVPComFear>();
    public PVPComSheep? SheepData => GetComp<PVPComSheep>();
    public override SkillBase? CurrentSkill => SkillData?.SkillCurrent;
    public override ILastHit? LastHit => GetComp<PVPComAttack>();

    public eBattleSide Side => BaseData.Side;
    public eBattleSide GetSide() => Side;
    public override bool IsFriend(AttributeBase other) => other is PVPEntity entity && entity.Side == Side;

    public override void Init()
    {
        AddComp<CompTrigger>();
        AddComp<PVPComKnock>();
        AddComp<PVPComAttack>();
        AddComp<ComRenderEvent>();
    }

    public override void UpdateLogic(IBattleData datas)
    {
        if (IsRun)
            RealLogicUpdate((PVPDatas)datas);
    }

    protected virtual void RealLogicUpdate(PVPDatas datas)
    {
        IsNowChanged = !PVPHalfPauseMgr.IsAnyHalfPausingNow() || PVPHalfPauseMgr.IsEntityHalfPausing(Source);
        if (IsNowChanged)
            Now++;
        CutHp();
        NotifyUpdate(this, Now, datas);
    }

    // What happens to it.
    public virtual bool IsCanReborn => true;
    public virtual bool IsShouldAddHalfPause => false;
    public virtual void OnEntityCreate(PVPDatas datas) { }
    public abstract void OnGotDelete();

    public virtual void OnGotBulletHit(PVPEntity attacker, int addHp, ISkillAdpator? sourceSkill)
    {
        SendTrigger<TriggerGotHit>();
        UtilBattle.Debug($"[DoDamage] OnGotBulletHit");
        PVPDamageUtil.Instance.Note(attacker, this, addHp, sourceSkill, false);
    }

    /// <summary>One of its hits has landed.</summary>
    public void CheckHitTargetLogic(PVPEntity defense, PVPSkillBase? pvpSkill)
    {
        SkillData?.LastHitEntity = defense;
        SkillData?.LastHitTargetSkill = pvpSkill;
        SendTrigger<PassiveHitTargetTrigger>();
    }

    public void OnIgniteMark(PVPSkillBase? sourceSkill) => PVPController.Instance.CreateEffectOnEntityById(this, 999997, sourceSkill);

    public override void SetReBornWithHp(int hp, ISkillAdpator? sourceSkill)
    {
        base.SetReBornWithHp(hp, sourceSkill);
        BaseData.SetAsNotDisapear();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        mPVPComBaseData = null;
        mSkillData = null;
        mTargetData = null;
        Category = eEntityCategory.None;
        ConfigId = 0;
        PosIndex = 0;
        Source = null;
        IsRun = true;
        Now = 0;
        InitFrame = 0;
        EntranceNow = 0;
        ClearFight();
        ClearPlace();
    }
}
