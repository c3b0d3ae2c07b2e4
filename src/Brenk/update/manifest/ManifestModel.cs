namespace Brenk;

/// <summary>
/// The lists of all files that can be updated: those that are installed, and those that the update server has. What has
/// changed is downloaded before the game starts; bundles that did not come with it wait until they are needed.
/// </summary>
public sealed class ManifestModel : QSingleton<ManifestModel>
{
    public const string ListName = "NewManifest.txt", MD5Name = "NewManifestMD5.txt", SignatureName = ListName + ".sig";

    /// <summary>In place of a fingerprint: the file has to be downloaded again.</summary>
    public const string FetchAgain = "1";

    const int KBPerMB = 1024;

    readonly List<string> mNeedList = [];
    readonly List<string> mOutdated = [];
    Dictionary<string, ManifestInfo> mLocalMd5Data = [];
    Dictionary<string, ManifestInfo> mRemoteMd5Data = [];
    Dictionary<string, ManifestInfo>? mShippedMd5Data;
    int mNeedSize;

    public DelResModel DelResModel { get; } = new();

    /// <summary>The fingerprints of whole lists: of the one that came with the game, and of the server's.</summary>
    public string LocalMD5 { get; set; } = "";
    public string RemoteMd5 { get; set; } = "";

    /// <summary>The names of all files that the game can have.</summary>
    public IEnumerable<string> LocalNames => mLocalMd5Data.Keys;

    /// <summary>Whether files of an update are in use.</summary>
    public bool IsUpdated { get; private set; }

    /// <summary>
    /// Reads what is installed: the list of the last update, else the one that came with the game. An update that was stopped
    /// while it took its place is finished first, and one for another release is dropped.
    /// </summary>
    public void LoadInstalled()
    {
        // Without it everything is compared.
        var md5 = UtilPath.GetManifestPath(FolderType.ABStreamingAsset, MD5Name);
        LocalMD5 = UtilFile.IsExistFile(md5) ? UtilFile.ReadFile(md5) : "";
        if (!UpdateFolder.IsFor(LocalMD5))
            UpdateFolder.Drop();
        UpdateFolder.FinishInstalling();

        var list = UtilPath.GetManifestPath(FolderType.ABStreamingAsset, ListName);
        mShippedMd5Data = Load(list);
        var updated = Load(UtilPath.GetManifestPath(FolderType.PersistentDataPath, ListName));
        IsUpdated = updated != null;
        mLocalMd5Data = updated ?? mShippedMd5Data ?? throw new InvalidDataException($"{list} is missing or damaged.");

        // Without a list nobody knows which version the files of an update belong to.
        if (!IsUpdated && LocalNames.Any(name => !IsDelete(name) && IsDownloaded(name)))
            UpdateFolder.Drop();
        UpdateFolder.BeginFor(LocalMD5);
    }

    static bool IsDownloaded(string name) => UtilFile.IsExistFile(UtilPath.GetLocalPath(name, FolderType.PersistentDataPath));

