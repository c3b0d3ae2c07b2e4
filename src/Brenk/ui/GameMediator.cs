namespace Brenk;

/// <summary>
/// Stands between a module and its screen: loads what the screen needs before it is made, and lets it go some time after
/// it was closed.
/// </summary>
[Lua]
public abstract class GameMediator : Mediator
{
    const int MemoryLimit = 400;

    readonly string mModule;
    readonly List<Resource> mDependRes = [];
    readonly TimeHandler mHandleClear;
    readonly LoadingLock mLock;
    eModuleState mState;
    object?[] mParam = [];
    bool mIsNotify, mIsOpening, mIsClosed;
    int mTimer;

    protected GameMediator(string module, ModuleCfgItem config)
    {
        mModule = module;
        Config = config;
        Hierarichy = config.Layer;
        mHandleClear = _ => Clear();
        mLock = new LoadingLock(config.dependRes, TellOfDownload);
    }

    public ModuleCfgItem Config { get; }

    /// <summary>The layer that its screen lies on.</summary>
    public CANVAS_TAG Hierarichy { get; set; }

    /// <summary>The screen that was built for it.</summary>
    internal LuaPanel? Panel { get; set; }

    /// <summary>How far it is.</summary>
    internal eModuleState State => mState;

    /// <summary>The scripts' own mark; closing takes it away.</summary>
    public bool IsFromStack { get; set; }

    public string GetModuleName() => mModule;

    /// <summary>Shows its canvas or hides it behind a full screen; its script hears of it.</summary>
    public void SetCanvasEnable(bool active) => Panel.OrNull()?.SetCanvasEnable(active, true);

    /// <summary>Puts it above all others on its layer.</summary>
    public void Reparent()
    {
        if (Panel.OrNull()?.mCanvas is { } canvas)
            ViewMgr.Instance.Reparent(Hierarichy, canvas);
    }

    public override void SetIsNotify(bool isNotify) => mIsNotify = isNotify;
    public override void AddDependRes(string path) => Config.AddDepend(path);

    /// <summary>Makes the screen; everything it needs is loaded.</summary>
    protected abstract void InitUI();

    public override void Open(object?[] param)
    {
        mIsClosed = false;
        StopTimer();
        mParam = param;
        mIsOpening = true;
        if (mState == eModuleState.Finish)
            Finish();
        else if (mState == eModuleState.Null)
            Load();
        else if (mLock.IsDownloading)
            TellOfDownload();
    }

    void TellOfDownload()
    {
        if (mIsClosed)
            return;

        NativePanel.Instance?.SetText("正在加载文件");
        Facade.DispatchLuaCtrl(ConstCtrl.ViewDownloading, mModule);
    }

    void Load()
    {
        if (Config.dependRes.Count == 0)
        {
            InitLoad([]);
            return;
        }

        mState = eModuleState.Loading;
        mLock.Begin();
        try
        {
            GameMgr.Loader.LoadAsyncAssetsByList(Config.dependRes, (resources, _) =>
            {
                var isLate = mLock.IsDownloading && mIsClosed;      // whoever waited for the download has gone elsewhere
                mLock.End();
                if (isLate)
                    mState = eModuleState.Null;
                else
                    InitLoad(resources);
            });
        }
        catch (Exception e)
        {
            mLock.End();
            GiveUp(e);
        }
    }

    void InitLoad(List<Resource> resources)
    {
        foreach (var resource in resources)
            resource.Retain();
        mDependRes.AddRange(resources);

        try
        {
            InitUI();
        }
        catch (Exception e)
        {
            GiveUp(e);
            return;
        }

        mState = eModuleState.Finish;
        if (GameSettings.UIIsUseMotor)
            Finish();
        else
            Gamer.Get<CompThreadQueue>()!.AddMainQueue(null, _ => Finish(), eQueueType.Main);
    }

    // As if nobody had opened it, so that it can be tried again.
    void GiveUp(Exception e)
    {
        Util.ReportError(e);
        NativePanel.Instance?.ShowFailure(e);
        mIsOpening = false;
        ReleaseAll();
        Facade.Close(mModule);
    }

    void Finish()
    {
        try
        {
            if (mIsOpening)
                Enter();
        }
        finally
        {
            // Closed while it was loading.
            if (mIsClosed)
                Close([]);
        }
    }

    void Enter()
    {
        OnEnter(mParam);
        if (mIsNotify)
            Facade.DispatchLuaCtrl(ConstCtrl.ViewFinished, mModule);
        mIsNotify = false;
    }

    public override void Close(object?[] param)
    {
        mIsClosed = true;
        if (mIsOpening && mState == eModuleState.Finish)
        {
            mIsOpening = false;
            mParam = [];
            Exit(param);

            // Its own exit may have opened it again.
            if (mIsOpening)
                return;

            LetGo();
        }

        IsFromStack = false;
    }

    void Exit(object?[] param)
    {
        try
        {
            OnExit(param);
        }
        catch (Exception e)
        {
            Logger.LogError("Close mediator " + e);
            ViewMgr.Instance.Hide(this);
        }
    }

    // At once, after a while, or never.
    void LetGo()
    {
        if (GameSettings.IsAllRelease || (GameSettings.IsReleaseViewImmediately && Config.IsRelease))
        {
            Clear();
            return;
        }

        if (!Config.IsRelease || !GameSettings.IsReleaseView || MustStay())
            return;

        var seconds = Config.ReleaseTime > 0 ? Config.ReleaseTime : GameSettings.ReleaseViewTime;
        if (seconds > 0)
            mTimer = Gamer.Get<CompTimer>()!.RunTime(seconds, mHandleClear);
        else
            Clear();
    }

    static bool MustStay() =>
        ComPlatform.Instance.GetUseMemory() > MemoryLimit && ConfigMgr.GetOtherConfig().GetInt("MEDIATOR_MEMORY", 0) == 1;

    public override void Clear()
    {
        StopTimer();
        ReleaseAll();
        mParam = [];
    }

    void ReleaseAll()
    {
        ViewMgr.Instance.Clear(this);
        Panel = null;
        foreach (var resource in mDependRes)
            resource.Release();
        mDependRes.Clear();
        mState = eModuleState.Null;
    }

    void StopTimer()
    {
        if (mTimer > 0)
            Gamer.Get<CompTimer>()!.RemoveTime(mTimer);
        mTimer = 0;
    }
}
