namespace Motor;

/// <summary>What a file names is damaged. The log has told so once, and nobody repeats it.</summary>
internal sealed class DamagedAssetException : Exception;
