/*
 * Opens the bundle that holds the dependency list and keeps the list in memory for lookups. Both
 * ways of loading retain the bundle in Hold and end in Read, at once or when IsFinishByAsync sees
 * that the bundle has ended. Until then, and when the list cannot be read, GetDependences gives an
 * empty array.
 */
namespace Brenk;

/// <summary>The list of which bundles need which. It is loaded once, before all others, and stays.</summary>
public sealed class AssetManifest : Resource
{
    const string Asset = "manifest.asset";

    BundleData mBundle = null!;
    BundleManifest? mManifest;

    public AssetManifest()
    {
        AssetLevel = AssetLevel.Blocking;
        Path = UtilPath.GetMotorManifestName();
    }

    /// <summary>All bundles that the named one needs, directly or not.</summary>
    public string[] GetDependences(string abName) => mManifest?.DependenciesOf(abName) ?? [];

    public override void LoadAsync()
    {
        Hold();
        mBundle.LoadAsync();
    }

    public override void LoadSync()
    {
        Hold();
        mBundle.LoadSync();
        Read();
    }

    public override bool IsFinishByAsync()
    {
        if (mBundle.IsFinishByAsync())
            Read();
        return AssetState == AssetState.Loaded;
    }

    void Hold()
    {
        mBundle = AssetBundleMgr.Instance.GetAndAddBundleData(Path, BundleType.Root);
        // No Release follows here, so UnUseTime stays null and CheckUnuseBundle passes this bundle
        // by.
        mBundle.Retain();
    }

    void Read()
    {
        mManifest = mBundle.Bundle?.Load(Asset) as BundleManifest;
        // Set even without a list; otherwise IsFinishByAsync would stay false and this blocking
        // asset would hold up the queue.
        AssetState = AssetState.Loaded;
        if (mManifest != null)
            Logger.LogNormal("finish manifest");
        else
            Logger.LogError($"{Path} tells nothing about bundles. What they need of each other will be missing.");
    }

    public override void UnLoadAsset() { }
    protected override void OnZeroRef() { }
    public override string GetPoolType() => throw new NotSupportedException();
    protected override IReadOnlyList<Sprite> LoadAllSprites() => throw new NotSupportedException();
}
