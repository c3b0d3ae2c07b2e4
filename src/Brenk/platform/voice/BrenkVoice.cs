namespace Brenk;

/// <summary>Voice messages as the scripts see them: their manager table hears how everything ended.</summary>
public sealed class BrenkVoice : SingletonMonoBehaviour<BrenkVoice>
{
    const int UpLoadWaitTime = 10000, DownLoadWaitTime = 10000;     // milliseconds

    readonly Dictionary<string, string> _dictID2Path = [], _dictPath2Text = [];

    // Recordings that will be sent. Their text takes a while, and the next one may begin meanwhile.
    readonly HashSet<string> mToSend = [];
    string _appID = "", _appKey = "", _openID = "";
    LuaTable? _luaVoiceMgr;
    VoiceEngine? m_voiceengine;
    string mRecording = "";
    int _timer = -1;
    eState _state;

    enum eState
    {
        None = 0,
        Inited = 1,
        AfterFirstPool = 2,
        Start = 3,
        Stop = 4,
    }

    VoiceEngine Service => m_voiceengine ?? throw new InvalidOperationException("Voice messages begin with InitVoice.");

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
        if (_luaVoiceMgr != luaVoiceMgr)
            _luaVoiceMgr?.Dispose();
        UploadRecordedFile("");     // nobody could end it afterwards
        SetState(eState.None);
        (_openID, _appID, _appKey, _luaVoiceMgr) = (openID, appID, appKey, luaVoiceMgr);
        StopRoutines();
        StartRoutine(StartInit());
        Tell("InitCallback", _openID, _appID, _appKey);
    }

    IEnumerator<Wait?> StartInit()
    {
        m_voiceengine ??= new VoiceEngine(Owner.Add<AudioSource>())
        {
            OnUploaded = OnUploaded,
            OnDownloaded = OnDownloaded,
            OnPlayed = OnPlayed,
            OnSpeechToText = OnSpeechToText,
        };
        FilePath = Folders.PersistentData;
        m_voiceengine.SetAppInfo(_appID, _appKey, _openID);
        yield return null;

        SetState(eState.Inited);
        yield return Wait.Until(() => _state != eState.Inited);

        SetSpeakerVolume(Volume);
    }

    void SetState(eState state)
    {
        if (_state == state)
            return;

        UtilLog.LogInfo($"{_state}, set to:{state}");
        _state = state;
    }

    protected override void OnEnable()
    {
        if (GameSettings.IsVoice)
            _timer = Gamer.Get<CompTimer>()!.EveryFrame(1, _ => Poll());
    }

    protected override void OnDisable()
    {
        if (GameSettings.IsVoice && GameSettings.IsStarter)
            Gamer.Get<CompTimer>()!.RemoveFrame(_timer);
    }

    void Poll()
    {
        if (!GameSettings.IsVoice || _state == eState.None || m_voiceengine == null)
            return;

        m_voiceengine.Poll();
        if (_state == eState.Inited)
            SetState(eState.AfterFirstPool);
    }

    // Recording and sending

    /// <summary>Gives the path of the file that it will be.</summary>
    public string StartRecording()
    {
        if (!IsName(_openID))
        {
            Check("StartRecording", eVoiceCode.BadName);
            return "";
        }

        var path = mRecording = $"{FilePath}/{_openID}/{Clock.Local.Ticks}.mp3";
        Check("StartRecording", Service.StartRecording(path));
        mToSend.Add(path);
        _state = eState.Start;
        return path;
    }

    /// <summary>The message is sent as soon as its text is known.</summary>
    public void StopRecording(string path)
    {
        Service.StopRecording();
        _state = eState.Stop;
    }

    /// <summary>In spite of its name: ends a recording that shall not be sent.</summary>
    public void UploadRecordedFile(string path)
    {
        if (_state != eState.Start)
            return;

        mToSend.Remove(mRecording);
        StopRecording(path);
    }

    void OnSpeechToText(eVoiceCode code, string text, string path)
    {
        if (!mToSend.Remove(path))
            return;

        if (Check("StopRecording", code))
        {
            _dictPath2Text[path] = text;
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
            _dictID2Path[fileID] = path;
        Tell("UploadCallback", path, fileID);
    }

    // Hearing others

    /// <summary>Gives the path of the file that it will be. The name comes from another player.</summary>
    public string DownloadRecordedFile(string fileID)
    {
        if (!IsName(_openID) || !IsName(fileID))
        {
            Check("DownloadRecordedFile", eVoiceCode.BadName);
            return "";
        }

        var path = $"{FilePath}/{_openID}/{fileID}.mp3";
        Service.Download(fileID, path, DownLoadWaitTime);
        return path;
    }

    void OnDownloaded(eVoiceCode code, string path, string fileID)
    {
        Check("DownloadRecordedFile", code);
        Tell("DownloadCallback", path, fileID);
    }

    public void PlayRecordedFile(string path) => Service.Play(path);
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
        if (!_dictID2Path.TryGetValue(fileID, out var path))
            Logger.LogError("path is null");
        else if (!_dictPath2Text.TryGetValue(path, out text))
            Logger.LogError("txt is null");
        Tell("SpeechToTextCallback", fileID, text ?? "");
    }

    /// <summary>In whole seconds.</summary>
    public int GetFileSecond(string path)
    {
        try
        {
            return (int)Mp3.Length(path);
        }
        catch (Exception e)     // whatever is wrong with the file
        {
            Logger.LogError($"GetFileSecond is Error! ErrorCode:{eVoiceCode.BadFile} {e.Message}");
            return 0;
        }
    }

    /// <summary>How loud the player speaks, 0 to 1.</summary>
    public float GetVolumnPercent() => m_voiceengine == null ? 0 : Recorder.Level;

    public void SetSpeakerVolume(int value)
    {
        if (m_voiceengine == null)
            Logger.LogError("m_voiceengine is null!");
        else
            m_voiceengine.SetSpeakerVolume(value);
    }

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
        if (_luaVoiceMgr is { IsDisposed: false })
            _luaVoiceMgr.Call(function, values);
    }
}
