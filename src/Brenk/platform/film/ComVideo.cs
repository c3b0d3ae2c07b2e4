namespace Brenk;

/// <summary>Finds the file of a film, fetches it if it did not come with the game, and opens it.</summary>
public sealed class ComVideo
{
    VideoPlayer mComPlayer = null!;
    string mPath = "";
    VideoState mState = VideoState.close;

    enum VideoState
    {
        loading = 0,
        open = 1,
        close = 2,
    }

    static bool IsUpdated => GameSettings.StorageType == ResourceStorageType.PersistentDataPath_StreamingAsset;

    // Downloaded files have small letters only.
    string DownloadName => mPath.ToLowerInvariant();
    string LocalPath => UtilPath.GetLocalPath(DownloadName, FolderType.PersistentDataPath);

    public void SetData(string path, VideoPlayer player) => (mPath, mComPlayer) = (path, player);

    public void Load()
    {
        mState = VideoState.loading;
        if (UtilPath.IsInside(mPath) && IsUpdated && !IsHasInPeristentData() && ManifestModel.Instance.IsDelete(DownloadName))
            HttpManager.DownloadResByAbName(DownloadName, (_, _, _, _) => OnDownload());
        else
            OnLoad();
    }

    // What did not come is opened all the same: the player says what is wrong.
    void OnDownload()
    {
        if (mState == VideoState.loading)
            OnLoad();
    }

    void OnLoad()
    {
        mState = VideoState.open;
        mComPlayer.Open(GetPath());
    }

    bool IsHasInPeristentData() => IsUpdated && UtilFile.IsExistFile(LocalPath);

    // A path that leads elsewhere finds no film.
    string GetPath()
    {
        if (!UtilPath.IsInside(mPath))
            return "";
        return IsHasInPeristentData() ? LocalPath : $"{Folders.StreamingAssets}/ResourcesExternal/{mPath}";
    }

    public void UnLoad()
    {
        if (mState == VideoState.open)
            mComPlayer.Close();
        mState = VideoState.close;
    }
}
