namespace Brenk;

/// <summary>Runs the contest. The scripts set it up, start it and hear how it ended; between that, this plays it.</summary>
public sealed partial class PVPController : QSingleton<PVPController>
{
    const int JumpSpeed = 30;

    public PVPController()
    {
        DatasInstance.HeroDelayList.Callback = HandleAddHero;
        DatasInstance.OtherDelayList.Callback = HandleAddOther;
        DatasInstance.HeroDelayList.Failed = DatasInstance.OtherDelayList.Failed = entity => DeleteEntity((PVPEntity)entity, false);
    }

    public PVPDatas DatasInstance { get; } = new();

    /// <summary>Somebody looks. Off while the rest of a battle is skipped; no rule may depend on it.</summary>
    public static bool IsRender { get; set; } = true;
    public static int ENERGY_RECOVER_FRAMES { get; set; } = 120;
    public static int NoTargetEndHalfPauseDelay { get; set; } = 90;
    public static int EntranceFrame { get; set; } = 40;

    /// <summary>On a weak machine some effects are left out.</summary>
    public static bool IsLowLevelDevice { get; set; }

    public bool IsNeedCheckGamePause { get; set; } = true;
    public bool IsActiveSkilling { get; set; }

    public int Now => BattleModel.Instance.Now;
    public int GetNow() => Now;
    public bool IsEnd => DatasInstance.Status != BattleStatus.BattleRunning;
    public bool IsWin() => DatasInstance.Result != eBattleResult.Fail;
    public int GetCurBattleTime() => DatasInstance.RemainingBattleFrame;
    public long GetStateHash() => DatasInstance.GetStateHash();

    public void SetAutoFight(bool isAuto) => DatasInstance.AutoFight = isAuto;
    public void SetJumpFrame(int frame) => DatasInstance.JumpFrame = frame;
    public void SetMaxTime(int frameCount) => ConstPVP.PVPBattleMaxFrame = frameCount;
    public void SetEntryShowFrames(int entryFrames) => DatasInstance.EntryShowFrames = entryFrames;

    public void SetRndSeed(int seed)
    {
        DatasInstance.Seed = seed;
        PVPRndUtil.InitSeed(seed);
    }

    public void AddSpeed() => BattleModel.Instance.BattleSpeed++;
    public void DelSpeed() => BattleModel.Instance.BattleSpeed = Math.Max(1, BattleModel.Instance.BattleSpeed - 1);
    public int GetBattleSpeed() => BattleModel.Instance.BattleSpeed;

    public void AddBattleEvent(int frame, int eventType, string arg) => DatasInstance.Record.AddBattleEvent(frame, eventType, arg);
    public bool IsAnyHalfPausing() => PVPHalfPauseMgr.IsAnyHalfPausingNow();

    /// <summary>Line-ups come before this, after <see cref="Clear"/>.</summary>
    public void Start(bool isWatch)
    {
        var other = ConfigMgr.GetConfig<ConfigOther>();
        DatasInstance.SetMapSize(other.GetInt("PVP_MAP_MAX_X"), other.GetInt("PVP_MAP_MAX_Y"));
        ENERGY_RECOVER_FRAMES = UtilBattle.GetFrameByTime(other.GetFloat("ENERGY_RECOVER_FRAMES"));
        NoTargetEndHalfPauseDelay = UtilBattle.GetFrameByTime(other.GetFloat("NoTargetEndHalfPauseDelay"));
        EntranceFrame = UtilBattle.GetFrameByTime(other.GetFloat("MOVE_FORWARD_TIME"));
        ConstApp.PVP_BULLET_MOVE_FACTOR = other.GetFloat("PVP_BULLET_MOVE_SEED_FACTOR");
        DatasInstance.EndTime = Math.Max(1, other.GetInt("PVPEndFrame"));
        UtilBattle.BattleStartNow = Host.Now();

        DatasInstance.IsWatchMode = isWatch;
        IsRender = true;
        DatasInstance.Status = BattleStatus.None;
        DatasInstance.Result = eBattleResult.Null;
        BattleModel.Instance.SetBattleType(BattleType.PVP);
        BattleModel.Instance.BattleSpeed = 1;
        DatasInstance.Start();
        PVPDamageUtil.Instance.Reset();
        PVPSkillMgr.Clear();
        PVPRenderCtrl.Instance.Init();

        DatasInstance.mPauseCount = 1;
        DatasInstance.Status = BattleStatus.BattleRunning;
        Resume();
        Facade.DispatchLuaView(ConstView.OnPVPRealStart);
    }

    public void Pause()
    {
        RemoveTimer();
        DatasInstance.Pause();
    }

    public void Resume()
    {
        DatasInstance.Resume();
        if (DatasInstance.mPauseCount >= 1 || !IsRender)
            return;

        RemoveTimer();
        DatasInstance.mTimer = DatasInstance.mComTimer.EveryFrame(1, Update);
    }

    public void RemoveTimer()
    {
        if (DatasInstance.mTimer != 0)
            DatasInstance.mComTimer.RemoveFrame(DatasInstance.mTimer);
        DatasInstance.mTimer = 0;
    }

    /// <summary>Plays the rest without pictures.</summary>
    public bool Skip() => false;
    public void QuitHalfway() => Skip();

    /// <summary>Forgets everybody.</summary>
    public void Clear()
    {
        EndClear();
        DatasInstance.Clear();
    }

    void EndClear()
    {
        DatasInstance.Status = BattleStatus.None;
        RemoveTimer();
        IsActiveSkilling = false;
        PVPSkillMgr.Clear();
        BattleModel.Instance.NextBattle();
        BattleModel.Instance.Clear();
        DatasInstance.mPauseCount = 1;
        BattleModel.Instance.BattleSpeed = 1;
        FocusMgr.Clear();
        PVPRenderCtrl.Instance.Clear();
        DatasInstance.DictCurrent.Clear();
    }
}
