namespace Brenk;

/// <summary>
/// Compares the game's files with the update server's and downloads what has changed. Whatever goes wrong on the way, the
/// player is told, and after a moment everything is compared anew: the server may have moved on. The game that is
/// installed stays as it is until the update is complete.
/// </summary>
public sealed class TaskDiffManifest : TaskBase
{
    readonly RetryPause mPause = new();
    readonly UpdateDownload mDownload = new();
    Action? mStep;      // null: all is done
    int mAccepted = -1;     // KB that the player has agreed to

    static ManifestModel Model => ManifestModel.Instance;

    protected override void OnStart() => mStep = GameSettings.IsResourceUpdate ? CompareMD5 : null;

    protected override bool IsWait()
    {
        if (mPause.IsOver() && mStep != null)
            Try(mStep);
        return mStep != null;
    }

    void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            UtilReport.ReportError(e);
            Retry("更新出错：" + e.Message);
        }
    }

    void Retry(string text)
    {
        NativePanel.Instance?.IsWait = false;
        Show(text);
        mPause.Begin();
        mStep = CompareMD5;
    }

    static void Show(string text) => NativePanel.Instance?.SetText(text);

    static void Wait() { }

    void CompareMD5()
    {
        RecordMgr.SendRecord(RecordMgr.TaskDiffManifest_RemoteMD5);
        Show("比对md5资源列表...");

        // The server may have withdrawn it meanwhile, and half of it would stay.
        if (UpdateFolder.IsHalfInstalled)
            Model.LoadInstalled();
        mStep = Wait;
        HttpManager.RequestHttp(UtilPath.GetManifestPath(FolderType.Remote, ManifestModel.MD5Name), OnMD5);
    }

    void OnMD5(int state, string? md5)
    {
        if (state != 0)
        {
            Retry("比对MD5文件_网络异常");
        }
        else if (string.IsNullOrEmpty(md5))
        {
            Retry("比对MD5文件异常");
        }
        else
        {
            Logger.LogInfo("OnRequestFinishedMd5 " + md5);
            Model.RemoteMd5 = md5;
            mStep = Model.IsSamveManifestMD5() && !Model.IsUpdated ? Finish : LoadRemote;
        }
    }

    void LoadRemote()
    {
        RecordMgr.SendRecord(RecordMgr.TaskDiffManifest_remote);
        Show("比对资源列表...");
        mStep = Wait;
        HttpManager.RequestHttp(UtilPath.GetManifestPath(FolderType.Remote, ManifestModel.ListName), OnRemote);
    }

    void OnRemote(int state, byte[]? list)
    {
        if (state != 0)
            Retry("获取比对文件_网络异常");
        else if (Settings.UpdateKey == "")
            Try(() => TakeRemote(list!));
        else
            HttpManager.RequestHttp(UtilPath.GetManifestPath(FolderType.Remote, ManifestModel.SignatureName), (_, signature) => Try(() => TakeSigned(list!, signature)));
    }

    void TakeSigned(byte[] list, byte[]? signature)
    {
        UpdateSignature.Check(list, signature);
        TakeRemote(list);
    }

    void TakeRemote(byte[] list)
    {
        Model.LoadRemote(list);
        mStep = Diff;
    }

    void Diff()
    {
        RecordMgr.SendRecord(RecordMgr.TaskDiffManifest_CheckLuaBundle);
        if (Model.IsDamaged(UtilPath.LuaAssetBundle))
            Model.Forget(UtilPath.LuaAssetBundle);

        RecordMgr.SendRecord(RecordMgr.TaskDiffManifest_Diff);
        Model.Diff();
        if (Model.GetDownloadList().Count > 0 && mDownload.Size > mAccepted && VersionRecord.GetValuInt("IsAutoUpdate", 1) != 1)
            Ask();
        else
            mStep = Download;
    }

    void Ask()
    {
        mStep = Wait;
        NativePanel.Instance?.SetSize(Model.GetTotalSizeStr());
        NativePanel.Instance?.ShowUpdate(() => (mStep, mAccepted) = (Download, mDownload.Size));
    }

    void Download()
    {
        RecordMgr.SendRecord(RecordMgr.TaskDiffManifest_Download);
        mDownload.Begin();
        mStep = GoOnDownloading;
    }

    void GoOnDownloading()
    {
        if (!mDownload.IsOver())
            return;

        if (mDownload.Error == "")
            mStep = UpdateManifest;
        else
            Retry("下载失败，稍后重试：" + mDownload.Error);
    }

    void UpdateManifest()
    {
        RecordMgr.SendRecord(RecordMgr.TaskDiffManifest_UpdateManifest);
        NativePanel.Instance?.IsWait = false;
        Show("更新资源列表...");
        Model.InstallUpdate();
        mStep = Finish;
    }

    void Finish()
    {
        RecordMgr.SendRecord(RecordMgr.TaskDiffManifest_Finish);
        UpdateFolder.Forget();
        Util.SetNotNewUser();
        mStep = null;
    }

    protected override void OnEnd()
    {
        try
        {
            CheckInstalled();
        }
        finally
        {
            UpdateFolder.EndTurn();
        }
    }

    // Scripts are run, so nobody may have changed them since they were downloaded. And all files are of one version.
    static void CheckInstalled()
    {
        if (!Model.IsDamaged(UtilPath.LuaAssetBundle) && !Model.LocalNames.Any(Model.IsMissing))
            return;

        Logger.LogError("Downloaded files are damaged or gone. The game starts as it came.");
        UpdateFolder.Drop();
        Model.LoadInstalled();
    }
}
