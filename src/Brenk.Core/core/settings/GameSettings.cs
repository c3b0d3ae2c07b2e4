using Brenk;

/// <summary>
/// How the game is built and run. The version record and the table of settings change it while the game starts, the
/// scripts whenever they like; nothing is kept for the next start.
/// </summary>
[Lua]
public static class GameSettings
{
    public const string HTTP_PREFIX = "http";

    const string IOSChannel = "ios";

    // The build.
    public static string Version { get; set; } = "1.18.16";
    public static int VersionCode { get; set; } = 1181600;
    public static int BuildCode { get; set; } = 1180000;
    public static int BuildIOSVersionCode { get; set; } = 1180900;
    public static string BuildTime { get; set; } = "2021_04_08";
    public static string Channel { get; set; } = "test";
    public static ResourceStorageType StorageType { get; set; } = ResourceStorageType.PersistentDataPath_StreamingAsset;
    public static bool ABIsCompress { get; set; }
    public static bool IsCopyInFirst { get; set; }
    public static bool IsEtc { get; set; }

    /// <summary>Folders of the updated files, of this version and of any.</summary>
    public static string CompressVersionPath { get; } = "Compress" + VersionCode;
    public static string CompressUnVersionPath { get; } = "Compress";

    // Servers. Without a host the game asks nobody.
    public static string IOSHost { get; set; } = "";
    public static string otherHost { get; set; } = "";
    public static string WebIOSRoot => Root(IOSHost, "brenk/channel/external");
    public static string WebOtherRoot => Root(otherHost, "test/channel/external");
    public static string WebRoot { get; set; } = "";
    public static string IP { get; set; } = "";
    public static int Port { get; set; } = 2001;

    /// <summary>The server that developers load with recorded messages.</summary>
    public static string LoadTestIP { get; set; } = "127.0.0.1";
    public static int LoadTestPort { get; set; } = 2011;

    public static string Zone { get; set; } = "test";
    public static string ShareUrl { get; set; } = "";
    public static string ActivityUrl { get; set; } = "";
    public static string GroupNoticeUrl { get; set; } = "";
    public static string ServerListUrl { get; set; } = "";
    public static string ServerRootUrl { get; set; } = "";

    /// <summary>Is told how far each start comes.</summary>
    public static string LogHost { get; set; } = "";

    /// <summary>Is told what players do, when <see cref="IsAnalytics"/> is on.</summary>
    public static string AnalyticsServer { get; set; } = "";

    /// <summary>By which that server knows this game.</summary>
    public static string AnalyticsKey { get; set; } = "";

    /// <summary>Keeps voice messages. Without one the game keeps them itself, until it ends.</summary>
    public static string VoiceServer { get; set; } = "";

    // What is switched on.
    public static bool IsDebug { get; set; }
    public static bool IsNeedFPS { get; set; }
    public static bool IsStartGuide { get; set; } = true;
    public static bool IsVoice { get; set; } = true;
    public static bool IsShare { get; set; } = true;
    public static bool IsPurchase { get; set; } = true;
    public static bool IsBattleScene { get; set; } = true;
    public static bool IsCheckActiveSkillState { get; set; } = true;
    public static bool IsAnalytics { get; set; }
    public static bool EnableTracking { get; set; }
    public static bool IsReportGuideRes { get; set; }

    // What battles show, 1 or 0.
    public static int IsShowBattleText { get; set; } = 1;
    public static int IsShowBattleBlood { get; set; } = 1;
    public static int IsShowBattleEffect { get; set; } = 1;
    public static int IsShowHitEffect { get; set; } = 1;
    public static int PVEMonsterMaxCount { get; set; } = 30;
    public static int BattleTipPreResCount { get; set; } = 3;

    // Updates.
    public static bool IsResourceUpdate { get; set; }
    public static bool IsTestUpdate { get; set; }
    public static bool IsIgnoreCDN { get; set; }
    public static bool IsRecordAssetBundleList { get; set; }
    public static int DownloadSizeInDesList { get; set; } = 100;
    public static int DownloadDay { get; set; } = 3;

