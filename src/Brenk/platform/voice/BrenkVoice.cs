namespace Brenk;

/// <summary>Voice messages as the scripts see them: their manager table hears how everything ended.</summary>
public sealed class BrenkVoice : SingletonMonoBehaviour<BrenkVoice>
{
    const int UpLoadWaitTime = 10000, DownLoadWaitTime = 10000;     // milliseconds

    readonly Dictionary<string, string> mDictID2Path = [], mDictPath2Text = [];

    string mAppID = "", mAppKey = "", mOpenID = "";
    LuaTable? mLuaVoiceMgr;
    VoiceEngine? mVoiceengine;
    int mTimer = -1;
    eState mState;

    enum eState
    {
        None = 0,
        Inited = 1,
        AfterFirstPool = 2,
        Start = 3,
        Stop = 4,
    }

    VoiceEngine Service => mVoiceengine ?? throw new InvalidOperationException("Voice messages begin with InitVoice.");

    public int Volume
    {
        get;
        set
        {
            field = value;
            SetSpeakerVolume(value);
        }
    } = 600;

    /// <summary>Messages lie below it, in a folder for each player.</summary>
    public string FilePath { get; private set; } = "";

    public void Init(string openID, string appID, string appKey, LuaTable luaVoiceMgr)
    {
        if (mLuaVoiceMgr != luaVoiceMgr)
            mLuaVoiceMgr?.Dispose();
        UploadRecordedFile("");     // nobody could end it afterwards
        SetState(eState.None);
        (mOpenID, mAppID, mAppKey, mLuaVoiceMgr) = (openID, appID, appKey, luaVoiceMgr);
        StopRoutines();
        StartRoutine(StartInit());
        Tell("InitCallback", mOpenID, mAppID, mAppKey);
    }

    IEnumerator<Wait?> StartInit()
    {
        mVoiceengine ??= new VoiceEngine(Owner.Add<AudioSource>())
        {
            OnUploaded = OnUploaded,
            OnDownloaded = OnDownloaded,
            OnPlayed = OnPlayed,
            OnSpeechToText = OnSpeechToText,
        };
        FilePath = Folders.PersistentData;
        mVoiceengine.SetAppInfo(mAppID, mAppKey, mOpenID);
        yield return null;

        SetState(eState.Inited);
        yield return Wait.Until(() => mState != eState.Inited);

        SetSpeakerVolume(Volume);
    }

    void SetState(eState state)
    {
        if (mState == state)
            return;

        UtilLog.LogInfo($"{mState}, set to:{state}");
        mState = state;
    }

    // Voices may be switched on later.
    protected override void OnEnable() => mTimer = Gamer.Get<CompTimer>()!.EveryFrame(1, _ => Poll());

    protected override void OnDisable()
    {
        if (GameSettings.IsStarter)
            Gamer.Get<CompTimer>()!.RemoveFrame(mTimer);
    }

    protected override void OnQuit() => mVoiceengine?.Forget();

    void Poll()
    {
        if (!GameSettings.IsVoice || mState == eState.None || mVoiceengine == null)
            return;

        mVoiceengine.Poll();
        if (mState == eState.Inited)
            SetState(eState.AfterFirstPool);
    }

    // Recording and sending

    /// <summary>Gives the path of the file that it will be.</summary>
    public string StartRecording()
    {
        if (!IsName(mOpenID))
        {
            Check("StartRecording", eVoiceCode.BadName);
            return "";
        }

        var path = $"{FilePath}/{mOpenID}/{Clock.Local.Ticks}.mp3";
        Check("StartRecording", Service.StartRecording(path));
        mState = eState.Start;
        return path;
    }

    /// <summary>The message is sent as soon as its text is known.</summary>
    public void StopRecording(string path) => EndRecording(isSent: true);

    /// <summary>In spite of its name: ends a recording that shall not be sent.</summary>
    public void UploadRecordedFile(string path)
    {
        if (mState == eState.Start)
            EndRecording(isSent: false);
    }

