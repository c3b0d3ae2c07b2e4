namespace Brenk;

/// <summary>Lets a boss call guests, wave after wave.</summary>
public sealed class ComSummonMonster : ICom
{
    ConfigItemCfgBossSummonMonster? mRow;
    readonly List<EntityRef<AttributeEffect>> mStateFx = [];

    public int MonsterId => mRow?.monster ?? 0;

    /// <summary>Waves; below 0: without end.</summary>
    public int TotalNum => mRow?.num ?? 0;
    public int CurSommounCount { get; set; }
    bool mIsEnded;

    /// <summary>Guests in a wave, and the frames between them.</summary>
    public int BrushNum => Math.Min(mRow?.brushNum ?? 0, SkillBase.MostAtOnce);
    public int BrushGap { get; private set; }

    /// <summary>Frames between waves, and until the next one.</summary>
    public int Interval { get; private set; }
    public int WaitFrame { get; set; }

    /// <summary>By how many hundredths of their health the guests of each wave are stronger.</summary>
    public int HpPercent => mRow?.hpAddPercent ?? 0;

    /// <summary>The lane that they take; below 1: that of the boss.</summary>
    public int ForcePath => mRow?.path ?? -1;

    // How it looks.
    public string AniStr => mRow?.anim ?? "";
    public int AnimFrames { get; private set; }
    public int CurAnimFrames { get; set; }
    public List<int> atkEffect => mRow?.effect ?? [];
    public List<int> StateEffect => mRow?.stateEffect ?? [];

    public void SetData(int summonId)
    {
        mRow = ConfigMgr.GetBossSummonMonster().GetItem(summonId);
        Interval = UtilBattle.GetFrameByTime(mRow?.interval ?? 0);
        AnimFrames = UtilBattle.GetFrameByTime(mRow?.animTime ?? 0);
        BrushGap = UtilBattle.GetFrameByTime(mRow?.brushGap ?? 0);
        WaitFrame = 0;
        CurSommounCount = 0;
        mIsEnded = false;
    }

    public bool IsNeedToSummon() => !mIsEnded && (TotalNum < 0 || CurSommounCount < TotalNum);
    public void EndSummon() => mIsEnded = true;
    public void ResetWaitFrame() => WaitFrame = Interval;

    public void AddStateFx(AttributeEffect effect) => mStateFx.Add(new(effect));

    public void ClearStateFx()
    {
        foreach (var effect in mStateFx)
            effect.Value?.ClearDisappearTime();
        mStateFx.Clear();
    }

    protected override void OnDispose()
    {
        mRow = null;
        CurSommounCount = 0;
        CurAnimFrames = 0;
        mStateFx.Clear();
    }
}
