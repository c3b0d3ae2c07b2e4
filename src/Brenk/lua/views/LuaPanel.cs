namespace Brenk;

/// <summary>A whole screen.</summary>
public sealed class LuaPanel : LuaComponent
{
    static readonly Dictionary<string, ComViewLoader> dicAllLoader = [];

    ComViewLoader? _loader;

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
    public void Move(bool active) => throw new NotImplementedException();

    public override void SetVisible(bool active) => throw new NotImplementedException();

    public override void BuildUI()
    {
        _loader = new ComViewLoader(ViewGO, LuaModule);
        LuaModule?.Set("loader", _loader);
        LuaModule?.Set("gameObject", ViewGO);
        base.BuildUI();
    }
}
