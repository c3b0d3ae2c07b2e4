/*
 * Leads the game from its start to its end. Start sets up the services and queues the tasks, which
 * then advance by one step a frame through RunFrame and TaskMgr. The last task sets
 * GameSettings.IsStarter, and from then on the back key, pause, focus and housekeeping are handled
 * too. mIsRunning lets Update work once Start has succeeded, and OnQuit takes both flags back.
 */
namespace Brenk;

/// <summary>
/// Starts the game and leads every frame: it is the first behaviour of the first scene, so scripts, timers and battles
/// have moved before anything else does.
/// </summary>
public sealed class Starter : SingletonMonoBehaviour<Starter>
{
    const int FramesPerSecond = 100;
    const int BattleFramesPerSecond = 30;
    /// <summary>
    /// At 100 frames per second 54000 frames are 9 minutes, at 30 they are 30; the 9000 below are
    /// 90 seconds or 5 minutes.
    /// </summary>
    const int FramesBetweenGC = 54000;
    const int FramesBetweenPoolChecks = 9000;

    readonly FrameErrors mErrors = new();
    bool mIsRunning;

    /// <summary>Nothing moves while the game is paused.</summary>
    public static bool IsPause { get; private set; }

    [TemplateField] public eStarterTag Tag { get; set; }

    /// <summary>What the scripts want to do in every frame.</summary>
    public LuaFunction? LuaUpdate
    {
        get;
        set
        {
            // Setting the same function again must not dispose it, as it stays in use. Another
            // one, or null, frees the old one.
            if (field != value)
                field?.Dispose();
            field = value;
        }
    }

    protected override void Start()
    {
        try
        {
            StartServices();
            StartTasks();
            // Reached when both steps have succeeded. After an exception it stays false, and
            // Update does nothing.
            mIsRunning = true;
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
            NativePanel.Instance?.ShowFailure(e);
        }
    }

    void StartServices()
    {
        // Comes before the components below: CompMonoGC, for one, asks for the CompTimer that is
        // added in here as soon as it awakes.
        Main.OnLoad();
        RecordMgr.SendRecord(RecordMgr.Starter_Start);
        AddComponent<StreamingAssetMgr>();
        Gamer.Scene.AddComponent<CompNotifyCtrl>();
        Gamer.Scene.AddComponent<CompNotifyTouch>();
        Gamer.Scene.AddComponent<CompNotifyView>();
        Gamer.Scene.AddComponent<CompNetwork>();
        Gamer.Scene.AddComponent<CompMonoGC>();

        Assets.TrustsDownloads = Settings.UpdateKey != "";
        Screen.KeepAwake = true;
        GameSettings.Init();
        RecordMgr.Init(GameSettings.Channel);
        AssetMgr.Instance.Init();
        // The asset manager gets its outside help as delegates: routines run on this behaviour,
        // the manifest answers for deleted and damaged files, and HttpManager downloads.
        AssetMgr.Instance.ActionCoroutine = StartRoutine;
        AssetMgr.Instance.ActionIsDelete = name => ManifestModel.Instance.IsDelete(name);
        AssetMgr.Instance.ActionDownload = HttpManager.AsyncDownload;
        AssetMgr.Instance.ActionDamaged = name => ManifestModel.Instance.Lose(name);
        ConstApp.SetFps(FramesPerSecond);
        ConstApp.BattleFrame = BattleFramesPerSecond;
        if (!Util.IsNewUser())
            DesignSize.Apply();

        AddComponent<ComPlatform>().InitSDK();
    }

    void StartTasks()
    {
        NativePanel.Instance?.Init();
        var tasks = TaskMgr.Instance;
        tasks.AddTask(new TaskPackage());
        tasks.AddTask(new TaskInit());
        // Manifests matter when assets come from bundles. They are queued before TaskLua, the
        // first task here that loads assets through GameMgr.Loader.
        if (GameSettings.StorageType == ResourceStorageType.PersistentDataPath_StreamingAsset)
        {
            tasks.AddTask(new TaskLoadManifest());
            tasks.AddTask(new TaskDiffManifest());
            tasks.AddTask(new TaskLoadMotorManifest());
        }

        // Tasks run in the order they are added: the scripts' state has to be made before TaskLua
        // requires the library in it, and TaskLuaStarter hands over the game when all else is
        // ready.
        tasks.AddTask(new TaskLuaBind());
        tasks.AddTask(new TaskLua());
        tasks.AddTask(new TaskFacade());
        tasks.AddTask(new TaskLuaStarter());
        GameSettings.RuntimeInit();
        // Sets a flag and returns; the first task begins in RunFrame.
        tasks.Run();
        RecordMgr.SendRecord(RecordMgr.Starter_Start_End);
    }

