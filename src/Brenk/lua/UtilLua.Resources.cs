namespace Brenk;

// Models, pools, scenes, and what is downloaded while the game is played.
public static partial class UtilLua
{
    const int TriesPerPool = 3;

    static Routine? mDownloading;

    /// <summary>Whether files that did not come with the game are on their way.</summary>
    public static bool IsDownloading { get; set; }

    /// <summary>Calls back once, with an object made from the template at that path; nil when there is none.</summary>
    public static void LoadGo(string path, LuaFunction function)
    {
        ArgumentNullException.ThrowIfNull(function);
        ModelPoolMgr.Instance.LoadWithInitPos(path, Vector3.Zero, ResourceRefType.Lua, (go, _) => function.CallOnce(go), null, () => function.CallOnce());
    }

    /// <summary>Takes such an object back.</summary>
    public static void UnLoadGo(SceneObject? go) => ModelPoolMgr.Instance.UnLoad(go);

    /// <summary>How many objects of a template may wait for their next use.</summary>
    public static void SetPoolCapacity(string path, int count) => ModelPoolMgr.Instance.SetCapacicy(path, count);

    /// <summary>Makes objects beforehand, one a frame, and calls the function once when they are there.</summary>
    public static void InitPoolWithTimer(string path, int count, LuaFunction function) => ModelPoolMgr.Instance.InitWithTimer(path, count, function);

    /// <summary>Throws a few things away that wait in pools.</summary>
    public static void CheckPool()
    {
        foreach (var pools in ComObjectPools.AllPools)
        {
            for (var i = 0; i < TriesPerPool && !pools.Check(); i++) { }
        }
    }

    /// <summary>Lets go of all pictures, models and sounds that nobody uses. It takes a moment: best when a screen has just left.</summary>
    public static void UnloadUnusedAssets()
    {
        CheckUnused();
        AssetMgr.Instance.UnusedAssets();
    }

    /// <summary>The quick part of it, for every other moment: what nobody has used for a while.</summary>
    internal static void CheckUnused()
    {
        SpriteMgr.CheckUnusedSprite();
        AssetBundleMgr.Instance.CheckUnuseBundle();
    }

    /// <summary>Loads all shaders; before that no model has a look.</summary>
    public static void LoadShader() => ShaderMgr.LoadShader();

    /// <summary>Kept for scripts: bundles are always loaded in the background.</summary>
    public static void SetAsyncLoadBundle() { }
    public static void SetSyncLoadBundle() { }

    public static string GetNewRolePath(string path) => path;

    /// <summary>Lets a loaded scene's light hold, then calls the function.</summary>
    public static void SetActiveScene(string name, LuaFunction function)
    {
        if (Scenes.Objects(name).Count == 0)
            throw new ArgumentException($"The scene {name} is not loaded.");

        Scenes.Active = name;
        function.CallOnce();
    }

    public static void ReleaseScene(string path) => GameMgr.Loader.ReleaseScene(path);

    /// <summary>Whether somebody waits for a file that has to be downloaded first: it may never come.</summary>
    public static bool IsFileDownloading(string path) => AssetMgr.Instance.IsDownloading(path);

    /// <summary>The scene's own light in the shade, a moment later.</summary>
    public static void SetRenderSettings()
    {
        foreach (var top in Scenes.Objects(Scenes.Active))
            top.GetInChildren<MotorRenderSettings>(inactive: false)?.Set();
    }

    /// <summary>In KB, roughly.</summary>
    public static int GetOtherResourceSize() =>
        OtherResources.IsNeeded ? GetDeleteListCount() * OtherResources.AverageSize : OtherResources.Pretended;

    /// <summary>How many files are missing.</summary>
    public static int GetDeleteListCount() => OtherResources.IsNeeded ? ManifestModel.Instance.GetDeleteList(-1).Count : 100;

    /// <summary>Downloads them. The second function hears of each one, the first when nearly all are there.</summary>
    public static void DownloadOtherResource(LuaFunction finish, LuaFunction OnRefreshProcess)
    {
        mDownloading?.Stop();
        mDownloading = Starter.Instance.StartRoutine(new OtherResources(
            result => finish.Tell(result),
            (current, count, speed) => OnRefreshProcess.Tell(current, count, speed)).Run());
    }

    /// <summary>Begins no further ones.</summary>
    public static void StopDownLoadOtherResource(LuaFunction finish, LuaFunction OnRefreshProcess)
    {
        mDownloading?.Stop();
        IsDownloading = false;
    }

    /// <summary>Kept for scripts: there are no lists of files to choose from.</summary>
    public static int GetDownloadSize(int id) => 0;
    public static void Download(int id, LuaFunction? fun, LuaFunction? OnRefreshProcess) { }

    /// <summary>Takes away everything that was downloaded and starts the game anew: the next update brings all of it again.</summary>
    public static void RepairUpdate()
    {
        UpdateFolder.Drop();

        // Not as PlatformRestart does it: that would write the list again.
        ComPlatform.Instance.Restart(0);
    }
}
