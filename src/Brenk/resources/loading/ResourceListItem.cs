namespace Brenk;

/// <summary>Things that are asked for together and handed over together.</summary>
sealed class ResourceListItem(string[] paths, LoadHandlers handler)
{
    int mLoaded;

    public void Load(object? data)
    {
        foreach (var path in paths)
            GameMgr.Loader.LoadAsyncAsset(path, OnLoad, data);
    }

    void OnLoad(Resource asset, object? data)
    {
        asset.Retain();
        mLoaded++;
        if (mLoaded < paths.Length)
            return;

        // All are held since they came, so all are there.
        var assets = Array.ConvertAll(paths, path => GameMgr.Loader.Load(path)!);
        try
        {
            handler([.. assets], data);
        }
        finally
        {
            foreach (var loaded in assets)
                loaded.Release();
        }
    }
}
