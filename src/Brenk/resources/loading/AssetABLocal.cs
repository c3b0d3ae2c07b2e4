/*
 * Loads one file through bundles that it may share with other assets. HoldBundles retains them,
 * then AssetMgr asks IsFinishByAsync once a frame. When all have ended, LoadFromBundle starts a
 * scene, requests the object, or is done at once and leaves the object to the first read of Obj.
 * LoadSync opens the bundles within the call instead. UnLoadAsset gives the holds back before the
 * asset returns to its pool.
 */
namespace Brenk;

/// <summary>A file in a bundle. From its loading to its end it holds that bundle and all that this one needs.</summary>
public sealed class AssetABLocal : Resource
{
    readonly List<BundleData> mBundles = [];
    Request<object>? mBundleRequest;
    Request<bool>? mSceneRequest;

    /// <summary>
    /// A script "a/b.lua" is looked up as "Lua/Lua/a/b.txt"; other types keep their path.
    /// </summary>
    string LoadPath => mFileType == FileType.Lua ? "Lua/Lua/" + Path.Replace(".lua", ".txt") : Path;

    // Its own bundle comes after those that it needs.
    AssetStore? Bundle => mBundles.Count > 0 ? mBundles[^1].Bundle : null;

    // Most things are made when somebody looks at them for the first time. These take long, so they are made beforehand.
    bool IsLoadAsset => UtilPath.IsPrefab(Path) || UtilPath.IsAudio(Path) || Path.Contains("atlas/icon");

    public override object? Obj => mObj ??= LoadObj();

    object? LoadObj()
    {
        var loaded = Bundle?.Load(LoadPath);
        if (loaded == null && Bundle != null)
            Logger.LogError($"AssetABBase {Path} {UtilPath.GetAssetBundleAssetName(LoadPath)} BundleData {mBundles[^1].AbFileName} LoadPath {LoadPath}");
        return loaded;
    }

    /// <summary>Texts need nothing but themselves.</summary>
    public override string[] GetDependence() =>
        mFileType is FileType.Lua or FileType.Text ? [] : ManifestMgr.Instance.GetDependences(ManifestMgr.Instance.GetAbFileName(LoadPath));

    public override void LoadAsync()
    {
        // LoadSync may have ended it while it waited in the queue; going on would set it back to
        // waiting.
        if (AssetState == AssetState.Loaded)
            return;

        HoldBundles();
        mBundles.ForEach(bundle => bundle.LoadAsync());
        AssetState = AssetState.WaitAssetBundle;
    }

    /// <summary>Only for texts: everything else would keep the game waiting.</summary>
    public override void LoadSync()
    {
        if (AssetState == AssetState.Loaded)
            return;

        if (!UtilPath.IsLuaFile(Path) && !UtilPath.IsTxt(Path))
            Logger.LogError("error " + Path);

        HoldBundles();
        mBundles.ForEach(bundle => bundle.LoadSync());
        // One that is already on its way keeps its state, so that IsFinishByAsync still takes the
        // bundles' open requests and AssetMgr calls back those who wait.
        if (AssetState == AssetState.None)
            AssetState = AssetState.Loaded;
    }

    void HoldBundles()
    {
        // LoadSync may come after LoadAsync; a second pass would list and retain the same bundles
        // twice.
        if (mBundles.Count > 0)
            return;

        foreach (var name in GetDependence())
            Hold(name, BundleType.Dependence);
        Hold(LoadPath, BundleType.Root);
    }

    void Hold(string path, BundleType type)
    {
        var bundle = AssetBundleMgr.Instance.GetAndAddBundleData(path, type);
        bundle.Retain();
        mBundles.Add(bundle);
    }

    public override bool IsFinishByAsync()
    {
        switch (AssetState)
        {
            // A bundle that was given up counts as ended, too. TrueForAll stops at the first that
            // has not ended, so those behind it are moved on only in a later call.
            case AssetState.WaitAssetBundle when mBundles.TrueForAll(bundle => bundle.IsFinishByAsync()):
                LoadFromBundle();
                break;
            case AssetState.LoadFromBundle when mBundleRequest!.IsOver:
                mObj = mBundleRequest.Result;
                AssetState = AssetState.Loaded;
                break;
            case AssetState.LoadScene when mSceneRequest!.IsOver:
                AssetState = AssetState.Loaded;
                if (mSceneRequest.Result)
                    SetActiveScene();
                break;
        }

        return AssetState == AssetState.Loaded;
    }

    public override bool IsDownloading => AssetState == AssetState.WaitAssetBundle && mBundles.Exists(bundle => bundle.IsDownloading);

    /// <summary>
    /// A prefab whose bundle could not be opened ends as Loaded all the same, and those who wait
    /// for it get a null Obj.
    /// </summary>
    void LoadFromBundle()
    {
        // A scene that was released meanwhile is known no more.
        if (mFileType == FileType.Scene && AssetMgr.Instance.GetAssetByCache(Path) == this)
        {
            mSceneRequest = Scenes.Load(GetAbSceneName());
            AssetState = AssetState.LoadScene;
        }
        else if (IsLoadAsset && Bundle != null)
        {
            mBundleRequest = Bundle.LoadLater(LoadPath);
            AssetState = AssetState.LoadFromBundle;
        }
        else
            AssetState = AssetState.Loaded;
    }

    public override void UnLoadAsset()
    {
        mBundles.ForEach(bundle => bundle.Release());
        // The bundles stay open until AssetBundleMgr closes them. The empty list lets HoldBundles
        // retain anew when this object is reused.
        mBundles.Clear();
    }

    protected override IReadOnlyList<Sprite> LoadAllSprites() => Bundle?.Sprites(LoadPath) ?? [];

    public override string GetPoolType() => ConstString.PoolAssetAB;

    public override void Remove()
    {
        base.Remove();
        (mBundleRequest, mSceneRequest) = (null, null);
    }
}
