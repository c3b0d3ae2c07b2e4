namespace Brenk;

/// <summary>Told when a file has been downloaded, or why not: the error is empty when all went well.</summary>
[Lua]
public delegate void DownloadHandler(string url, string error, string localPath);

/// <summary>Told in every frame how many bytes have come, of how many; 0 as long as nobody knows.</summary>
public delegate void DownloadProcessHandler(string url, string error, string localPath, long size, long max);

/// <summary>A file on its way. Its bytes gather beside the place where it belongs.</summary>
public sealed class DownloadInfo : SComponent
{
    long mBytesReceived, mTotalBytesToReceive;

    public DownloadHandler? FinishHandler { get; set; }
    public DownloadProcessHandler? ProcessHandler { get; set; }
    public string Url { get; set; } = "";
    public string LocalPath { get; set; } = "";
    public string LocalTempPath => LocalPath + "Temp";

    /// <summary>What the file's fingerprint must be; empty when nobody knows.</summary>
    public string md5 { get; set; } = "";

    /// <summary>More bytes than these are no answer to the question.</summary>
    public long MostBytes { get; set; }

    /// <summary>Empty when all went well.</summary>
    public string Error { get; set; } = "";

    // Written by the thread that downloads, read by the main thread.
    public long BytesReceived { get => Volatile.Read(ref mBytesReceived); set => Volatile.Write(ref mBytesReceived, value); }
    public long TotalBytesToReceive { get => Volatile.Read(ref mTotalBytesToReceive); set => Volatile.Write(ref mTotalBytesToReceive, value); }

    protected override void OnDispose()
    {
        (FinishHandler, ProcessHandler) = (null, null);
        (Url, LocalPath, md5, Error) = ("", "", "", "");
        (BytesReceived, TotalBytesToReceive) = (0, 0);
    }
}
