/*
 * Starts, pauses, resumes and clears the contest whose whole state lies in the one PVPDatas kept
 * here. Settings, seed and line-ups go in after Clear and before Start, which reads the config,
 * marks the battle as running and calls Resume. Resume hangs Update on a frame timer, so a battle
 * that is seen goes on by itself until Pause takes that timer away. Pauses are counted in
 * PVPDatas, and EndClear leaves the count at 1 so that a stopped battle is a paused one.
 */
namespace Brenk;

/// <summary>Runs the contest. The scripts set it up, start it and hear how it ended; between that, this plays it.</summary>
[Lua]
public sealed partial class PVPController : QSingleton<PVPController>
{
    public PVPController()
    {
        // The queues exist already, as property initializers run before the body of a constructor.
        DatasInstance.HeroDelayList.Callback = HandleAddHero;
        DatasInstance.OtherDelayList.Callback = HandleAddOther;
        DatasInstance.HeroDelayList.Failed = DatasInstance.OtherDelayList.Failed = entity => DeleteEntity((PVPEntity)entity, false);
    }

    public PVPDatas DatasInstance { get; } = new();

    /// <summary>Somebody looks. Off while the rest of a battle is skipped; no rule may depend on it.</summary>
    public static bool IsRender { get => BattleModel.Instance.IsSeen; set => BattleModel.Instance.IsSeen = value; }
    /// <summary>
    /// These three are defaults in frames; Start overwrites them with the times from the config.
    /// </summary>
    public static int ENERGY_RECOVER_FRAMES { get; set; } = 120;
    public static int NoTargetEndHalfPauseDelay { get; set; } = 90;
    public static int EntranceFrame { get; set; } = 40;

    /// <summary>On a weak machine some effects are left out.</summary>
    public static bool IsLowLevelDevice { get; set; }

    public int Now => BattleModel.Instance.Now;
    public int GetNow() => Now;
    /// <summary>
    /// Also true before Start and after Clear, when the status is None.
    /// </summary>
    public bool IsEnd => DatasInstance.Status != BattleStatus.BattleRunning;
    public bool IsWin() => DatasInstance.Result != eBattleResult.Fail;
    public int GetCurBattleTime() => DatasInstance.RemainingBattleFrame;
    public int GetFramesLeftToDecide() => DatasInstance.FramesLeftToDecide;
    public long GetStateHash() => DatasInstance.GetStateHash();
    public bool IsAnyHalfPausing() => PVPHalfPauseMgr.IsAnyHalfPausingNow();

    public void SetAutoFight(bool isAuto) => DatasInstance.AutoFight = isAuto;
    /// <summary>
    /// Clear sets it back to 0, so it has to be given after Clear.
    /// </summary>
    public void SetJumpFrame(int frame) => DatasInstance.JumpFrame = frame;
    /// <summary>
    /// Kept in a static, so Clear does not undo it. Start takes the time left from it and must come
    /// later.
    /// </summary>
    public void SetMaxTime(int frameCount) => ConstPVP.PVPBattleMaxFrame = frameCount;
    public void SetEntryShowFrames(int entryFrames) => DatasInstance.EntryShowFrames = entryFrames;

    /// <summary>
    /// Start does not seed, so this has to be called for a battle that shall be repeatable.
    /// </summary>
    public void SetRndSeed(int seed)
    {
        DatasInstance.Seed = seed;
        PVPRndUtil.InitSeed(seed);
    }

    public void AddSpeed() => BattleModel.Instance.BattleSpeed++;
    /// <summary>
    /// Stops at 1: from 3 it goes to 2, from 1 it stays at 1.
    /// </summary>
    public void DelSpeed() => BattleModel.Instance.BattleSpeed = Math.Max(1, BattleModel.Instance.BattleSpeed - 1);
    public int GetBattleSpeed() => BattleModel.Instance.BattleSpeed;

