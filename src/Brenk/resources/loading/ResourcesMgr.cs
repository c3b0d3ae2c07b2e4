namespace Brenk;

/// <summary>Hands every wish on to the loader that is installed at the time.</summary>
public sealed class ResourcesMgr : IResourceLoader
{
    static IResourceLoader Loader => Manager.ResourceLoader;

    public Resource? Load(string path) => Loader.Load(path);
    public void LoadAsyncAsset(string path, LoadHandler handler, object? datas = null) => Loader.LoadAsyncAsset(path, handler, datas);
    public void LoadAsyncAssetByFileType(string path, FileType type, LoadHandler handler, object? datas = null) => Loader.LoadAsyncAssetByFileType(path, type, handler, datas);
    public string? LoadText(string path) => Loader.LoadText(path);
    public byte[]? LoadBytes(string path) => Loader.LoadBytes(path);
    public void LoadAsyncAssetsByArray(string[] assets, LoadHandlers handler, object? obj = null) => Loader.LoadAsyncAssetsByArray(assets, handler, obj);
    public void LoadAsyncAssetsByList(List<string> assets, LoadHandlers handler, object? o = null) => Loader.LoadAsyncAssetsByList(assets, handler, o);
    public void Clear() => Loader.Clear();
    public void ReleaseScene(string resPath) => Loader.ReleaseScene(resPath);

    /// <summary>Whether a picture can be shown now: its bundle came with the game or has been downloaded.</summary>
    public bool IsHasIcon(string resPath)
    {
        var bundle = AssetMgr.Instance.ActionGetABFile(resPath);
        return !AssetMgr.Instance.ActionIsDelete(bundle) || UtilFile.IsExistFile(UtilPath.GetLocalPath(bundle, FolderType.PersistentDataPath));
    }
}
