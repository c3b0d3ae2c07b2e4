namespace Brenk;

/// <summary>A whole screen.</summary>
public sealed class LuaPanel : LuaComponent
{
    const float FarAway = 999999;

    static readonly Dictionary<string, ComViewLoader> mDicAllLoader = [];

    // They go at the end of this frame.
    static readonly List<LuaPanel> mLeaving = [];

    // Enters and exits that came before it was built.
    readonly Queue<Action> mWaiting = [];
    ComViewLoader? mLoader;
    bool mIsFinishBuild, mIsFinishEnter, mIsCovered, mIsAsleep;

    /// <summary>What the player sees: a copy of the screen's template.</summary>
    public SceneObject ViewGO { get; set; } = null!;

    /// <summary>Holds it, with the screen's canvas.</summary>
    public SceneObject ViewRootGO { get; set; } = null!;

    public Canvas? mCanvas { get; set; }

    /// <summary>Whether it is thrown away when it is closed.</summary>
    public bool isRelease { get; set; }

    /// <summary>Whether it was last asked to be seen. While it comes or goes, its own script may ask for the opposite.</summary>
    internal bool IsShown { get; private set; }

    Raycaster? mRaycaster => field ??= ViewRootGO.Get<Raycaster>();

    // Whether it is switched off while it is hidden. Otherwise it stays on, far away, and so comes back faster.
    bool IsVisibleView => !GameSettings.IsMoveUIAndUnVisible || isRelease;

    /// <summary>Finds a widget of an open screen by the names of both.</summary>
    public static SceneObject? TryFindGO(string key, string nodeName, eUIWidgetName uiType) =>
        mDicAllLoader.GetValueOrDefault(key)?.TryGetComp(uiType, TextHash.Of(nodeName)).OrNull()?.Owner;

    public static bool TryFindPanel(string key) => mDicAllLoader.ContainsKey(key);

    public void SetCanvasEnable(bool active, bool isNotifyLua)
    {
        if (mCanvas.IsAlive())
            mCanvas.Enabled = active;
        if (!isNotifyLua)
            return;

        mIsCovered = !active;
        CallLuaFunction("OnCanvas", active);
    }

    /// <summary>Moves it far away, only where hidden screens stay switched on, or back.</summary>
    public void Move(bool active)
    {
        if (ViewRootGO.IsAlive() && (active || GameSettings.IsMoveUIAndUnVisible))
            ViewRootGO.LocalPosition = active ? Vector3.Zero : new Vector3(FarAway);
    }

    /// <summary>Shows it, whichever way it was hidden: scripts may have changed that since.</summary>
    public override void SetVisible(bool active)
    {
        IsShown = active;
        if (!active)
            OnBeginExit();
        if (IsShown != active)
            return;

        Move(active);
        if (active || IsVisibleView)
            ViewRootGO.Active = active;
        if (active ? mIsAsleep : !IsVisibleView)
            SetAwake(active);
        base.SetVisible(active);
    }

    // What is far away must not cost time.
    void SetAwake(bool isAwake)
    {
        mIsAsleep = !isAwake;
        SetCanvasEnable(isAwake, false);
        mRaycaster?.Enabled = isAwake;
        mLoader?.SetUIComponentVisible(isAwake);
        ViewGO.GetAllInChildren<Animator>(inactive: true).ForEach(animator => animator.Enabled = isAwake);
        ViewGO.GetAllInChildren<ParticleSystem>(inactive: true).ForEach(isAwake ? particles => particles.Play() : particles => particles.Pause());
        SetScrollRect(isAwake);
        ViewGO.GetAllInChildren<UIDepth>(inactive: true).ForEach(depth => depth.SetEnable(isAwake));
    }

    /// <summary>Switches its lists off, only where hidden screens stay switched on, or on.</summary>
    public void SetScrollRect(bool enable)
    {
        if (ViewGO.IsAlive() && (enable || !IsVisibleView))
            ViewGO.GetAllInChildren<ScrollRectEx>(inactive: true).ForEach(list => list.SetEnable(enable));
    }

    public override void BuildUI()
    {
        if (GameSettings.UIIsUseMotor)
            PanelBuild();
        else
            Gamer.Get<CompThreadQueue>()!.AddMainQueue(null, _ => PanelBuild(), eQueueType.Backstage);
    }

    void PanelBuild()
    {
        if (IsDestroyed || mIsDestroyed)
            return;

        EndLeaving();
        mLoader = new ComViewLoader(ViewGO, LuaModule);
        LuaModule?.Set("loader", mLoader);
        LuaModule?.Set("gameObject", ViewGO);
        base.BuildUI();
        mIsFinishBuild = true;
        while (mWaiting.TryDequeue(out var step))
            step();
    }

    public override void OnEnter() => WhenBuilt(Enter);
    public override void OnExit() => WhenBuilt(Exit);

    void WhenBuilt(Action step)
    {
        if (mIsFinishBuild)
            step();
        else
            mWaiting.Enqueue(step);
    }

    // Its script comes last: it may close the screen at once.
    void Enter()
    {
        if (!mIsFinishEnter)
            SetCanvasEnable(!mIsAsleep && !mIsCovered, false);        // another screen may have come while this one was built
        mIsFinishEnter = true;
        if (mLoader != null)
            mDicAllLoader[Name] = mLoader;
        base.OnEnter();
    }

    void Exit()
    {
        if (mIsFinishEnter)
            base.OnExit();
    }

    public override void OnBeginExit()
    {
        try
        {
            base.OnBeginExit();
            mLoader?.OnBeginExitUIComps();
        }
        catch (Exception e)
        {
            Logger.LogError($"OnBeginExit error {e}");
        }
    }

    // Without the first screen the game would seem to load for ever.
    protected override void OnFailure(Exception e) => NativePanel.Instance?.ShowFailure(e);

    /// <summary>Takes it away, also when it has never been shown.</summary>
    internal void Leave()
    {
        if (mLoader != null)
            mLeaving.Add(this);
        Owner.Destroy();
        ViewRootGO.Destroy();
    }

    // A screen that is opened again in the frame of its end gets the same table: it must not hear of that end later.
    static void EndLeaving()
    {
        while (mLeaving.Count > 0)
            mLeaving[0].DestroyMono();
    }

    protected override void DestroyMono()
    {
        mLeaving.Remove(this);
        if (mIsDestroyed)
            return;

        LuaModule?.Set("loader", null);
        LuaModule?.Set("gameObject", null);
        base.DestroyMono();
        mLoader?.Dispose();
        ViewRootGO.Destroy();
        if (mDicAllLoader.GetValueOrDefault(Name) == mLoader)
            mDicAllLoader.Remove(Name);
        if (ConfigMgr.GetOtherConfig().GetInt("IsGCLua", 1) == 1)
            LuaMgr.Instance.LuaGC();
    }
}
