namespace Brenk;

/// <summary>A whole screen.</summary>
public sealed class LuaPanel : LuaComponent
{
    const float FarAway = 999999;

    static readonly Dictionary<string, ComViewLoader> dicAllLoader = [];

    ComViewLoader? _loader;
    bool mIsFinishEnter;

    /// <summary>What the player sees: a copy of the screen's template.</summary>
    public SceneObject ViewGO { get; set; } = null!;

    /// <summary>Holds it, with the screen's canvas.</summary>
    public SceneObject ViewRootGO { get; set; } = null!;

    public Canvas? mCanvas { get; set; }

    /// <summary>Whether it is thrown away when it is closed.</summary>
    public bool isRelease { get; set; }

    /// <summary>Finds a widget of an open screen by the names of both.</summary>
    public static SceneObject? TryFindGO(string key, string nodeName, eUIWidgetName uiType) =>
        dicAllLoader.GetValueOrDefault(key)?.TryGetComp(uiType, TextHash.Of(nodeName)).OrNull()?.Owner;

    public static bool TryFindPanel(string key) => dicAllLoader.ContainsKey(key);

    public void SetCanvasEnable(bool active, bool isNotifyLua)
    {
        if (mCanvas.IsAlive())
            mCanvas.Enabled = active;
        if (isNotifyLua)
            CallLuaFunction("OnCanvas", active);
    }

    /// <summary>Moves it far away, or back. Only where hidden screens stay switched on.</summary>
    public void Move(bool active)
    {
        if (GameSettings.IsMoveUIAndUnVisible && ViewRootGO.IsAlive())
            ViewRootGO.LocalPosition = active ? Vector3.Zero : new Vector3(FarAway);
    }

    public override void SetVisible(bool active)
    {
        if (!active)
            OnBeginExit();
        Move(active);
        ViewRootGO.Active = active;
        base.SetVisible(active);
    }

    public override void BuildUI()
    {
        _loader = new ComViewLoader(ViewGO, LuaModule);
        LuaModule?.Set("loader", _loader);
        LuaModule?.Set("gameObject", ViewGO);
        base.BuildUI();
    }

    public override void OnEnter()
    {
        base.OnEnter();
        if (!mIsFinishEnter)
            SetCanvasEnable(true, false);
        mIsFinishEnter = true;
        dicAllLoader[Name] = _loader!;
    }

    public override void OnBeginExit()
    {
        base.OnBeginExit();
        _loader?.OnBeginExitUIComps();
    }

    protected override void DestroyMono()
    {
        LuaModule?.Set("loader", null);
        LuaModule?.Set("gameObject", null);
        base.DestroyMono();
        _loader?.Dispose();
        ViewRootGO.Destroy();
        dicAllLoader.Remove(Name);
    }
}
