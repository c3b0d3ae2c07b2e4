namespace Brenk;

/// <summary>Fetches the files of an update, some more in each frame, and shows the player how much is left.</summary>
sealed class UpdateDownload
{
    const int DownloadCountPerFrame = 5;

    readonly Queue<string> mDownloadList = [];
    readonly Dictionary<string, string> mArrived = [];      // names and fingerprints: another try begins where this one ends
    int mRunning, mMissingSize, mArrivedSize;

    /// <summary>Why some of the files have not come; empty when all have.</summary>
    public string Error { get; private set; } = "";

    /// <summary>In KB: what has come since the start, also when the server has moved on from it, and what is still to come.</summary>
    public int Size => mArrivedSize + Model.GetDownloadList().Where(name => !HasArrived(name)).Sum(Model.GetSize);

    static ManifestModel Model => ManifestModel.Instance;

    bool HasArrived(string name) => mArrived.GetValueOrDefault(name) == Model.GetMDByRemote(name) && UpdateFolder.HasNew(name);

    public void Begin()
    {
        Logger.LogInfo("download Count " + Model.GetDownloadList().Count);
        mMissingSize = Model.GetTotalSize();
        Error = "";
        mDownloadList.Clear();
        foreach (var name in Model.GetDownloadList())
        {
            if (HasArrived(name))
                mMissingSize -= Model.GetSize(name);
            else
                mDownloadList.Enqueue(name);
        }

        if (mDownloadList.Count == 0 || NativePanel.Instance is not { } panel)
            return;

        panel.IsWait = true;
        panel.SetVersionText();
        panel.DownloadStartTime = Clock.Utc;
        ShowProgress();
    }

    /// <summary>Asked once a frame: asks for the next files, and says whether all have come or failed.</summary>
    public bool IsOver()
    {
        for (var i = 0; i < DownloadCountPerFrame && mDownloadList.TryDequeue(out var name); i++)
        {
            mRunning++;
            HttpManager.AsyncDownload(name, UtilPath.GetLocalPath(name, FolderType.Remote), UpdateFolder.PathOfNew(name), Model.GetMDByRemote(name), DownloadFinish, priority: true);
        }

        return mRunning == 0 && mDownloadList.Count == 0;
    }

    void DownloadFinish(string url, string? error, string localPath, string abName)
    {
        mRunning--;
        if (string.IsNullOrEmpty(error))
        {
            mArrived[abName] = Model.GetMDByRemote(abName);
            mMissingSize -= Model.GetSize(abName);
            mArrivedSize += Model.GetSize(abName);
            ShowProgress();
        }
        else
        {
            Error = error;
            Logger.Log($"task finish fail task diff manifest {error} {url} {localPath}");
        }
    }

    void ShowProgress() => NativePanel.Instance?.SetRemainSize(mMissingSize, Model.GetTotalSize());
}
