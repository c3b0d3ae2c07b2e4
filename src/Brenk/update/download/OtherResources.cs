namespace Brenk;

/// <summary>Downloads what did not come with the game, one file after another, while it is played.</summary>
sealed class OtherResources(Action<int> finish, Action<int, int, int> onProcess)
{
    // So many files may still be missing when the player is told that all are there: he need not wait for the last few.
    const int EnoughBut = 20;
    const float PauseAfterError = 1;

    /// <summary>Of one file, in KB.</summary>
    internal const int AverageSize = 500;

    // What is shown where everything is there already.
    internal const int Pretended = 2000;
    const int PretendedStep = 10;

    readonly Queue<string> mMissing = ManifestModel.Instance.GetDeleteList(-1);
    int mCount, mCurrent;
    float mTime, mNextTry;

    public static bool IsNeeded => GameSettings.StorageType == ResourceStorageType.PersistentDataPath_StreamingAsset;

    public IEnumerator<Wait?> Run() => IsNeeded ? Download() : Pretend();

    IEnumerator<Wait?> Download()
    {
        mCount = mMissing.Count;
        UtilLua.IsDownloading = true;
        yield return null;

        while (true)
        {
            mTime += Clock.Delta;
            if (Clock.Real >= mNextTry && mMissing.TryDequeue(out var name))
                HttpManager.DownloadResByAbname(name, ManifestModel.Instance.GetMDByLocal(name), OnDownloaded, priority: false);
            if (UtilLua.IsDownloading && mCurrent + EnoughBut >= mCount)
                Finish();
            if (mCurrent == mCount)
                yield break;
            yield return null;
        }
    }

    void OnDownloaded(string url, string? error, string localPath, string name)
    {
        if (string.IsNullOrEmpty(error))
        {
            mCurrent++;
            Report(inFirstSecond: 0);
            return;
        }

        Logger.LogError("DownloadOtherResource error url " + url);
        mMissing.Enqueue(name);
        mNextTry = Clock.Real + PauseAfterError;
    }

    IEnumerator<Wait?> Pretend()
    {
        UtilLua.IsDownloading = true;
        for (mCount = Pretended; mCurrent < mCount;)
        {
            mCurrent += PretendedStep;
            mTime += Clock.Delta;
            Report(inFirstSecond: mCurrent);
            yield return null;
        }

        Finish();
    }

    // The last number: how many come in a second.
    void Report(int inFirstSecond) => onProcess(mCurrent, mCount, mTime >= 1 ? mCurrent / (int)mTime : inFirstSecond);

    void Finish()
    {
        UtilLua.IsDownloading = false;
        finish(1);
    }
}
