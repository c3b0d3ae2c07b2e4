namespace Brenk;

/// <summary>Things that are asked for together and handed over together.</summary>
sealed class ResourceListItem(string[] paths, LoadHandlers handler)
{
    // In the order of their paths. One may be known no more by then: a scene that was released meanwhile.
    readonly Resource[] mAssets = new Resource[paths.Length];
    int mLoaded;

    public void Load(object? data)
    {
        for (var i = 0; i < paths.Length; i++)
        {
            var place = i;
            GameMgr.Loader.LoadAsyncAsset(paths[i], (asset, _) => OnLoad(place, asset, data));
        }
    }

    void OnLoad(int place, Resource asset, object? data)
    {
        asset.Retain();
        mAssets[place] = asset;
        mLoaded++;
        if (mLoaded < paths.Length)
            return;

        try
        {
            handler([.. mAssets], data);
        }
        finally
        {
            foreach (var loaded in mAssets)
                loaded.Release();
        }
    }
}
