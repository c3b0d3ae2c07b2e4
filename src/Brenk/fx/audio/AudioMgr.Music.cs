namespace Brenk;

// Music: one track at a time, with a way back to those before.
public sealed partial class AudioMgr
{
    const float BG_FADE_DURATION = 2;

    readonly Stack<int> mBgIdStack = [];
    AudioItem? Bg, PrevBg;
    int mCurrentBgId, mPrevBgId;
    string mCurBgPath = "";

    // The tracks that were asked for, until they are there.
    readonly HashSet<string> mAwaitedPaths = [];
    float BgFadeOutStartTime, BgFadeOutStartVolume;
    float FadeInSeconds, FadeInSecondsTemp;

    // How loud the awaited track shall begin, when that was wished.
    float? mFirstVolume;

    /// <summary>Plays a track; the one before fades out. Those before that are forgotten if wished.</summary>
    public void PlayBgById(int id, bool isClearStack)
    {
        if (isClearStack)
            ClearBgStack();
        if (FindRow(id) is not { } row)
            return;

        mCurrentBgId = id;
        PlayBg(GetPath(row.audio), row.priority, id, row.OribgVolume);
    }

    void PlayBg(string path, int priority, int configId, float OribgVolume)
    {
        mCurBgPath = path;
        if (IsCloseBg)
            return;

        if (Bg is { IsPlaying: true } && Bg.Path == path)
        {
            mBgIdStack.Push(configId);
            mFirstVolume = null;        // no other one is awaited any more
            return;
        }

        mAwaitedPaths.Add(path);
        GameMgr.Loader.LoadAsyncAsset(path, (res, _) => OnBgLoaded(res, priority, configId, OribgVolume));
    }

    // Another track may have been asked for meanwhile, or none.
    void OnBgLoaded(Resource res, int priority, int configId, float volume)
    {
        mAwaitedPaths.Remove(res.Path);
        if (res.Path != mCurBgPath || IsCloseBg)
            return;

        if (res.Obj is not AudioClip)
        {
            Logger.LogError($"error {res.Path} {res.Obj}");
            (mCurrentBgId, mCurBgPath, mFirstVolume) = (Bg?.ConfigId ?? 0, Bg?.Path ?? "", null);      // what was heard is wanted again
            OpenBg();
            return;
        }

        // It was asked for twice while it loaded.
        if (Bg is { IsPlaying: true } && Bg.Path == res.Path)
        {
            mBgIdStack.Push(configId);
            return;
        }

        CloseBgAudio();
        Bg = new AudioItem(mAutoId++, res.Path) { Priority = priority, ConfigId = configId };
        Bg.Play(Owner, res, Math.Min(volume, mFirstVolume ?? 1), loop: true);
        mFirstVolume = null;
        mBgIdStack.Push(configId);
    }

    /// <summary>Back to the track before this one.</summary>
    public void PlayPrevAudio()
    {
        if (mBgIdStack.Count <= 1)
            return;

        mBgIdStack.Pop();
        PlayBgById(mBgIdStack.Pop(), false);
    }

    /// <summary>The track that was heard last before this one, again.</summary>
    public void PlayPrevBg()
    {
        if (mPrevBgId > 0)
            PlayBgById(mPrevBgId, false);
    }

    internal void ClearBgStack() => mBgIdStack.Clear();

    /// <summary>Fades the music out.</summary>
    public void CloseBgAudio()
    {
        if (Bg == null)
            return;

        ClosePrevBg();
        (PrevBg, Bg) = (Bg, null);
        mPrevBgId = PrevBg.ConfigId;
        BgFadeOutStartTime = Clock.Real;
        BgFadeOutStartVolume = PrevBg.Source!.Volume;
    }

    void FadeOutPrevBg()
    {
        if (PrevBg?.Source is not { } source)
            return;

        if (source.Volume <= 0)
            ClosePrevBg();
        else
            source.Volume = BgFadeOutStartVolume * (1 - Numbers.Clamp01((Clock.Real - BgFadeOutStartTime) / BG_FADE_DURATION));
    }

    void ClosePrevBg()
    {
        PrevBg?.Stop();
        PrevBg = null;
    }

    void EndBg()
    {
        Bg?.Stop();
        Bg = null;
    }

    /// <summary>Switches music off.</summary>
    public void CloseBg()
    {
        IsCloseBg = true;
        Bg?.Source!.Stop();
        ClosePrevBg();
    }

    /// <summary>Switches music on again: the track that was asked for last. It comes in softly.</summary>
    public void OpenBg()
    {
        IsCloseBg = false;
        var isWanted = Bg != null && (Bg.ConfigId == mCurrentBgId || mCurrentBgId == 0);
        if (Bg is { IsPlaying: true } || (!isWanted && mCurrentBgId == 0))
            return;

        SetFadeInSeconds(BG_FADE_DURATION);
        if (isWanted)
        {
            Bg!.Source!.Volume = 0;
            Bg.Source.Play();
            mFirstVolume = null;
        }
        else
        {
            mFirstVolume = 0;
            if (!mAwaitedPaths.Contains(mCurBgPath))
                PlayBgById(mCurrentBgId, false);
        }
    }

    /// <summary>How loud the music is, or will begin.</summary>
    public float BgVolume => Bg is { IsPlaying: true } ? Bg.Source!.Volume : mFirstVolume ?? 1;

    /// <summary>What is not heard yet begins so loud, but never louder than its row says.</summary>
    public void SetBgVolume(float volume)
    {
        if (Bg is { IsPlaying: true })
            Bg.Source!.Volume = volume;
        if (Bg is not { IsPlaying: true } || Bg.Path != mCurBgPath)
            mFirstVolume = volume;
    }

    /// <summary>Raises the music to its full volume, in so many seconds. It never makes it quieter: lower the volume first.</summary>
    public void SetFadeInSeconds(float seconds) => FadeInSeconds = FadeInSecondsTemp = seconds;

    /// <summary>One step of that. It waits for a track that is to begin with it.</summary>
    public void BgFadeRecoverLogic()
    {
        if (Bg == null || mFirstVolume != null || FadeInSecondsTemp <= 0)
            return;

        FadeInSecondsTemp = Math.Max(0, FadeInSecondsTemp - Clock.Delta);
        var full = ConfigMgr.GetAudioConfig().GetItemNoCheck(Bg.ConfigId)?.OribgVolume ?? 1;
        Bg.Source!.Volume = Math.Max(Bg.Source.Volume, (FadeInSeconds - FadeInSecondsTemp) / FadeInSeconds * full);
    }
}
