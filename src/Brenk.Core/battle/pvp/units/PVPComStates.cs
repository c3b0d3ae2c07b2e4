/*
 * Holds what a passing state leaves on an entity: a change of shape, the ties between a general
 * and its clones, and one chance to revive. These components mostly store values, while the code
 * that reads them decides when a state ends. Each OnDispose puts its fields back to zero, null or
 * empty, so nothing of the last use is left.
 */
namespace Brenk;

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
        // The end is counted on the entity's own clock, so compare it with that entity's Now. With
        // Now at 100 and a duration worth 30 frames it is 130.
        StateEndFrame = entity.Now + UtilBattle.GetFrameByTime(duration);
        TurnSheepFx = turnSheepFx;
        TurnBackFx = turnBackFx;
        SheepScale = scale;
    }

    public void TurnSheep(PVPEntity attr)
    {
        attr.SendTrigger<TriggerChangeShape>();
        // This is a count, not a flag: two overlapping changes make 2, and one RestoreShape leaves
        // 1. Each TurnSheep needs its RestoreShape.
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
        // An id of 0 means no effect. InitSheepData does not set SourceSkill, so it has to be set
        // separately.
        if (effect != 0)
            PVPController.Instance.CreateFxAtPosById(attr, attr.BaseData.Position, effect, SourceSkill);
    }

    protected override void OnDispose()
    {
        StateEndFrame = ModelId = TurnSheepFx = TurnBackFx = SheepScale = 0;
        SourceSkill = null;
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
    /// <summary>
    /// A share of the maximum health: 0.3 of 1000 gives 300.
    /// </summary>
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
