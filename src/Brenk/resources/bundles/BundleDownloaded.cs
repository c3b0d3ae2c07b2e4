namespace Brenk;

/// <summary>Told when a bundle has been downloaded, or why not: the error is empty when all went well.</summary>
public delegate void BundleDownloaded(string url, string? error, string localPath, string abName);
