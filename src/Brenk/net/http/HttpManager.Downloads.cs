namespace Brenk;

// Files from the update server.
public static partial class HttpManager
{
    const int OtherQueueType = 4;

    // By the file's place: everybody who waits for it. The queue itself only knows the last one.
    static readonly Dictionary<string, List<BundleDownloaded>> mWaiting = [];

    /// <summary>Downloads a bundle to the place where the game looks for it.</summary>
    internal static void DownloadResByAbName(string abName, BundleDownloaded? finish)
    {
        var md5 = ManifestModel.Instance.GetMDByLocal(abName);
        UtilLog.LogInfo($"DownloadResByAbName {abName} {md5}");
        DownloadResByAbname(abName, md5, finish, priority: true);
    }

    internal static void DownloadResByAbname(string abName, string md5, BundleDownloaded? finish, bool priority, DownloadProcessHandler? onProcess = null) =>
        AsyncDownload(abName, UtilPath.GetLocalPath(abName, FolderType.Remote), UtilPath.GetLocalPath(abName, FolderType.PersistentDataPath), md5, finish, priority, onProcess);

    internal static void AsyncDownload(string abName, string url, string localUrl, BundleDownloaded? finish) =>
        AsyncDownload(abName, url, localUrl, ManifestModel.Instance.GetMDByLocal(abName), finish, priority: true);

    internal static void AsyncDownload(string abName, string url, string localUrl, string md5, BundleDownloaded? finish, bool priority, DownloadProcessHandler? onProcess = null)
    {
        var isComing = mWaiting.TryGetValue(localUrl, out var waiting);
        if (!isComing)
            mWaiting.Add(localUrl, waiting = []);
        if (finish != null)
            waiting!.Add(finish);
        if (isComing)
            return;

        // The queue that some servers ask for knows neither priority nor progress.
        if (Settings.DownloadType == OtherQueueType)
            (priority, onProcess) = (false, null);
        Gamer.Get<CompDownload>()!.Download(url, localUrl, md5, (_, error, _) => Finish(abName, url, localUrl, error), onProcess, priority, MostBytes(abName));
    }

    static void Finish(string abName, string url, string localUrl, string error)
    {
        mWaiting.Remove(localUrl, out var waiting);
        foreach (var finish in waiting!)
        {
            try
            {
                finish(url, error, localUrl, abName);
            }
            catch (Exception e)
            {
                UtilReport.ReportError(e);
            }
        }
    }

    // The list rounds sizes, but no file is far longer than it says.
    static long MostBytes(string abName) =>
        ManifestModel.Instance.GetInfo(abName) is { } info ? (2L * info.size + 1024) * 1024 : long.MaxValue;
}
