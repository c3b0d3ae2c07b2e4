namespace Brenk;

/// <summary>A file that can be updated: its fingerprint, and its size in KB.</summary>
public sealed record ManifestInfo(string md5, int size);
