namespace Brenk;

/// <summary>How far the loading of an asset or of a bundle is.</summary>
public enum AssetState
{
    None = 0,

    /// <summary>A loose file or a scene is being read.</summary>
    LoadResource = 1,
    Loaded = 2,

    /// <summary>An asset waits for its bundles, a bundle for its file to be opened.</summary>
    WaitAssetBundle = 4,
    LoadFromBundle = 6,
    Download = 7,
    Downloaded = 10,
    LoadScene = 12,
    DownloadFail = 13,

    /// <summary>The bundle cannot be opened. Those who wait for it go on without.</summary>
    GivenUp = 16,
}
