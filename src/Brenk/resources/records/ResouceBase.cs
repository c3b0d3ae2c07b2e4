/*
 * Base for managers that hold a fixed set of resources. Init loads the paths a subclass names,
 * OnLoad retains them and reports that they are there, and Clear releases them, after which Init
 * can load again.
 */
namespace Brenk;

/// <summary>A manager that needs certain resources all the time.</summary>
public abstract class ResouceBase<T> : QSingleton<T> where T : ResouceBase<T>, new()
{
    readonly List<Resource> mResources = [];

    /// <summary>Called once, when everything is there.</summary>
    public Action? LoadedCallBack { get; set; }

    public bool IsLoaded { get; private set; }

    public virtual void Init()
    {
        // Without paths nothing is loaded: IsLoaded stays false and LoadedCallBack is not called.
        if (!IsLoaded && GetResourcePath() is { Count: > 0 } paths)
            GameMgr.Loader.LoadAsyncAssetsByList(paths, OnLoad);
    }

    void OnLoad(List<Resource> resources, object? data)
    {
        if (IsLoaded)
            return;         // two have asked at the same time

        mResources.AddRange(resources);
        // Each is retained once here and released once in Clear; the two must stay in balance.
        mResources.ForEach(resource => resource.Retain());
        IsLoaded = true;
        OnResLoaded();
        LoadedCallBack?.Invoke();
        LoadedCallBack = null;
    }

    public virtual void Clear()
    {
        mResources.ForEach(resource => resource.Release());
        mResources.Clear();
        IsLoaded = false;
    }

    public Resource? GetResouce(string path) => mResources.Find(resource => resource.Path == path);
    /// <summary>
    /// The index is the path's place in GetResourcePath, as resources arrive in the order they were
    /// asked for. It is valid only while loaded.
    /// </summary>
    public Resource GetResouce(int index) => mResources[index];
    public SceneObject? GetPrefab(int index) => mResources[index].Prefab;

    protected virtual void OnResLoaded() { }

    /// <summary>What it needs.</summary>
    protected virtual List<string>? GetResourcePath() => null;
}
