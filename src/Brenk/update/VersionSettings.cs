/*
 * Copies values from the version record into the static settings that other code reads. Take sets
 * the general flags first, then the servers, then the updates. A missing key leaves a setting as
 * it was or gives it a fixed default, depending on the key. VersionRecord.Values has to be filled
 * before Take is called, because Text looks keys up in it directly.
 */
namespace Brenk;

/// <summary>What the version record decides about this run of the game. Where it is silent, the build's own settings hold.</summary>
static class VersionSettings
{
    public static void Take()
    {
        GameSettings.Zone = Text("zone", GameSettings.Zone);
        // Any number but 0 turns this on, while IsOn accepts only 1: a 2 gives true here and 0
        // there.
        GameSettings.IsBattleScene = VersionRecord.GetValuInt("IsBattleScene", 1) != 0;
        GameSettings.IsNeedFPS = VersionRecord.GetBoolStr("IsDebug");
        GameSettings.IsShowBattleText = IsOn("IsShowBattleText");
        GameSettings.IsShowBattleBlood = IsOn("IsShowBattleBlood");
        GameSettings.IsShowBattleEffect = IsOn("IsShowBattleEffect");
        if (VersionRecord.GetBoolStr("iosverify"))
            GameSettings.IsAnalytics = false;
        else
            RecordMgr.Init(GameSettings.Channel);

        TakeServers();
        TakeUpdates();
        ComPlatform.SetIsUseAntiAddiction(VersionRecord.GetValuInt("IsAntiAddiction", 0));
        if (VersionRecord.GetBoolStr("GUIProfiler"))
            Starter.Instance.Owner.Add<GUIProfiler>();
    }

    static void TakeServers()
    {
        GameSettings.IP = Text("Address", GameSettings.IP);
        GameSettings.Port = VersionRecord.GetValuInt("Port", GameSettings.Port);
        GameSettings.ShareUrl = Text("ShareUrl", GameSettings.ShareUrl);
        GameSettings.ActivityUrl = VersionRecord.GetValueStr("ActivityUrl");
        GameSettings.GroupNoticeUrl = VersionRecord.GetValueStr("GroupNoticeUrl");
        GameSettings.ServerListUrl = VersionRecord.GetValueStr("ServerListUrl");
        GameSettings.ServerRootUrl = VersionRecord.GetValueStr("NewServerUrl");
    }

    static void TakeUpdates()
    {
        UtilPath.WebDownloadRoot = Text("UpdateUrl", UtilPath.WebDownloadRoot);
        Logger.Log(" updateUrl " + Servers.Plain(UtilPath.WebDownloadRoot));
        // Has to come after the root is set above: even with the switch at 1, an empty root or
        // another storage type turns updates off.
        GameSettings.IsResourceUpdate = IsOn("IsResourceUpdate") == 1 && UtilPath.WebDownloadRoot != "" && GameSettings.StorageType == ResourceStorageType.PersistentDataPath_StreamingAsset;
        GameSettings.IsTestUpdate = VersionRecord.GetBoolStr("IsTestUpdate");
        GameSettings.InitByVersion();

        // Download looks at this for each file it starts: 1 and 4 choose the web client, other
        // numbers the socket client.
        Settings.DownloadType = VersionRecord.GetValuInt("DownloadType", 1);
        var (queue, connections, timeout) = (VersionRecord.GetValuInt("downloadQueue", 20), VersionRecord.GetValuInt("downloadMaxConnect", 5), VersionRecord.GetValuInt("downloadTimeout", 30));
        Download.SetDownloadSize(queue, (byte)connections, timeout);
        Logger.LogInfo($"DownloadType {Settings.DownloadType} queue {queue} time {timeout} max {connections}");

        // A window that updates just now has begun with that.
        if (VersionRecord.GetBoolStr("isDeleteAllResources") && UpdateFolder.TakeTurn())
        {
            UpdateFolder.Drop();
            UpdateFolder.EndTurn();
        }
    }

    // 1 also when nothing is said.
    static int IsOn(string key) => VersionRecord.GetValuInt(key, 1) == 1 ? 1 : 0;

    /// <summary>
    /// The other value counts only when the key is missing, not when its text is empty.
    /// </summary>
    static string Text(string key, string other) => VersionRecord.Values!.ContainsKey(key) ? VersionRecord.GetValueStr(key) : other;
}
