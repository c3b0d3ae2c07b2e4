namespace Brenk;

/// <summary>What resources, pools and downloads go by. <see cref="GameSettings"/> fills it.</summary>
public static class Settings
{
    public static int MaxAssetBundleLoadCount { get; set; } = 1;
    public static int MaxLoadPrefabByFrame { get; set; } = 1;
    public static int PlayerId { get; set; }
    public static int ComObjectPoolsSize { get; set; }
    public static int ModelPoolTime { get; set; }
    public static bool IsDebug { get; set; }
    public static ResourceStorageType StorageType { get; set; }

    /// <summary>Milliseconds of a frame that the main thread gives to its queues.</summary>
    public static float MainThreadQueueTime { get; set; }

    /// <summary>Whether the game has started and does not quit yet.</summary>
    public static bool IsStarter { get; set; }

    public static bool IsIgnoreCDN { get; set; }
    public static int StartDownloadThreadCount { get; set; } = 1;
    public static bool IsLog { get; set; }
    public static int EditorResWait { get; set; } = 10;

    /// <summary>How many components of one class wait for their next use.</summary>
    public static int MaxComObjectPool { get; set; } = 500;

    public static string DownloadHost { get; set; } = "";
    public static int DownloadType { get; set; } = 1;
    public static bool IsCheckMD5 { get; set; }

    /// <summary>The public half of the key that signs lists of files, P-256 in Base64. Empty: they need no signature.</summary>
    public static string UpdateKey { get; set; } = "";

    /// <summary>Seconds that the game waits for its server when a line is opened.</summary>
    public static int NetConnectTime { get; set; } = 5;

    /// <summary>Bytes of the longest message that the game server may send.</summary>
    public static int MaxNetMessage { get; set; } = 8 << 20;

    /// <summary>Milliseconds that an unused bundle stays loaded.</summary>
    public static int DeleteUnUseTime { get; set; } = 5000;

    /// <summary>Throws away one thing that no pool has needed for long.</summary>
    public static void Check() => ComObjectPools.CheckAllPoolTime();
}
