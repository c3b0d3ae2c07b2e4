namespace Brenk;

/// <summary>
/// Tells the log server how far this start has come, so that its owner sees where devices get stuck. Nobody is told
/// anything unless a host is set.
/// </summary>
public static class RecordMgr
{
    public const int Starter_Start = 1;
    public const int Starter_Start_End = 2;
    public const int TaskPackage = 3;
    public const int TaskDiffManifest_remote = 4;
    public const int TaskDiffManifest_Finish = 5;
    public const int TaskDiffManifest_CheckLuaBundle = 6;
    public const int TaskDiffManifest_Diff = 7;
    public const int TaskDiffManifest_Download = 8;
    public const int TaskDiffManifest_UpdateManifest = 9;
    public const int TaskDiffManifest_RemoteMD5 = 11;

    const int LogPort = 8001;

    static bool mIsRequest;

    /// <summary>Tells whoever counts players of this start, once: the version record may switch that off, so it is asked for again after it.</summary>
    public static void Init(string channel)
    {
        if (!GameSettings.IsAnalytics || mIsRequest)
            return;

        mIsRequest = true;
        Analytics.Send("start", "key", GameSettings.AnalyticsKey, "channel", channel);
    }

    /// <summary>Sent once; what comes of it does not matter.</summary>
    public static void SendRecord(int value)
    {
        if (GameSettings.LogHost != "")
            HttpManager.RequestHttp(Address(value), OnHttpCallback);
    }

    static void OnHttpCallback(int state, string? data) { }

    internal static string Address(int value) =>
        $"http://{GameSettings.LogHost}:{LogPort}/log/dot_data?ty={value}&deviceUniqueIdentifier={Uri.EscapeDataString(Device.Id)}" +
        $"&Channel={Uri.EscapeDataString(GameSettings.Channel)}&version={GameSettings.VersionCode}" +
        $"&deviceModel={Uri.EscapeDataString(Device.Model)}&sdkVersion={Uri.EscapeDataString(Util.GetSdkVersion())}";

    /// <summary>When the version record wants to know it.</summary>
    public static void RecordMemory()
    {
        if (VersionRecord.GetBoolStr("IsMemory"))
            Logger.LogError($"current memory {ComPlatform.Instance.GetUseMemory()}");
    }
}
