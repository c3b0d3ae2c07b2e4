using System.Text;

namespace Brenk;

/// <summary>
/// Asks the update server which version is the newest and how the game shall behave, until there is an answer. While no
/// server is set, the game answers itself.
/// </summary>
public sealed class TaskPackage : TaskBase
{
    const int MostWaitForChannel = 5000;

    readonly RetryPause mPause = new();
    DateTime mStartTime;
    bool mIsAsking, mIsBreak;

    protected override void OnStart() => mStartTime = Clock.Local;

    protected override bool IsWait()
    {
        if (mPause.IsOver() && !mIsAsking && HasChannel())
            RequestVersion();
        return !mIsBreak;
    }

    // Some builds for tests learn their channel from the platform, which may need a new start to tell it.
    bool HasChannel()
    {
        if (!GameSettings.Channel.Contains("test_11") || ComPlatform.Instance.IsHasChannel())
            return true;

        if (UtilTime.DateDiffByMS(Clock.Local, mStartTime) > MostWaitForChannel)
            ComPlatform.Instance.Restart(0);
        return false;
    }

    void RequestVersion()
    {
        mIsAsking = true;
        ComPlatform.Instance.Init();
        if (NativePanel.Instance is { } panel)
        {
            panel.SetText("检查版本信息...");
            panel.IsWait = true;
            panel.SetProcessVisible(false);
        }

        RecordMgr.SendRecord(RecordMgr.TaskPackage);
        HttpManager.RequestHttp(GameSettings.VersionURL, OnRequestFinished);
    }

    void OnRequestFinished(int state, string? data)
    {
        try
        {
            if (state == 0)
                TakeRecord(data!);
            else
                Error();
        }
        catch (Exception e)
        {
            Logger.LogError($"The version record cannot be used: {e.Message}");
            Error();
        }
    }

    void Error()
    {
        NativePanel.Instance?.SetText("网络异常");
        mPause.Begin();
        mIsAsking = false;
    }

    // A record may leave everything as it is built.
    static bool IsEmpty(string record)
    {
        var json = new JsonReader(record);
        return json.Open() && !json.NextKey(out _);
    }

    // A game that is too old stays here: the platform shows where the new one is.
    void TakeRecord(string data)
    {
        NativePanel.Instance?.IsWait = false;
        Logger.LogInfo("package " + data);
        const char mark = '\ufeff';     // some editors put it in front
        GameSettings.VersionJson = (UtilPlatform.IsIOS() ? Encoding.UTF8.GetString(Convert.FromBase64String(data)) : data).TrimStart(mark);
        VersionRecord.Values = Json.Deserialize(GameSettings.VersionJson) as Dictionary<string, object?> ??
            (IsEmpty(GameSettings.VersionJson) ? [] : throw new InvalidDataException("it is no JSON object"));
        VersionSettings.Take();

        var address = VersionRecord.Values.GetValueOrDefault("DownloadUrl") as string;
        if (GameSettings.VersionCode < VersionRecord.GetValuInt("VersionCode", 0) && !string.IsNullOrEmpty(address))
            ComPlatform.Instance.GoUpdatePackage(address, "版本更新", "\n当前版本较低，点击确定下载最新包!");
        else
            mIsBreak = true;
    }
}
