namespace Brenk;

/// <summary>
/// Knows everything that is loaded, by its path, and loads what is asked for: so much at a time, each thing once however
/// many ask for it. What nobody holds any more is unloaded at once; only bundles stay for a while.
/// </summary>
public sealed class AssetMgr : QSingleton<AssetMgr>
{
    const int AssetCapacity = 50;

    readonly Dictionary<string, Resource> mAssets = [];
    readonly Queue<Resource> mLoadingQueue = [];

    // Emptied when all of them have ended; until then the place of one that has ended stays, as null.
    readonly List<Resource?> mCurrentLoading = [];

    // These wait for a download and keep nobody else waiting.
    readonly List<Resource> mDownloading = [];
    Routine? mTask;
    bool mIsBlock;

    /// <summary>Starts a routine on somebody who lives as long as the game.</summary>
    public Func<IEnumerator<Wait?>, Routine> ActionCoroutine { get; set; } = _ => throw new InvalidOperationException("Nobody runs the loading yet.");

    /// <summary>The name of the bundle that holds a file.</summary>
    public Func<string, string> ActionGetABFile { get; set; } = UtilPath.GetAssetBundleFile;

    /// <summary>Whether a bundle did not come with the game and has to be downloaded.</summary>
    public Func<string, bool> ActionIsDelete { get; set; } = _ => false;

    /// <summary>Downloads a bundle: its name, where from, where to, and whom to tell.</summary>
    public Action<string, string, string, BundleDownloaded> ActionDownload { get; set; } = (name, _, _, _) => throw new InvalidOperationException($"Nobody downloads {name} yet.");

    /// <summary>Told which bundle is about to be opened.</summary>
    public Action<string>? ActionRecordAssetBundle { get; set; }

    /// <summary>Told which download was damaged and deleted, so that the next update fetches it again.</summary>
    public Action<string>? ActionDamaged { get; set; }

    /// <summary>How many things are loaded or being loaded.</summary>
    public int Count => mAssets.Count;

    static ResourceStorageType StorageType => Settings.StorageType;

    /// <summary>Begins with nothing, also when the engine has been started anew.</summary>
    public void Init()
    {
        Resource.OnZeroRefAsset = OnZeroRefAsset;
        mAssets.Clear();
        mLoadingQueue.Clear();
        mCurrentLoading.Clear();
        mDownloading.Clear();
        (mTask, mIsBlock) = (null, false);
        AssetBundleMgr.Instance.Dispose();
        ManifestMgr.Instance.Dispose();
        ObjectPoolMgr.Instance.SetCapacity(ConstString.PoolAssetAB, AssetCapacity);
        Logger.LogNormal($"mDefaultType {StorageType} max loading count {Settings.MaxAssetBundleLoadCount}");
    }

    public Resource? GetAssetByCache(string path) => mAssets.GetValueOrDefault(path);
    public Resource? GetCacheAndLoaded(string path) => GetAssetByCache(path) is { IsLoaded: true } asset ? asset : null;

    /// <summary>Whether somebody waits for a file that has to be downloaded first: it may never come.</summary>
    public bool IsDownloading(string path) => GetAssetByCache(path) is { IsDownloading: true };

    /// <summary>Calls back when it is there: within the call when it is already.</summary>
    public void LoadAsync(string path, FileType fileType, LoadHandler callback, object? data)
    {
        var asset = GetAssetByCache(path);
        if (asset is { IsLoaded: true })
        {
            asset.Retain();
            try
            {
                callback(asset, data);
            }
            finally
            {
                asset.Release();
            }

            return;
        }

        if (asset == null)
        {
            asset = NetAsset(path, fileType);
            mLoadingQueue.Enqueue(asset);
        }

        asset.AddCallback(callback, data);
        if (UtilPath.IsScene(path))
            asset.AssetLevel = AssetLevel.Blocking;
        StartTask();
    }

    /// <summary>Loads something that others cannot ask for by its path.</summary>
    public void LoadAsync(Resource asset)
    {
        mLoadingQueue.Enqueue(asset);
        StartTask();
    }

    /// <summary>Loads within the call. What others wait for is made ready now, and they get it in time.</summary>
    public Resource LoadSync(string path, FileType fileType)
    {
        var asset = GetAssetByCache(path) ?? NetAsset(path, fileType);
        try
        {
            asset.LoadSync();
        }
        catch (Exception e)
        {
            GiveUp(asset, e);
        }

        asset.mIsLoad |= asset.GetCallbacks().Count == 0;
        return asset;
    }

