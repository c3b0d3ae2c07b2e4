namespace Brenk;

/// <summary>Plays sounds and music by the ids of their table.</summary>
[Lua]
public sealed partial class AudioMgr : SingletonMonoBehaviour<AudioMgr>
{
    // A sound counts as ended a little after its last tone.
    const float PLAY_TIME_OFFSET = 1;
    const float _audioFadeOutValuePerFrame = 1 / 90f;

    static readonly Dictionary<int, string> mPathCaches = [];

    // By their play ids, also those that still load.
    readonly Dictionary<int, AudioItem> mSounds = [];
    readonly SoundLimits mLimits = new();
    readonly SoundStock mStock = new();
    int mAutoId = 1;

    internal bool IsCloseBg { get; private set; }
    internal bool IsCloseSound { get; private set; }

    protected override void InitMono()
    {
        base.InitMono();
        mLimits.Load(mStock);
        Gamer.Get<CompTimer>()!.EveryFrame(1, OnFrameLogic);
    }

    internal static string GetPath(int audio)
    {
        if (!mPathCaches.TryGetValue(audio, out var path))
            mPathCaches[audio] = path = $"Audio/{audio}.ogg";
        return path;
    }

    /// <summary>The number of the sound that now plays; -1 when it was refused.</summary>
    public int PlayAudio(int id) => _playAudio(id, true);

    /// <summary>Also while sounds are off, unless that is to be checked.</summary>
    internal int _playAudio(int id, bool isCheck) => PlayAudioWithInterface(id, null, isCheck);

    /// <summary>Calls the function once when the sound has ended by itself.</summary>
    public int PlayAudioWithCallback(int id, LuaFunction? callback, bool isCheck) => PlayAudioWithInterface(id, new AudioLuaFunctionCallBack(callback), isCheck);
    internal int PlayAudioWithCallback(int id, GameVoidAction<object?> callback, bool isCheck) => PlayAudioWithInterface(id, new AudioCallBack(callback), isCheck);

    internal int PlayAudioWithInterface(int id, IAudioPlayCallBack? callback, bool isCheck)
    {
        var row = id == 0 ? null : FindRow(id);
        if (row is { audio: > 0 })
            return PlaySound(GetPath(row.audio), (EAudioType)row.type, row.priority, isCheck, callback);

        Forget(callback);
        return -1;
    }

    static ConfigItemCfgAudio? FindRow(int id)
    {
        var row = ConfigMgr.GetAudioConfig().GetItemNoCheck(id);
        if (row == null)
            Logger.LogError($"没有txt音效配置{id}: there is no such sound in Art/audio/audio.json");
        return row;
    }

    /// <summary>A sound that is busy already gets a number, too, but is not heard twice unless its kind is <see cref="EAudioType.Add"/>.</summary>
    int PlaySound(string path, EAudioType type, int priority, bool isCheckClose, IAudioPlayCallBack? callback)
    {
        if (!CheckPlayByPriority(priority) || (IsCloseSound && isCheckClose))
        {
            Forget(callback);
            return -1;
        }

        var id = mAutoId++;
        if (type != EAudioType.Add && IsBusy(path))
        {
            Forget(callback);
            return id;
        }

        var item = new AudioItem(id, path) { Priority = priority, IsCheck = isCheckClose, Callback = callback, Limit = mLimits.Of(path) };
        mSounds[id] = item;
        GameMgr.Loader.LoadAsyncAsset(item.Limit?.Recordings.Next(path) ?? path, (res, _) => OnLoaded(item, res));
        return id;
    }

    void OnLoaded(AudioItem item, Resource res)
    {
        // Closed meanwhile.
        if (!mSounds.ContainsKey(item.Id))
            return;

        if (IsCloseSound && item.IsCheck)
            DestoryItem(item);
        else if (res.Obj is not AudioClip clip)
        {
            Logger.LogError($"error {res.Path} {res.Obj}");
            EndLater(item, 0);
        }
        else if (!mLimits.Take(item, mSounds))
            EndLater(item, 0);
        else
        {
            mStock.Keep(res);
            item.Limit?.Recordings.Heard(res.Path);
            CloseAudioByPriority(item.Priority);
            item.Play(Owner, res, volume: 1, loop: false);
            EndLater(item, clip.Length + PLAY_TIME_OFFSET);
        }
    }

    void EndLater(AudioItem item, float seconds) => Gamer.Get<CompTimer>()!.RunTime(seconds, _ => OnAudioCallback(item));

    void OnAudioCallback(AudioItem item)
    {
        if (!mSounds.ContainsKey(item.Id))
            return;

        Take(item);
        try
        {
            item.Callback?.DoCallBack();
        }
        finally
        {
            Forget(item.Callback);
        }
    }

    bool IsBusy(string path)
    {
        foreach (var sound in mSounds.Values)
        {
            if (sound.Path == path)
                return true;
        }

        return false;
    }

    /// <summary>Whether nothing more important is heard. 0 stands beside the order.</summary>
    bool CheckPlayByPriority(int priority)
    {
        if (priority == 0)
            return true;

        foreach (var sound in mSounds.Values)
        {
            if (sound.Source != null && sound.Priority > priority)
                return false;
        }

        return true;
    }

    void CloseAudioByPriority(int priority)
    {
        foreach (var sound in mSounds.Values)
        {
            if (sound.Source != null && sound.Priority != 0 && sound.Priority < priority)
                DestoryItem(sound);
        }
    }

    /// <summary>The sound of a button with that picture.</summary>
    internal void PlayBySpriteName(string? name)
    {
        if (!string.IsNullOrEmpty(name) && ConfigMgr.GetConfigCfgSpriteAudio().GetItemNoCheck(name) is { } row)
            _playAudio(row.audioID, true);
    }

    /// <summary>Ends one sound or piece of music, by the number it got when it was played.</summary>
    public void CloseByAutoID(int id)
    {
        if (Bg?.Id == id)
            EndBg();
        else if (PrevBg?.Id == id)
            ClosePrevBg();
        else if (mSounds.TryGetValue(id, out var sound))
            DestoryItem(sound);
    }

    /// <summary>Ends one sound with that audio id, and all that still load.</summary>
    public void CloseAudioId(int id)
    {
        var path = GetPath(ConfigMgr.GetAudioConfig().GetItemNoCheck(id)?.audio ?? id);
        var isClosed = false;
        foreach (var sound in mSounds.Values)
        {
            if (sound.Path != path || (sound.Source != null && isClosed))
                continue;

            isClosed |= sound.Source != null;
            DestoryItem(sound);
        }
    }

    public void FadeByAutoID(int id)
    {
        if (mSounds.TryGetValue(id, out var sound))
            sound.IsFading = true;
    }

    public void CloseSound() => IsCloseSound = true;
    public void OpenSound() => IsCloseSound = false;

    void OnFrameLogic(object? data)
    {
        FadeOutPrevBg();
        BgFadeRecoverLogic();
        foreach (var sound in mSounds.Values)
        {
            if (!sound.IsFading || sound.Source == null)
                continue;

            sound.Source.Volume -= _audioFadeOutValuePerFrame;
            if (sound.Source.Volume <= 0)
                DestoryItem(sound);
        }
    }

    /// <summary>Ends it before its time, so nobody is called.</summary>
    void DestoryItem(AudioItem sound)
    {
        Take(sound);
        Forget(sound.Callback);
    }

    void Take(AudioItem sound)
    {
        mSounds.Remove(sound.Id);
        sound.Stop();
    }

    static void Forget(IAudioPlayCallBack? callback) => (callback as IDisposable)?.Dispose();
}
