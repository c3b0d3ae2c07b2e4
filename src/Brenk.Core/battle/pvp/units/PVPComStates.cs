namespace Brenk;

/// <summary>Somebody is thrown back.</summary>
public sealed class PVPComKnock : ICom
{
    public Curve? KnockCurve { get; set; }

    /// <summary>How much of it is left.</summary>
    public int KnockFrames { get; set; }
    public int KnockTotalFrames { get; set; }
    public Vector3 KnockStartPos { get; set; }
    public Vector3 KnockEndPos { get; set; }

    public void SetKnockCfgID(int id, PVPEntity atk, PVPEntity target) { }

    protected override void OnDispose()
    {
        KnockCurve = null;
        KnockFrames = KnockTotalFrames = 0;
        KnockStartPos = KnockEndPos = default;
    }
}

/// <summary>Somebody runs about in fear.</summary>
public sealed class PVPComFear : ICom
{
    public Vector3 FearCenter { get; set; }
    public Vector3 FearTargetPos { get; set; }

    public void InitFearCenter(PVPEntity entity) => FearCenter = entity.BaseData.Position;

    /// <summary>Takes two draws.</summary>
    public void RandomTargetPos(float radius) { }

    protected override void OnDispose() => FearCenter = FearTargetPos = default;
}

/// <summary>Somebody is a sheep for a while.</summary>
public sealed class PVPComSheep : ICom
{
    public int StateEndFrame { get; set; }
    public int ModelId { get; set; }
    public int TurnSheepFx { get; set; }
    public int TurnBackFx { get; set; }
    public int SheepScale { get; set; }
    public PVPSkillBase? SourceSkill { get; set; }

    public void InitSheepData(int resId, int duration, int turnSheepFx, int turnBackFx, int scale, PVPEntity entity)
    {
        ModelId = resId;
        StateEndFrame = entity.Now + UtilBattle.GetFrameByTime(duration);
        TurnSheepFx = turnSheepFx;
        TurnBackFx = turnBackFx;
        SheepScale = scale;
    }

    public void TurnSheep(PVPEntity attr)
    {
        attr.SendTrigger<TriggerChangeShape>();
        attr.SheepStateCount++;
        Show(TurnSheepFx, attr);
    }

    public void RestoreShape(PVPEntity attr)
    {
        attr.SendTrigger<TriggerShapeChangeBack>();
        attr.SheepStateCount--;
        Show(TurnBackFx, attr);
    }

    void Show(int effect, PVPEntity attr)
    {
        if (effect != 0)
            PVPController.Instance.CreateFxAtPosById(attr, attr.BaseData.Position, effect, SourceSkill);
    }

    protected override void OnDispose()
    {
        StateEndFrame = ModelId = TurnSheepFx = TurnBackFx = SheepScale = 0;
        SourceSkill = null;
    }
}

/// <summary>Somebody appears beside his target.</summary>
public sealed class PVPComFlashToTarget : ICom
{
    public int StartTime { get; set; }
    public int EndTime { get; set; }
    public int TargetId { get; set; }
    public bool IsNeedCheck { get; set; }
    public Vector3 LookPos { get; set; }
    public Vector3 FlashTargetPos { get; set; }

    public void InitData(PVPEntity atk, float startTime, float duration, List<int> targetList) { }
    public Vector3 GetFlashTargetPointAndInitLookPoint(PVPEntity entity, PVPDatas datas) => entity.BaseData.GetRenderPos();

    protected override void OnDispose()
    {
        StartTime = EndTime = TargetId = 0;
        IsNeedCheck = false;
        LookPos = FlashTargetPos = default;
    }
}

/// <summary>On a clone, whose it is; on a general, which clones he has.</summary>
public sealed class PVPComClone : ICom
{
    public PVPEntity? CloneParent { get; set; }
    public int CloneLifeTime { get; set; }
    public int DeleteFx { get; set; }
    public List<PVPEntity> cloneList { get; } = [];
    public int LifeStartFrame { get; set; }

    protected override void OnDispose()
    {
        CloneParent = null;
        CloneLifeTime = DeleteFx = LifeStartFrame = 0;
        cloneList.Clear();
    }
}

/// <summary>Somebody may live on when he dies, once.</summary>
public sealed class PVPComDeadRevive : ICom
{
    /// <summary>In a hundred.</summary>
    public int ReviveProbablity { get; set; }
    public float ReviveHpRatio { get; set; }
    public int DeadSkillEndFrame { get; set; }
    public PVPSkillBase? SourceSkill { get; set; }

    protected override void OnDispose()
    {
        ReviveProbablity = DeadSkillEndFrame = 0;
        ReviveHpRatio = 0;
        SourceSkill = null;
    }
}