    /// <summary>The version record as it came.</summary>
    public static string? VersionJson { get; set; }

    // Closed modules: whether, and after how many seconds, they are let go.
    public static bool IsAllRelease { get; set; }
    public static bool IsReleaseView { get; set; } = true;
    public static bool IsReleaseViewImmediately { get; set; }
    public static int ReleaseViewTime { get; set; } = 180;

    // Memory.
    public static int ModelPoolSize { get; set; } = 20;
    public static int ReleaseSpriteTime { get; set; } = 10;
    public static int CheckAllPoolFrame { get; set; } = 60;
    public static int CheckGCTime { get; set; } = 1800;
    public static int SwitchSceneGCTime { get; set; } = 60;

    // Screens.
    /// <summary>Whether a module opens in the frame in which it is loaded, or in the next.</summary>
    public static bool UIIsUseMotor { get; set; } = true;
    /// <summary>Whether hidden panels are moved away, not switched off.</summary>
    public static bool IsMoveUIAndUnVisible { get; set; }
    public static bool WrapContentIsCache { get; set; } = true;
    public static int MaxGuideUIErrorFindCount { get; set; } = 150;
    public static int NetMaxCountByFrame { get; set; } = 10;

    public static int PlayerId { get; set; }
    public static int PlayerLevel { get; set; } = 1;

    /// <summary>True from the end of the start until the game quits.</summary>
    public static bool IsStarter
    {
        get;
        set => field = Settings.IsStarter = value;
    }

    /// <summary>Where the version record is. Every question has another address, so that nobody answers from memory.</summary>
    public static string VersionURL
    {
        get
        {
            if (!UtilPlatform.IsIOS())
                return $"{WebRoot}/{Channel}.json?time={Host.Now().Ticks}";

            WebRoot = WebIOSRoot;
            Channel = IOSChannel;
            return $"{WebRoot}/{Channel}_ios_{BuildIOSVersionCode}.json";
        }
    }

    /// <summary>Whether the version record says 1.</summary>
    public static bool GetData(string key) => VersionRecord.GetBoolStr(key);

    /// <summary>Before anything is loaded.</summary>
    public static void Init()
    {
        Settings.PlayerId = 0;
        Settings.ComObjectPoolsSize = 50;
        Settings.ModelPoolTime = 60;
        Settings.IsDebug = IsDebug;
        Settings.StorageType = StorageType;
        Settings.MainThreadQueueTime = 10;
        Settings.IsIgnoreCDN = IsIgnoreCDN;
        Settings.MaxAssetBundleLoadCount = 50;
    }

    /// <summary>When the platform has named the channel.</summary>
    public static void RuntimeInit()
    {
        Settings.DownloadHost = UtilPlatform.IsIOS() ? IOSHost : otherHost;
        WebRoot = UtilPlatform.IsIOS() ? WebIOSRoot : WebOtherRoot;
    }

    /// <summary>When the version record has come.</summary>
    public static void InitByVersion() => Settings.IsCheckMD5 = VersionRecord.GetValuInt("IsCheckMD5", 1) == 1;

    /// <summary>When the tables can be read.</summary>
    public static void InitByConfig()
    {
        var other = ConfigMgr.GetConfig<ConfigOther>();
        Settings.MaxAssetBundleLoadCount = other.GetInt("MaxAssetBundleLoadCount", 50);
        Settings.DeleteUnUseTime = other.GetInt("DeleteUnUseTime", 2);
        Settings.MaxLoadPrefabByFrame = other.GetInt("MaxLoadPrefabByFrame", 5);
        Settings.MaxComObjectPool = other.GetInt("MaxComObjectPool", 500);
    }

    // Only this machine itself may be asked in the clear.
    static string Root(string host, string path)
    {
        if (host == "")
            return "";

        var isThisMachine = new Uri($"{HTTP_PREFIX}://{host}").IsLoopback;
        return $"{(isThisMachine ? HTTP_PREFIX : "https")}://{host}/{path}";
    }
}
