/*
 * Start makes the list of names once and sets a timer; each tick passes over names that need no
 * download and requests the first one that does. When the list runs out, the timer is removed.
 * mTimer is 0 while none runs, and the list outlives Stop, so a later Start goes on where the last
 * one ended.
 */
namespace Brenk;

/// <summary>Downloads the bundles that did not come with the game while one plays, one at a time and with long pauses.</summary>
public sealed class DownloadTiming : QSingleton<DownloadTiming>
{
    const string FirstNames = "Config/NewGuideRes.txt";
    const int DownloadInterval = 10_000;        // milliseconds

    Queue<string>? mNames;
    int mTimer;

    public void Start()
    {
        if (mTimer != 0 || Settings.StorageType != ResourceStorageType.PersistentDataPath_StreamingAsset)
            return;

        mNames ??= FindNames();
        mTimer = Gamer.Get<CompTimer>()!.EveryTime(ConfigMgr.GetOtherConfig().GetInt("DownloadTime", DownloadInterval) / 1000f, _ => Run());
    }

    // A table may say what players need first.
    static Queue<string> FindNames()
    {
        var first = GameMgr.Loader.LoadText(FirstNames)?.Split(',') ?? [];
        Logger.Log("mDownloadListSortLevel " + first.Length);
        // Distinct keeps the first occurrence, so names from the table stay ahead of the others.
        return new Queue<string>(first.Concat(ManifestModel.Instance.LocalNames).Distinct());
    }

    public void Stop()
    {
        Gamer.Get<CompTimer>()?.RemoveTime(mTimer);
        mTimer = 0;
    }

    void Run()
    {
        var manifest = ManifestModel.Instance;
        while (mNames!.TryDequeue(out var name))
        {
            // Passed over for good: what was not left out of the game, what the server does not
            // list, and what is already there.
            if (!manifest.IsDelete(name) || manifest.GetMDByRemote(name) == "" || UtilFile.IsExistFile(UtilPath.GetLocalPath(name, FolderType.PersistentDataPath)))
                continue;

            HttpManager.DownloadResByAbname(name, manifest.GetMDByRemote(name), finish: null, priority: false);
            return;
        }

        Logger.Log("download timing finish");
        Stop();
    }
}
