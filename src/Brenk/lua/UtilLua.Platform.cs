namespace Brenk;

// The machine and the services around the game.
public static partial class UtilLua
{
    /// <summary>Starts the game anew, while there are updates with newly downloaded scripts.</summary>
    public static void PlatformRestart(int miliseconds)
    {
        UtilLog.LogInfo("PlatformRestart");
        if (GameSettings.IsResourceUpdate)
            ManifestModel.Instance.UpdateMD5(UtilPath.LuaAssetBundle, ManifestModel.FetchAgain);
        ComPlatform.Instance.Restart(miliseconds);
    }

    /// <summary>There are no branches to tell about.</summary>
    public static string GetBranchInfoDesc() => "";
}
