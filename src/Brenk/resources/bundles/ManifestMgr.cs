namespace Brenk;

/// <summary>Knows which bundle holds a file, and which others that bundle needs.</summary>
public sealed class ManifestMgr : QSingleton<ManifestMgr>
{
    readonly AssetManifest mManifest = new();

    /// <summary>Loads the list of bundles; calls back when it is there.</summary>
    public void Load(LoadHandler callback)
    {
        if (mManifest.IsLoaded)
        {
            callback(mManifest, null);
            return;
        }

        mManifest.AddCallback(callback, null);
        AssetMgr.Instance.LoadAsync(mManifest);
    }

    public string GetAbFileName(string path)
    {
        if (path != "")
            return AssetMgr.Instance.ActionGetABFile(path);

        Logger.LogError("error GetAssetBundleFile " + path);
        return "";
    }

    public string[] GetDependences(string abName) => mManifest.GetDependences(abName);
}
