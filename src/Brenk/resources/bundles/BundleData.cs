namespace Brenk;

/// <summary>
/// A bundle: which file it is read from, how far its loading is, and how many assets hold it. When none does any more it
/// stays open for a while.
/// </summary>
public sealed class BundleData : RefCounter, IPoolableObject
{
    const int MostTries = 3;

    // Frames between two downloads that fail. They get more, so that the server is not asked all the time.
    const int ShortestPause = 5, LongestPause = 1000;

    Request<AssetStore>? mRequest;
    bool mIsCopyDamaged;
    int mFails, mDownloads, mRetryAt, mPause = ShortestPause;

    public string AbFileName { get; private set; } = "";
    public BundleType BundleType { get; private set; }

    /// <summary>All other bundles that have to be open with it.</summary>
    public string[] Dependences { get; private set; } = [];

    public AssetState AssetState { get; private set; }

    public bool IsDownloading => AssetState is AssetState.Download or AssetState.DownloadFail;

    /// <summary>Null until it is open, and for ever when it cannot be opened.</summary>
    public AssetStore? Bundle { get; private set; }

    /// <summary>Since when nobody holds it; null while somebody does.</summary>
    public DateTime? UnUseTime { get; private set; }

    string PersistentDataBundlePath => UtilPath.GetLocalPath(AbFileName, FolderType.PersistentDataPath);
    string StreamAssetBundlePath => UtilPath.GetLocalPath(AbFileName, FolderType.ABStreamingAsset);

    public void Set(string abFileName, BundleType type, string[] dependences) => (AbFileName, BundleType, Dependences) = (abFileName, type, dependences);

    public override void Retain()
    {
        base.Retain();
        UnUseTime = null;
    }

    protected override void OnZeroRef() => UnUseTime = Clock.Local;

    /// <summary>Begins to open it: the downloaded file, else the one that came with the game. What did not come with it is downloaded first.</summary>
    public void LoadAsync()
    {
        if (Bundle != null || mRequest != null || AssetState is AssetState.Download or AssetState.GivenUp)
            return;

        if (!mIsCopyDamaged && UtilFile.IsExistFile(PersistentDataBundlePath))
            Open(PersistentDataBundlePath);
        else if (AssetMgr.Instance.ActionIsDelete(AbFileName))
            DownloadAgain();
        else
            Open(StreamAssetBundlePath);
    }

    /// <summary>Opens it within the call, unless it would have to be downloaded.</summary>
    public void LoadSync()
    {
        Bundle ??= AssetStore.OpenBundle(PersistentDataBundlePath) ?? AssetStore.OpenBundle(StreamAssetBundlePath);
        if (Bundle != null && mRequest == null)
            AssetState = AssetState.Loaded;
    }

    /// <summary>Asked by those who wait for it, once a frame: moves the loading on, and says whether it has ended.</summary>
    public bool IsFinishByAsync()
    {
        if (mRequest is { IsOver: true })
            TakeBundle(mRequest.Result);
        else if (AssetState == AssetState.Downloaded)
            LoadAsync();
        else if (AssetState == AssetState.DownloadFail && Clock.Frame > mRetryAt)
            DownloadRes();
        return AssetState is AssetState.Loaded or AssetState.GivenUp;
    }

    void Open(string file)
    {
        AssetState = AssetState.WaitAssetBundle;
        mRequest = AssetStore.OpenBundleLater(file);
        AssetMgr.Instance.ActionRecordAssetBundle?.Invoke(AbFileName);
    }

    void TakeBundle(AssetStore? opened)
    {
        mRequest = null;
        if (Bundle == null)
            Bundle = opened;
        else
            opened?.Close(withAssets: true);        // somebody who could not wait was quicker

        if (Bundle != null)
            AssetState = AssetState.Loaded;
        else
            TryAgain();
    }

    // Another program may have kept the file shut. After a few times it is damaged: a download is thrown away.
    void TryAgain()
    {
        mFails++;
        if (mFails < MostTries)
        {
            LoadAsync();
            return;
        }

        mFails = 0;
        if (mIsCopyDamaged || !UtilFile.IsExistFile(PersistentDataBundlePath))
        {
            GiveUp();
            return;
        }

        Logger.LogError($"The download {PersistentDataBundlePath} is damaged and deleted.");
        mIsCopyDamaged = true;
        UtilFile.DeleteFile(PersistentDataBundlePath);
        AssetMgr.Instance.ActionDamaged?.Invoke(AbFileName);
        LoadAsync();
    }

    // No network is waited for. What has come some times and was of no use would come like that for ever.
    void DownloadAgain()
    {
        if (mDownloads < MostTries)
            DownloadRes();
        else
            GiveUp();
    }

    void GiveUp()
    {
        AssetState = AssetState.GivenUp;
        Logger.LogError($"The bundle {AbFileName} is missing or damaged. The game goes on without what is in it.");
    }

    void DownloadRes()
    {
        AssetState = AssetState.Download;
        try
        {
            AssetMgr.Instance.ActionDownload(AbFileName, UtilPath.GetLocalPath(AbFileName, FolderType.Remote), PersistentDataBundlePath, DownloadFinish);
        }
        catch
        {
            AssetState = AssetState.GivenUp;
            throw;
        }
    }

    void DownloadFinish(string url, string? error, string localPath, string abName)
    {
        AssetState = string.IsNullOrEmpty(error) ? AssetState.Downloaded : AssetState.DownloadFail;
        mIsCopyDamaged = false;
        if (AssetState == AssetState.Downloaded)
        {
            mDownloads++;
            return;
        }

        mRetryAt = Clock.Frame + mPause;
        mPause = Math.Min(2 * mPause, LongestPause);
    }

    /// <summary>Closes it. Everything that was loaded from it goes along.</summary>
    public void UnLoadAsset()
    {
        Bundle?.Close(withAssets: true);
        Bundle = null;
    }

    public string GetPoolType() => ConstString.PoolBundle;
    public void InitPoolable(object? data) { }
    public void ResetPoolable(object? data) => Init();

    public void Remove()
    {
        Set("", BundleType.Root, []);
        (Bundle, mRequest, AssetState, UnUseTime) = (null, null, AssetState.None, null);
        (mIsCopyDamaged, mFails, mDownloads, mPause) = (false, 0, 0, ShortestPause);
    }

    public void Delete() { }
}