    Resource NetAsset(string path, FileType fileType)
    {
        Resource asset = StorageType switch
        {
            ResourceStorageType.Resources => ObjectPoolMgr.Instance.GetObject<AssetRes>(ConstString.PoolAssetRes),
            ResourceStorageType.PersistentDataPath_StreamingAsset => ObjectPoolMgr.Instance.GetObject<AssetABLocal>(ConstString.PoolAssetAB),
            _ => throw new NotSupportedException($"There is no way to load from {StorageType}."),
        };
        asset.Path = path;
        asset.mFileType = fileType;
        asset.mAssetType = StorageType;
        mAssets.Add(path, asset);
        return asset;
    }

    /// <summary>
    /// Whoever asks for it next gets it anew, also while others still hold the old one. A scene on its way does not come any
    /// more, and those who wait for it are told.
    /// </summary>
    public void Forget(string path)
    {
        if (GetAssetByCache(path) is not { } asset || (!asset.IsLoaded && asset.mFileType != FileType.Scene))
            return;

        mAssets.Remove(path);
        if (asset.AssetState != AssetState.WaitAssetBundle)     // bundles that are being opened need somebody who waits for them
            asset.AssetState = AssetState.Loaded;
    }

    void OnZeroRefAsset(Resource res)
    {
        // Read in between by somebody who could not wait, but others still wait for it.
        if (res.GetCallbacks().Count > 0)
            return;

        res.UnLoadAsset();
        if (GetAssetByCache(res.Path) == res)
            mAssets.Remove(res.Path);
        ObjectPoolMgr.Instance.DisposeObject(res);
    }

    /// <summary>Whether something is being loaded or waits for its turn. Downloads do not count: they may take for ever.</summary>
    public bool IsRunningTask() => mCurrentLoading.Count > 0 || mLoadingQueue.Count > 0;

    /// <summary>Whether nothing more can begin now.</summary>
    public bool IsFullQueue() => mCurrentLoading.Count >= Math.Max(1, Settings.MaxAssetBundleLoadCount) || mLoadingQueue.Count == 0 || mIsBlock;

    void StartTask()
    {
        if (mTask is not { IsOver: false })
            mTask = ActionCoroutine(StartLoadTask());
    }

    IEnumerator<Wait?> StartLoadTask()
    {
        // Everything that is asked for in this frame begins together.
        yield return Wait.EndOfFrame;

        while (IsRunningTask() || mDownloading.Count > 0)
        {
            while (!IsFullQueue())
                Start(mLoadingQueue.Dequeue());

            CheckIsFinish();
            yield return null;
        }
    }

    // The last one in the queue blocks, too: whoever comes later waits until all of these are done.
    void Start(Resource asset)
    {
        try
        {
            asset.LoadAsync();
        }
        catch (Exception e)
        {
            GiveUp(asset, e);
        }

        asset.Retain();
        mCurrentLoading.Add(asset);
        mIsBlock = asset.AssetLevel == AssetLevel.Blocking || mLoadingQueue.Count == 0;
    }

    void CheckIsFinish()
    {
        for (var i = mDownloading.Count - 1; i >= 0; i--)
        {
            if (mDownloading[i] is var asset && IsFinish(asset))
            {
                mDownloading.RemoveAt(i);
                Deliver(asset);
            }
        }

        for (var i = 0; i < mCurrentLoading.Count; i++)
        {
            if (mCurrentLoading[i] is not { } asset)
                continue;

            var isFinish = IsFinish(asset);
            if (!isFinish && !asset.IsDownloading)
                continue;

            mCurrentLoading[i] = null;
            if (isFinish)
                Deliver(asset);
            else
                mDownloading.Add(asset);
        }

        if (mCurrentLoading.TrueForAll(asset => asset == null))
        {
            mIsBlock = false;
            mCurrentLoading.Clear();
        }
    }

    static void Deliver(Resource asset)
    {
        asset.mIsLoad = true;
        asset.OnCallBack();
        asset.Release();
    }

    static bool IsFinish(Resource asset)
    {
        try
        {
            return asset.IsFinishByAsync();
        }
        catch (Exception e)
        {
            GiveUp(asset, e);
            return true;
        }
    }

    // The others go on loading, and those who wait for this one get it without its object.
    static void GiveUp(Resource asset, Exception e)
    {
        UtilReport.ReportError(e);
        asset.AssetState = AssetState.Loaded;
    }

    /// <summary>Lets go of every asset that nobody uses. Best when nothing is being loaded.</summary>
    public void UnusedAssets() => Assets.ForgetUnused();

    /// <summary>Writes down who is held how often.</summary>
    public void LogRef()
    {
        foreach (var (path, asset) in mAssets)
            Logger.LogError($"mAssets path {path} count {asset.RetainCount}");
    }
}
