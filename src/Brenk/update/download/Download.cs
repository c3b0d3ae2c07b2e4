using System.Collections.Concurrent;

namespace Brenk;

/// <summary>
/// Downloads files, those with priority first and only so many at a time. A file takes its place when it is whole and has
/// the right fingerprint; until then whatever was there stays.
/// </summary>
public sealed class Download
{
    const int HttpClientType = 1, OtherQueueType = 4;
    const int LongestTimeout = 4_294_967;       // longer ones no clock of the system can measure

    readonly Queue<DownloadInfo> mDownloadPriorityList = [];
    readonly Queue<DownloadInfo> mDownloadList = [];
    readonly List<DownloadInfo> mDownloading = [];
    readonly ConcurrentQueue<DownloadInfo> mDownloadFinish = [];
    readonly Dictionary<string, DownloadInfo> mAllDownload = [];
    readonly DownloadHttpClient mHttp = new();
    DownloadSocketClient? mSocket;

    public static int MaxDownload { get; private set; } = 40;

    /// <summary>Seconds in which a download has to come on, see <see cref="Patience"/>.</summary>
    public static int DownloadTimeout { get; private set; } = 20;

    public static void SetDownloadSize(int max, byte maxConnection, int downloadTimeout)
    {
        (MaxDownload, DownloadTimeout) = (Math.Max(1, max), Math.Clamp(downloadTimeout, 1, LongestTimeout));
        DownloadHttpClient.SetConnections(Math.Max((byte)1, maxConnection));
    }

    /// <summary>When the same file is on its way already, the new handler takes the place of the one before.</summary>
    public void DownloadFile(string urlStr, string localPath, string md5, DownloadHandler? handler, DownloadProcessHandler? process, bool priority, long mostBytes = long.MaxValue)
    {
        if (mAllDownload.TryGetValue(localPath, out var known))
        {
            known.FinishHandler = handler;
            return;
        }

        var info = SComponentFactory.Create<DownloadInfo>();
        (info.Url, info.LocalPath, info.md5, info.MostBytes) = (urlStr, localPath, md5, mostBytes);
        (info.FinishHandler, info.ProcessHandler) = (handler, process);
        mAllDownload.Add(localPath, info);
        (priority ? mDownloadPriorityList : mDownloadList).Enqueue(info);
    }

    public void OnUpdate(float ts)
    {
        StartSome(mDownloadPriorityList);
        StartSome(mDownloadList);
        foreach (var info in mDownloading.ToArray())
            Try(() => info.ProcessHandler?.Invoke(info.Url, info.Error, info.LocalPath, info.BytesReceived, info.TotalBytesToReceive));
        while (mDownloadFinish.TryDequeue(out var info))
            End(info);
    }

    void StartSome(Queue<DownloadInfo> waiting)
    {
        while (mDownloading.Count < MaxDownload && waiting.TryDequeue(out var info))
        {
            mDownloading.Add(info);
            Begin(info);
        }
    }

    // By itself, because a lambda in a loop costs an object in every frame, downloads or not.
    void Begin(DownloadInfo info)
    {
        IDownloadClient client = Settings.DownloadType is HttpClientType or OtherQueueType ? mHttp : mSocket ??= new();
        Task.Run(() => Run(info, client));
    }

    // Whoever is told may ask for the same file again.
    void End(DownloadInfo info)
    {
        mDownloading.Remove(info);
        mAllDownload.Remove(info.LocalPath);
        Try(() => info.FinishHandler?.Invoke(info.Url, info.Error, info.LocalPath));
        info.Dispose();
    }

    static void Try(Action call)
    {
        try
        {
            call();
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
        }
    }

    async Task Run(DownloadInfo info, IDownloadClient client)
    {
        try
        {
            UtilFile.CheckDirExistsForFile(info.LocalPath, "/");
            if (!IsThere(info))
            {
                await client.Fetch(info);
                Keep(info);
            }
        }
        catch (Exception e)     // the outside world can fail in any way
        {
            info.Error = e is OperationCanceledException ? $"too little has come in {DownloadTimeout} s" : e.Message;
            Logger.LogError($"df {info.Error} {Servers.Plain(info.Url)}");
            if (UtilFile.IsExistFile(info.LocalTempPath))
                UtilFile.DeleteFile(info.LocalTempPath);
        }

        mDownloadFinish.Enqueue(info);
    }

    // Fetched by an earlier start that was stopped before it needed the file.
    static bool IsThere(DownloadInfo info) =>
        info.md5 != "" && UtilFile.IsExistFile(info.LocalPath) && MD5Util.GetFileMD5(info.LocalPath) == info.md5;

    static void Keep(DownloadInfo info)
    {
        if (MustCheck(info) && MD5Util.GetFileMD5(info.LocalTempPath) != info.md5)
            throw new InvalidDataException("md5 is error");

        File.Move(info.LocalTempPath, info.LocalPath, overwrite: true);
    }

    // Scripts are run, so no server may spare them the check. Where the list is signed, it counts for every file.
    static bool MustCheck(DownloadInfo info) =>
        Settings.IsCheckMD5 && info.md5 != "" || Settings.UpdateKey != "" ||
        info.LocalPath.EndsWith("/" + UtilPath.LuaAssetBundle, StringComparison.OrdinalIgnoreCase);
}
