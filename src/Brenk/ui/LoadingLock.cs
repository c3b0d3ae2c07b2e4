namespace Brenk;

/// <summary>
/// Locks the input while a screen's files load. What has to be downloaded first may never come, so the player is free as
/// soon as that shows.
/// </summary>
sealed class LoadingLock(List<string> files, Action onDownload)
{
    int mTimer;

    /// <summary>Whether the screen waits for a download.</summary>
    public bool IsDownloading { get; private set; }

    public void Begin()
    {
        IsDownloading = false;
        EventMgr.Instance.SetEnable(false);
        mTimer = Gamer.Get<CompTimer>()!.EveryFrame(1, _ => Look());
    }

    void Look()
    {
        if (!files.Exists(AssetMgr.Instance.IsDownloading))
            return;

        End();
        IsDownloading = true;
        onDownload();
    }

    public void End()
    {
        IsDownloading = false;
        if (mTimer == 0)
            return;

        Gamer.Get<CompTimer>()!.RemoveFrame(mTimer);
        mTimer = 0;
        EventMgr.Instance.SetEnable(true);
    }
}