    void EndRecording(bool isSent)
    {
        Service.StopRecording(isSent);
        mState = eState.Stop;
    }

    void OnSpeechToText(eVoiceCode code, string text, string path)
    {
        if (Check("StopRecording", code))
        {
            mDictPath2Text[path] = text;
            Service.Upload(path, UpLoadWaitTime);
        }
        else
        {
            Tell("UploadCallback", path, "");       // scripts wait for it
        }
    }

    void OnUploaded(eVoiceCode code, string path, string fileID)
    {
        if (Check("UploadRecordedFile", code))
            mDictID2Path[fileID] = path;
        Tell("UploadCallback", path, fileID);
    }

    // Hearing others

    /// <summary>Gives the path of the file that it will be. The name comes from another player.</summary>
    public string DownloadRecordedFile(string fileID)
    {
        if (!IsName(mOpenID) || !IsName(fileID))
        {
            Check("DownloadRecordedFile", eVoiceCode.BadName);
            return "";
        }

        var path = $"{FilePath}/{mOpenID}/{fileID}.mp3";
        Service.Download(fileID, path, DownLoadWaitTime);
        return path;
    }

    void OnDownloaded(eVoiceCode code, string path, string fileID)
    {
        Check("DownloadRecordedFile", code);
        Tell("DownloadCallback", path, fileID);
    }

    public void PlayRecordedFile(string path) => Service.Play(Message(path));
    public void StopPlay() => Service.StopPlay();

    void OnPlayed(eVoiceCode code, string path)
    {
        Check("PlayRecordedFile", code);
        Tell("PlayCallback", code == eVoiceCode.PlayDone ? path : "");
    }

    /// <summary>Tells the scripts what was said in a message that this player has sent.</summary>
    public void VoiceToChianese(string fileID)
    {
        var text = "";
        if (!mDictID2Path.TryGetValue(fileID, out var path))
            Logger.LogError("path is null");
        else if (!mDictPath2Text.TryGetValue(path, out text))
            Logger.LogError("txt is null");
        Tell("SpeechToTextCallback", fileID, text ?? "");
    }

    /// <summary>In whole seconds.</summary>
    public int GetFileSecond(string path)
    {
        try
        {
            return (int)Mp3.Length(Message(path));
        }
        catch (Exception e)     // whatever is wrong with the file
        {
            Logger.LogError($"GetFileSecond is Error! ErrorCode:{eVoiceCode.BadFile} {e.Message}");
            return 0;
        }
    }

    /// <summary>How loud the player speaks, 0 to 1.</summary>
    public float GetVolumnPercent() => mVoiceengine == null ? 0 : Recorder.Level;

    public void SetSpeakerVolume(int value)
    {
        if (mVoiceengine == null)
            Logger.LogError("m_voiceengine is null!");
        else
            mVoiceengine.SetSpeakerVolume(value);
    }

    // Scripts could name any file of the machine, and some have no end. Without a name there is no file.
    string Message(string path) =>
        FilePath != "" && path.StartsWith(FilePath + '/', StringComparison.Ordinal) && UtilPath.IsInside(path[(FilePath.Length + 1)..]) ? path : "";

    // Names become names of files.
    internal static bool IsName(string name) => name != "" && name[0] != '.' && !name.Contains("..") &&
        name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_' or '.');

    bool Check(string what, eVoiceCode code)
    {
        if (code is eVoiceCode.Succ or > eVoiceCode.BadFile)
        {
            Logger.LogNormal($"Voice is Succ: {what}, {code}");
            return true;
        }

        Tell("OnVoiceError", $"{what}, {code}");
        return false;
    }

    void Tell(string function, params ReadOnlySpan<object?> values)
    {
        if (mLuaVoiceMgr is { IsDisposed: false })
            mLuaVoiceMgr.Call(function, values);
    }
}
