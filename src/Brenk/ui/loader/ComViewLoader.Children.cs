namespace Brenk;

// Objects that a screen makes from templates, the sub-views on them, and what its script loads. Templates must be loaded already.
public sealed partial class ComViewLoader
{
    // Parked objects by the path of their template. They keep the tables of their sub-views.
    readonly Dictionary<string, Queue<SceneObject>> mDictPoolGO = [];
    readonly Dictionary<SceneObject, LuaTable> mDictPoolObject = [];
    UIComponentContainer? mComps;

    /// <summary>Null when it is not loaded.</summary>
    public SceneObject? GetPrefab(string path) => GameMgr.Loader.Load(path)?.Prefab;

    public SceneObject ClonePrefab(string path) => UtilGameObject.Clone(NeedPrefab(path), null);

    public SceneObject AddPrefabChild(eUIWidgetName kind, int name, string path) => AddPrefabChildByParent(GetGO(kind, name), path);
    public SceneObject AddPrefabChildByParent(SceneObject parent, string path) => AddPrefabChildByParent(parent, path, false, path);

    /// <summary>A new child, or one that another screen has left behind. The flag for the world's place has never had an effect.</summary>
    public SceneObject AddPrefabChildByParent(SceneObject parent, string path, bool worldPositionStays, string childName)
    {
        var child = PoolUIViewItem.Instance.Load(path, parent, NeedPrefab(path), childName);
        child.LocalPosition = Vector3.Zero;
        return child;
    }

    /// <summary>A new child at the place that its template says.</summary>
    public SceneObject AddPrefabChildByOriPos(eUIWidgetName kind, int name, string path)
    {
        var template = NeedPrefab(path);
        var child = UtilGameObject.AddPrefabChildTo(GetGO(kind, name), template, null);
        child.LocalPosition = template.LocalPosition;
        return child;
    }

    SceneObject NeedPrefab(string path) => GetPrefab(path) ?? throw new InvalidOperationException($"The template {path} is not loaded.");

    public void LoadResource(string path, LuaFunction? function) => mResLoader.Load(path, function);
    public void LoadResources(string[] paths, LuaFunction? function) => mResLoader.LoadResources(paths, function);
    public void LoadAssets(string[] paths, LuaTable resTable, LuaFunction? function) => mResLoader.LoadAssets(paths, resTable, function);

    /// <summary>Makes the table a view of its own over that object.</summary>
    public LuaTable AddUIComponent(SceneObject go, LuaTable table) => (mComps ??= new UIComponentContainer()).AddUIComponent(go, table);

    public void RemoveUIComponent(SceneObject go) => mComps?.RemoveUIComponent(go);
    internal void SetUIComponentVisible(bool visible) => mComps?.SetVisible(visible);
    public void OnBeginExitUIComps() => mComps?.OnBeginExit();

    /// <summary>The sub-view of an object that was parked, or of a new one: only that takes the given table.</summary>
    public LuaTable LoadPoolObject(string path, SceneObject? parent, LuaTable table)
    {
        var go = TakeParked(path) ?? ModelPoolMgr.Instance.LoadSync(path, ResourceRefType.Lua) ?? throw new InvalidOperationException($"The template {path} is not loaded.");
        go.SetParent(parent, keepWorld: false);
        if (mDictPoolObject.TryGetValue(go, out var known))
            table.Dispose();
        else
            mDictPoolObject[go] = known = AddUIComponent(go, table);
        go.Active = true;
        return known;
    }

    SceneObject? TakeParked(string path)
    {
        var parked = mDictPoolGO.GetValueOrDefault(path);
        while (parked is { Count: > 0 })
        {
            if (parked.Dequeue() is var go && go.IsStaying())
                return go;
        }

        return null;
    }

    /// <summary>Parks an object of <see cref="LoadPoolObject"/> for its next use.</summary>
    public void UnloadGO(SceneObject go)
    {
        var path = go.Get<ResourceRef>()?.GetPoolType() ?? throw new ArgumentException($"{go.FullPath} comes from no pool.");
        if (!mDictPoolGO.TryGetValue(path, out var parked))
            mDictPoolGO[path] = parked = [];
        if (parked.Contains(go))
            return;

        parked.Enqueue(go);
        go.Active = false;
        go.SetParent(SceneRoot.Instance.GetRoot(RootTag.Pool), keepWorld: false);
    }

    // Other screens can use them, without the scripts that they have here.
    void ReturnPoolObjects()
    {
        mDictPoolObject.Clear();
        foreach (var go in mDictPoolGO.Values.SelectMany(parked => parked).Where(go => go.IsAlive()))
        {
            UtilGameObject.RemoveComponent<LuaUIComponent>(go);
            ModelPoolMgr.Instance.UnLoad(go);
        }

        mDictPoolGO.Clear();
    }
}
