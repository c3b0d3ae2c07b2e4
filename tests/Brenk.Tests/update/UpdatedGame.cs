using System.Diagnostics;

namespace Brenk.Tests;

/// <summary>A game with a few small files, an update server, and that part of the start which brings both together.</summary>
sealed class UpdatedGame : IDisposable
{
    readonly string mFolder = CommonHelper.StandardizePath(Directory.CreateTempSubdirectory("brenk-").FullName);
    readonly LogLines mLog = new();
    readonly Headless mGame;

    public UpdatedGame(string? data = null)
    {
        mGame = new Headless(new EngineOptions(mFolder + "/content", data ?? mFolder + "/user"));
        Server = new WebServer(mFolder + "/server");
        UtilPath.WebDownloadRoot = Server.Root;
        Settings.StorageType = GameSettings.StorageType = ResourceStorageType.PersistentDataPath_StreamingAsset;
        Settings.IsCheckMD5 = GameSettings.IsResourceUpdate = true;
        Download.SetDownloadSize(20, 5, 60);
        UtilFile.WriteFile("", mFolder + "/content/deleteTxt/deleteGenPath.txt");
        UtilFile.WriteFile("", mFolder + "/content/deleteTxt/hasGenPath.txt");
    }

    public WebServer Server { get; }

    /// <summary>Whether the start has come past the update.</summary>
    public bool IsReady { get; private set; }

    public string[] Errors => [.. mLog.Lines.Where(line => line.StartsWith("error"))];

    public void Dispose()
    {
        mGame.Dispose();
        Server.Dispose();
        mLog.Dispose();
        ManifestModel.Instance.Dispose();
        TaskMgr.Instance.Dispose();
        Gamer.Scene.RemoveComponent<CompHttp>();
        Gamer.Scene.RemoveComponent<CompDownload>();
        Settings.IsCheckMD5 = GameSettings.IsResourceUpdate = GameSettings.IsTestUpdate = false;
        (UtilPath.WebDownloadRoot, Settings.UpdateKey) = ("", "");
        Download.SetDownloadSize(40, 15, 20);
        Directory.Delete(mFolder, recursive: true);
    }

    /// <summary>The game as it was shipped: each file has the same text.</summary>
    public UpdatedGame Shipped(string text, params string[] names) => Shipped(names.ToDictionary(name => name, _ => text));

    /// <summary>By the files' names: their texts.</summary>
    public UpdatedGame Shipped(Dictionary<string, string> files) => Publish(mFolder + "/content/StreamingAssets/Compress/", files);

    /// <summary>What the server offers.</summary>
    public UpdatedGame Offered(string text, params string[] names) => Offered(names.ToDictionary(name => name, _ => text));

    public UpdatedGame Offered(Dictionary<string, string> files) => Publish(mFolder + "/server/", files);

    /// <summary>Names the bundles that were shipped; without this all were.</summary>
    public UpdatedGame Kept(params string[] names)
    {
        UtilFile.WriteFile(string.Join(',', names), mFolder + "/content/deleteTxt/hasGenPath.txt");
        return this;
    }

    /// <summary>Names the bundles that were not.</summary>
    public UpdatedGame LeftOut(params string[] names)
    {
        UtilFile.WriteFile(string.Join(',', names), mFolder + "/content/deleteTxt/deleteGenPath.txt");
        return this;
    }

    UpdatedGame Publish(string folder, Dictionary<string, string> files)
    {
        foreach (var (name, text) in files)
            UtilFile.WriteFile(UtilFile.StringToByte(text), folder + name);
        WriteList(folder, string.Join(',', files.Select(file => $"{file.Key},{MD5Util.GetMD5ByByte(UtilFile.StringToByte(file.Value))},1")));
        return this;
    }

    public static void WriteList(string folder, string list)
    {
        var packed = UtilZip.compressBytes(UtilFile.StringToByte(list));
        UtilFile.WriteFile(packed, folder + ManifestModel.ListName);
        UtilFile.WriteFile(UtilFile.StringToByte(MD5Util.GetMD5ByByte(packed)), folder + ManifestModel.MD5Name);
    }

    /// <summary>Begins anew, as after a restart.</summary>
    public void Begin()
    {
        IsReady = false;
        ManifestModel.Instance.Dispose();
        TaskMgr.Instance.Clear();
        Gamer.Scene.RemoveComponent<CompHttp>();
        Gamer.Scene.RemoveComponent<CompDownload>();
        Gamer.Scene.AddComponent<CompHttp>();
        Gamer.Scene.AddComponent<CompDownload>();
        TaskMgr.Instance.AddTask(new TaskLoadManifest());
        TaskMgr.Instance.AddTask(new TaskDiffManifest());
        TaskMgr.Instance.AddTask(new Next(() => IsReady = true));
        TaskMgr.Instance.Run();
    }

    public void RunUntil(Func<bool> condition) => Soon.Is(() =>
    {
        Gamer.Get<CompHttp>()!.OnUpdate(0);
        Gamer.Get<CompDownload>()!.OnUpdate(0);
        TaskMgr.Instance.Frame();
        return condition();
    }, () => string.Join('\n', mLog.Lines));

    /// <summary>Starts the game until it is up to date.</summary>
    public void Start()
    {
        Begin();
        RunUntil(() => IsReady);
    }

    /// <summary>A file's text as the game would read it; null when it would have to be downloaded.</summary>
    public string? Read(string name) => ((string[])[UtilPath.GetLocalPath(name, FolderType.PersistentDataPath), UtilPath.GetLocalPath(name, FolderType.ABStreamingAsset)])
        .Where(File.Exists).Select(File.ReadAllText).FirstOrDefault();

    sealed class Next(Action begins) : TaskBase
    {
        protected override void OnStart() => begins();
        protected override bool IsWait() => true;
    }
}
