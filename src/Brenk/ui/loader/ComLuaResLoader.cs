namespace Brenk;

/// <summary>Loads what one screen's script asks for and holds it until the screen goes. It calls each function once.</summary>
[Lua]
public sealed class ComLuaResLoader
{
    const int LoadsByFrame = 4;

    readonly List<Resource> mList = [];

    /// <summary>What is still loading is not wanted any more.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The function gets the resource.</summary>
    public void Load(string path, LuaFunction? function) =>
        GameMgr.Loader.LoadAsyncAsset(path, (resource, _) => Finish([resource], function, resource));

    internal void LoadInCS(string path, LoadHandler handler) =>
        GameMgr.Loader.LoadAsyncAsset(path, (resource, _) =>
        {
            if (IsDestroyed)
                return;

            Keep([resource]);
            handler(resource, handler);
        });

    /// <summary>Fills the table with the resources, in the order of their paths; the function gets it.</summary>
    public void LoadAssets(string[] paths, LuaTable resTable, LuaFunction? function) => LoadAll(paths, resources =>
    {
        using (resTable)
        {
            for (var i = 0; i < resources.Count && !IsDestroyed; i++)
                resTable.Set(i + 1, resources[i]);
            Finish(resources, function, resTable);
        }
    });

    public void LoadResources(string[] paths, LuaFunction? function) => LoadAll(paths, resources => Finish(resources, function));

    // Nothing to load is no reason to keep a screen waiting; the loader complains all the same.
    static void LoadAll(string[] paths, Action<List<Resource>> onLoad)
    {
        GameMgr.Loader.LoadAsyncAssetsByArray(paths, (resources, _) => onLoad(resources));
        if (paths.Length == 0)
            onLoad([]);
    }

    void Finish(List<Resource> resources, LuaFunction? function, params ReadOnlySpan<object?> values)
    {
        using (function)
        {
            if (IsDestroyed)
                return;

            Keep(resources);
            function?.Call(values);
        }
    }

    void Keep(List<Resource> resources)
    {
        resources.ForEach(resource => resource.Retain());
        mList.AddRange(resources);
    }

    /// <summary>Makes one object of each template for the pool, so that they are there when the screen needs them.</summary>
    public void InstantiateAllResOnce(string[] paths, LuaFunction? function) => Starter.Instance.StartRoutine(Instantiate(paths, function));

    IEnumerator<Wait?> Instantiate(string[] paths, LuaFunction? function)
    {
        using (function)
        {
            var loads = 0;
            foreach (var path in paths)
            {
                if (ModelPoolMgr.Instance.ContainKey(path))
                    continue;

                ModelPoolMgr.Instance.Load(path, ResourceRefType.Lua, ModelPoolMgr.JustUnload);
                loads++;
                if (loads % LoadsByFrame == 0)
                    yield return null;
            }

            if (!IsDestroyed)
                function?.Call();
        }
    }

    public void Clear()
    {
        foreach (var resource in mList)
            resource.Release();
        mList.Clear();
    }

    public void Destroy() => IsDestroyed = true;
}