    static Dictionary<string, ManifestInfo>? Load(string path)
    {
        try
        {
            return UtilFile.IsExistFile(path) ? ManifestFormat.Read(UtilFile.ReadFileContent(path)) : null;
        }
        catch (Exception e)
        {
            Logger.LogError($"{path} cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Takes the server's list.</summary>
    public void LoadRemote(byte[] list) => mRemoteMd5Data = ManifestFormat.Read(list);


    public ManifestInfo? GetManifestInfoByLocal(string name) => mLocalMd5Data.GetValueOrDefault(name);
    public ManifestInfo? GetManifestInfoByRemote(string name) => mRemoteMd5Data.GetValueOrDefault(name);
    public string GetMDByLocal(string name) => GetManifestInfoByLocal(name)?.md5 ?? "";
    public string GetMDByRemote(string name) => GetManifestInfoByRemote(name)?.md5 ?? "";

    /// <summary>What the server says about a file, else what is installed.</summary>
    public ManifestInfo? GetInfo(string name) => GetManifestInfoByRemote(name) ?? GetManifestInfoByLocal(name);

    /// <summary>In KB.</summary>
    public int GetSize(string name) => GetInfo(name)?.size ?? 1;

    public bool IsSamveManifestMD5() => LocalMD5 == RemoteMd5;

    public bool IsDownloadFile(string name) => (IsSamveManifestMD5() ? mLocalMd5Data : mRemoteMd5Data).ContainsKey(name);

    /// <summary>Whether a bundle did not come with the game.</summary>
    public bool IsDelete(string path) =>
        VersionRecord.GetBoolStr("AllResourceDelete") ? !path.Contains(UtilPath.LuaAssetBundle) : DelResModel.IsDelete(path);

    /// <summary>The bundles that did not come with the game and have not been downloaded yet.</summary>
    public Queue<string> GetDeleteList(int count)
    {
        var missing = DelResModel.Deleted.Where(name => IsDownloadFile(name) && !IsDownloaded(name));
        return new Queue<string>(count < 1 ? missing : missing.Take(count));
    }

    /// <summary>Remembers at once that a file has another fingerprint.</summary>
    public void UpdateMD5(string name, string md5)
    {
        if (GetManifestInfoByLocal(name) is not { } info)
            return;

        mLocalMd5Data[name] = info with { md5 = md5 };
        try
        {
            UtilFile.WriteFile(ManifestFormat.Write(mLocalMd5Data), UtilPath.GetManifestPath(FolderType.PersistentDataPath, ListName));
        }
        catch (Exception e)
        {
            Logger.LogError("error " + e.Message);
        }
    }

    /// <summary>A downloaded bundle was damaged and is gone. The next update brings it again; one that did not come with the game is fetched at once.</summary>
    public void Lose(string name)
    {
        if (!IsDelete(name))
            UpdateMD5(name, FetchAgain);
    }

    /// <summary>Whether a downloaded file is not what the list says, or the list does not say what it should be.</summary>
    public bool IsDamaged(string name)
    {
        var file = UtilPath.GetLocalPath(name, FolderType.PersistentDataPath);
        return UtilFile.IsExistFile(file) && GetMDByLocal(name) != MD5Util.GetFileMD5(file);
    }

    /// <summary>Whether a file of the last update is gone: in its place the game would read the older one that it came with.</summary>
    public bool IsMissing(string name) =>
        mShippedMd5Data != null && mShippedMd5Data.GetValueOrDefault(name)?.md5 != GetMDByLocal(name) && DelResModel.IsHas(name) && !IsDownloaded(name);

    /// <summary>Lets the next comparison find that a file is missing.</summary>
    public void Forget(string name) => mLocalMd5Data.Remove(name);

    /// <summary>Finds out what has changed: everything while updates are tested. What the server does not know any more stays.</summary>
    public void Diff()
    {
        mNeedList.Clear();
        mOutdated.Clear();
        mNeedSize = 0;
        foreach (var (name, info) in mRemoteMd5Data)
        {
            if (GameSettings.IsTestUpdate || info.md5 != GetMDByLocal(name) || IsMissing(name))
                AddDownloadFile(name);
        }

        Logger.Log("getsize " + mNeedSize);
    }

    void AddDownloadFile(string name)
    {
        if (!DelResModel.IsHas(name))
        {
            mOutdated.Add(name);
            return;
        }

        mNeedList.Add(name);
        mNeedSize += GetSize(name);
    }

    public IReadOnlyList<string> GetDownloadList() => mNeedList;

    /// <summary>In KB.</summary>
    public int GetTotalSize() => mNeedSize;

    public string GetTotalSizeStr() => $"资源大小：{(float)mNeedSize / KBPerMB:f2}M";

    /// <summary>Puts the changed files in place; all that are needed have been downloaded.</summary>
    public void InstallUpdate()
    {
        if (mNeedList.Count + mOutdated.Count == 0)
            return;

        var installed = new Dictionary<string, ManifestInfo>(mLocalMd5Data);
        foreach (var (name, info) in mRemoteMd5Data)
            installed[name] = info;
        UpdateFolder.BeginFor(LocalMD5);        // there may have been no room for that before

        // A download may have been deleted meanwhile. Its older file goes, too, so that it is found missing.
        var isThere = mNeedList.ToLookup(UpdateFolder.HasNew);
        UpdateFolder.Install(ManifestFormat.Write(installed), isThere[true], mOutdated.Concat(isThere[false]));
        (mLocalMd5Data, IsUpdated) = (installed, true);
    }
}
