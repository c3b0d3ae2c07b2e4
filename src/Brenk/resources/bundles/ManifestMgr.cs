namespace Brenk;

/// <summary>Knows which bundle holds a file, and which others that bundle needs.</summary>
public sealed class ManifestMgr : QSingleton<ManifestMgr>
{
    readonly AssetManifest mManifest = new();

    public void Load(LoadHandler callback)
    {
        if (mManifest.IsLoaded)
            return;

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
