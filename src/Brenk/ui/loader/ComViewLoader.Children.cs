namespace Brenk;

// Objects that a screen makes from templates, and the sub-views on them.
public sealed partial class ComViewLoader
{
    UIComponentContainer? mComps;

    public SceneObject? GetPrefab(string path) => GameMgr.Loader.Load(path)?.Prefab;

    public void LoadResource(string path, LuaFunction function) => _resLoader.Load(path, function);

    /// <summary>Makes the table a view of its own over that object.</summary>
    public LuaTable AddUIComponent(SceneObject go, LuaTable table) => (mComps ??= new UIComponentContainer()).AddUIComponent(go, table);

    public void RemoveUIComponent(SceneObject go) => mComps?.RemoveUIComponent(go);
    public void SetUIComponentVisible(bool visible) => mComps?.SetVisible(visible);
    public void OnBeginExitUIComps() => mComps?.OnBeginExit();
}
