/*
 * Turns path requests into calls on AssetMgr, choosing the file type on the way. Asynchronous
 * single loads pass their path through GetResourcePath, while lists go to a ResourceListItem,
 * which asks for its paths one by one through GameMgr.Loader. Texts and bytes are read within the
 * call by Read, which retains the asset only meanwhile.
 */
namespace Brenk;

/// <summary>Loads through <see cref="AssetMgr"/>.</summary>
public sealed class GameLoader : IResourceLoader
{
    static AssetMgr Assets => AssetMgr.Instance;

    public Resource? Load(string path) => Assets.GetCacheAndLoaded(path);

    public void LoadAsyncAsset(string path, LoadHandler handler, object? datas = null) =>
        LoadAsyncAssetByFileType(path, UtilPath.IsScene(path) ? FileType.Scene : FileType.Asset, handler, datas);

    public void LoadAsyncAssetByFileType(string path, FileType type, LoadHandler handler, object? datas = null) =>
        Assets.LoadAsync(GetResourcePath(path), type, handler, datas);

    /// <summary>
    /// Under that storage type "UI/Bag.txt" is looked up as "UI/Bagtxt.txt"; otherwise the path
    /// stays as given.
    /// </summary>
    public string? LoadText(string path)
    {
        // In bundles a table has another ending than a script, or "Bag.txt" could mean either.
        if (Settings.StorageType == ResourceStorageType.PersistentDataPath_StreamingAsset)
            path = path.Replace(".txt", "txt.txt");
        return Read(path, FileType.Text, asset => asset.GetTxt());
    }

    public byte[]? LoadBytes(string path) => Read(path, FileType.Lua, asset => asset.GetBytes());

    /// <summary>
    /// Releases the asset even if the read throws, so callers get the content and have no count to
    /// give back.
    /// </summary>
    static T? Read<T>(string path, FileType type, Func<Resource, T?> read) where T : class
    {
        var asset = Assets.LoadSync(path, type);
        asset.Retain();
        try
        {
            return read(asset);
        }
        finally
        {
            asset.Release();
        }
    }

    /// <summary>
    /// For null or an empty array the handler is not called; there is only the log entry.
    /// </summary>
    public void LoadAsyncAssetsByArray(string[]? assets, LoadHandlers handler, object? obj = null)
    {
        if (assets is { Length: > 0 })
            new ResourceListItem(assets, handler).Load(obj);
        else
            Logger.LogError("error LoadAsyncAssets path is null ");
    }

    public void LoadAsyncAssetsByList(List<string>? assets, LoadHandlers handler, object? o = null) =>
        LoadAsyncAssetsByArray(assets?.ToArray(), handler, o);

    public void Clear() { }

    public void ReleaseScene(string resPath)
    {
        Scenes.Unload(resPath);
        Assets.Forget(resPath);
    }

    // A path without an ending works with loose files only, so it is refused while there is somebody to mend it.
    static string GetResourcePath(string path) =>
        Settings.IsDebug && !path.Contains('.') ? throw new ArgumentException("没有后缀 " + path) : path;
}