    /// <summary>Line-ups and the record come before this, after <see cref="Clear"/>.</summary>
    public void Start(bool isWatch)
    {
        var other = ConfigMgr.GetConfig<ConfigOther>();
        DatasInstance.SetMapSize(other.GetInt("PVP_MAP_MAX_X"), other.GetInt("PVP_MAP_MAX_Y"));
        ENERGY_RECOVER_FRAMES = GetFrames("ENERGY_RECOVER_FRAMES");
        NoTargetEndHalfPauseDelay = GetFrames("NoTargetEndHalfPauseDelay");
        EntranceFrame = GetFrames("MOVE_FORWARD_TIME");
        ConstApp.PVP_BULLET_MOVE_FACTOR = other.GetFloat("PVP_BULLET_MOVE_SEED_FACTOR");
        DatasInstance.EndTime = Math.Max(1, other.GetInt("PVPEndFrame"));
        var captureFrame = GetFrames("PVPDelayCaptureStartSkillEffect");
        UtilBattle.BattleStartNow = Host.Now();

        DatasInstance.IsWatchMode = isWatch;
        // Must be on before Resume below, which sets no timer for a battle that nobody sees.
        IsRender = true;
        DatasInstance.Status = BattleStatus.None;
        DatasInstance.Result = eBattleResult.Null;
        BattleModel.Instance.SetBattleType(BattleType.PVP);
        // Empties the two lists of generals on the field. Those waiting in HeroDelayList and in
        // reserve stay, so a line-up put there survives.
        DatasInstance.Start();
        PVPDamageUtil.Instance.Reset();
        HeroCasts.All.Clear();
        PVPSkillMgr.Clear();
        PVPRenderCtrl.Instance.Init();
        Log(WriteStart, eLogType.Start);

        // Exactly 1, whatever pauses were left over, so that the Resume below brings it to 0 and
        // sets the timer.
        DatasInstance.mPauseCount = 1;
        DatasInstance.Status = BattleStatus.BattleRunning;
        Resume();
        if (captureFrame > 0)
            BattleModel.Instance.RunFrame(captureFrame, _ => CaptureStartSkillEffect());
        Facade.DispatchLuaView(ConstView.OnPVPRealStart);

        int GetFrames(string key) => UtilBattle.GetFrameByTime(other.GetFloat(key));
    }

    /// <summary>
    /// Pauses nest: after two calls the count is 2, the first Resume leaves 1 and returns, and the
    /// second reaches 0 and sets the timer again.
    /// </summary>
    public void Pause()
    {
        UtilBattle.Debug($"【Pause】 frame {Now}");
        RemoveTimer();
        DatasInstance.Pause();
    }

    public void Resume()
    {
        UtilBattle.Debug($"【Resume】 frame {Now}");
        DatasInstance.Resume();
        if (DatasInstance.mPauseCount >= 1 || !IsRender)
            return;

        // Without this, a Resume while the battle runs would leave two timers, and Update would
        // run twice a frame.
        RemoveTimer();
        DatasInstance.mTimer = DatasInstance.mComTimer.EveryFrame(1, Update);
    }

    /// <summary>
    /// An mTimer of 0 means that there is none, so a second call does nothing.
    /// </summary>
    public void RemoveTimer()
    {
        if (DatasInstance.mTimer != 0)
            DatasInstance.mComTimer.RemoveFrame(DatasInstance.mTimer);
        DatasInstance.mTimer = 0;
    }

    /// <summary>Forgets everybody.</summary>
    public void Clear()
    {
        // Stops the timer first, so no frame runs on data that is being emptied.
        EndClear();
        PVPRenderCtrl.Instance.Clear();
        DatasInstance.Clear();
    }

    /// <summary>It no longer runs, but everybody is still there.</summary>
    void EndClear()
    {
        DatasInstance.Status = BattleStatus.None;
        RemoveTimer();
        EndSkip();
        IsActiveSkilling = false;
        PVPSkillMgr.Clear();
        BattleModel.Instance.NextBattle();
        BattleModel.Instance.Clear();
        // The same count that Start sets. IsStopAnimation ignores it while the status is None, so
        // those still there are not frozen by it.
        DatasInstance.mPauseCount = 1;
        BattleModel.Instance.BattleSpeed = 1;
        FocusMgr.Clear();
        DatasInstance.DictCurrent.Clear();
    }

    // What only its views are asked for.
    public bool IsStopAnimation(PVPEntity entity) => entity.IsStopAnimation || DatasInstance is { IsPauseNow: true, Status: not BattleStatus.None };
    public void SkipEntryCamera() { }
    public void RestartEntryCamera(bool isStartPVPWhenFinish) => PVPRenderCtrl.Instance.RestartEntryCamera(isStartPVPWhenFinish);

    /// <summary>
    /// Halts views alone; the pause count and the timer of the battle stay as they are.
    /// </summary>
    public void PauseAllRender(bool isPause)
    {
        if (IsRender)
            PVPRenderCtrl.Instance.PauseAllRender(isPause);
    }
}