    protected override void Update(float seconds)
    {
        if (!mIsRunning || IsPause)
            return;

        try
        {
            RunFrame(seconds);
        }
        catch (Exception e)
        {
            Report(e);
        }
    }

    void RunFrame(float seconds)
    {
        if (GameSettings.IsNeedFPS)
            DebugCounts.Update();
        // An exception in one of these calls skips the rest of this frame, the start's tasks
        // included. Update reports it, and the next frame begins again from the top.
        LuaUpdate?.Call();
        Host.Scripts?.Tick();
        Gamer.Get<CompNetwork>()?.OnUpdate();
        Main.OnUpdate(seconds);
        TaskMgr.Instance.Frame();
    }

    // The player goes back screen by screen, and the scripts know when there is none left. Without them he just leaves.
    static bool IsLeaving()
    {
        using var back = LuaMgr.Instance.GetFunction("Starter.Back");
        return back == null || back.Call<bool>();
    }

    void Report(Exception e)
    {
        // The text holds the stack trace too, so the same message from another place counts as
        // new. An error that comes in every frame renews its time in FrameErrors and is reported
        // once, then again after more than 5 seconds without it.
        var text = $"{e}";
        if (!mErrors.IsNew(text))
            return;

        if (GameSettings.IsNeedFPS)
            BrenkProfiler.AddError(text);
        UtilReport.ReportError(e);
    }

    protected override void LateUpdate(float seconds)
    {
        Main.OnLateUpdate();

        // Not earlier: what is open on the screen may have closed with this press.
        if (GameSettings.IsStarter && Input.Released(Key.Escape) && IsLeaving())
            ComPlatform.Instance.Quit("UserQuit");

        // Housekeeping keeps out of the way of the start and of running asset tasks. A check that
        // falls due in such a frame is not made up for; it waits for the next multiple.
        if (!GameSettings.IsStarter || AssetMgr.Instance.IsRunningTask())
            return;

        // A setting of 0 or less counts as 1, which checks in every frame instead of dividing by
        // zero.
        if (Clock.Frame % Math.Max(1, GameSettings.CheckAllPoolFrame) == 0)
            UtilLua.CheckUnused();

        if (Clock.Frame % FramesBetweenGC == 0)
            UtilLua.CheckGC();
        if (Clock.Frame % FramesBetweenPoolChecks == 0)
            Settings.Check();
    }

    protected override void OnPause(bool paused)
    {
        if (!GameSettings.IsStarter)
            return;

        // Set before the scripts are told, so that it holds even if they throw.
        IsPause = paused;
        try
        {
            LuaMgr.Instance.CallFunction("Starter.Pause", paused);
            Facade.CtrlChannel.DispatchCSAndLua(ConstCtrl.OnApplicationPause, paused);
        }
        catch (Exception e)
        {
            Util.ReportError(e);
        }
    }

    /// <summary>Another window comes to the front, or this one again.</summary>
    protected override void OnFocus(bool focused)
    {
        if (!GameSettings.IsStarter)
            return;

        try
        {
            LuaMgr.Instance.CallFunction("Starter.Focus", focused);
        }
        catch (Exception e)
        {
            Util.ReportError(e);
        }
    }

    protected override void OnQuit()
    {
        // Both flags fall before the scripts' state is shut down, so that Update, OnPause and
        // OnFocus no longer call into it.
        mIsRunning = false;
        GameSettings.IsStarter = false;
        Logger.LogInfo("quit");
        if (Host.Scripts != null)
            LuaMgr.Instance.Shutdown();
    }
}
