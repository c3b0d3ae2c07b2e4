namespace Brenk;

/// <summary>Knows all bundles that are open or being opened, and closes those that nobody has needed for a while.</summary>
public sealed class AssetBundleMgr : QSingleton<AssetBundleMgr>
{
    const int PoolCapacity = 50;

    readonly Dictionary<string, BundleData> mBundles = [];

    public AssetBundleMgr() => ObjectPoolMgr.Instance.SetCapacity(ConstString.PoolBundle, PoolCapacity);

    /// <summary>How many are used, or not any more.</summary>
    public int Count(BundleType type, bool isUsed) => mBundles.Values.Count(bundle => bundle.BundleType == type && bundle.UnUseTime == null == isUsed);

    /// <summary>The bundle that holds a file. It keeps the type that it was first asked for as.</summary>
    public BundleData GetAndAddBundleData(string path, BundleType type)
    {
        var name = ManifestMgr.Instance.GetAbFileName(path);
        if (mBundles.TryGetValue(name, out var bundle))
            return bundle;

        bundle = ObjectPoolMgr.Instance.GetObject<BundleData>(ConstString.PoolBundle);
        bundle.Set(name, type, ManifestMgr.Instance.GetDependences(name));
        mBundles.Add(name, bundle);
        return bundle;
    }

    /// <summary>Closes one bundle that has not been used for long enough. Those that others need stay until no other waits for its end.</summary>
    public void CheckUnuseBundle()
    {
        var type = IsAnyRootUnused() ? BundleType.Root : BundleType.Dependence;
        foreach (var bundle in mBundles.Values)
        {
            if (bundle.BundleType == type && Clock.Local - bundle.UnUseTime > TimeSpan.FromMilliseconds(Settings.DeleteUnUseTime))
            {
                Close(bundle);
                return;
            }
        }
    }

    bool IsAnyRootUnused()
    {
        foreach (var bundle in mBundles.Values)
        {
            if (bundle is { BundleType: BundleType.Root, UnUseTime: not null })
                return true;
        }

        return false;
    }

    // What was made from other bundles may point into this one, so they go along. None of them is in use, or this one would be, too.
    void Close(BundleData bundle)
    {
        foreach (var other in mBundles.Values.Where(other => other == bundle || other.UnUseTime != null && other.Dependences.Contains(bundle.AbFileName)).ToList())
        {
            other.UnLoadAsset();
            mBundles.Remove(other.AbFileName);
            ObjectPoolMgr.Instance.DisposeObject(other);
        }
    }
}
