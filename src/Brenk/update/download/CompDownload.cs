/*
 * Puts a Download queue into a component: Download only hands a request on, and OnUpdate has to be
 * called regularly, because files are started and handlers told only from there.
 */
namespace Brenk;

/// <summary>The game's download queue, see <see cref="Brenk.Download"/>.</summary>
[ObjectSystem]
public sealed class CompDownload : SComponent, IUpdateComponent
{
    readonly Download mDownload = new();

    public void Download(string urlStr, string localPath, string md5, DownloadHandler? handler, DownloadProcessHandler? process, bool priority, long mostBytes = long.MaxValue) =>
        mDownload.DownloadFile(urlStr, localPath, md5, handler, process, priority, mostBytes);

    public void OnUpdate(float ts) => mDownload.OnUpdate(ts);

    protected override void OnDispose() { }
}
