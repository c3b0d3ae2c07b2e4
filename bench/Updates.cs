using System.Diagnostics;
using Brenk;
using Brenk.Tests;

namespace Bench;

/// <summary>How long the game updates itself from a server on this machine.</summary>
static class Updates
{
    const int Files = 200, FileSize = 20_000, FramesPerSecond = 100, Passes = 5;

    static readonly string Folder = CommonHelper.StandardizePath(Directory.CreateTempSubdirectory("bench-").FullName);

    public static void Run()
    {
        Row.Title($"An update at {FramesPerSecond} frames a second");
        using var server = new WebServer(Folder + "/server");
        Publish(Folder + "/content/StreamingAssets/Compress/", seed: 0);
        Publish(Folder + "/server/", seed: Files);
        UtilFile.WriteFile("", Folder + "/content/deleteTxt/hasGenPath.txt");       // all files came with the game
        UtilPath.WebDownloadRoot = server.Root;
        Settings.IsCheckMD5 = GameSettings.IsResourceUpdate = true;
        Logger.Sink = new Silence();
        Gamer.Scene.AddComponent<CompHttp>();
        Gamer.Scene.AddComponent<CompDownload>();

        var best = double.MaxValue;
        for (var pass = 0; pass < Passes; pass++)
            best = Math.Min(best, Update(pass));
        Row.Print($"{Files} changed files of {FileSize / 1000} KB, checked and in place", Row.Time(best), "under 1 s");
        Directory.Delete(Folder, recursive: true);
    }

    static void Publish(string folder, int seed)
    {
        var list = new List<string>();
        for (var i = 0; i < Files; i++)
        {
            var bytes = new byte[FileSize];
            new Random(seed + i).NextBytes(bytes);
            UtilFile.WriteFile(bytes, $"{folder}{i}");
            list.Add($"{i},{MD5Util.GetMD5ByByte(bytes)},{FileSize / 1024}");
        }

        UtilFile.WriteFile(UtilZip.compressBytes(UtilFile.StringToByte(string.Join(',', list))), folder + ManifestModel.ListName);
        UtilFile.WriteFile($"{seed}", folder + ManifestModel.MD5Name);
    }

    static double Update(int pass)
    {
        using var game = new Headless(new EngineOptions(Folder + "/content", $"{Folder}/user{pass}"));
        var isReady = false;
        ManifestModel.Instance.Dispose();
        TaskMgr.Instance.Dispose();
        TaskMgr.Instance.AddTask(new TaskLoadManifest());
        TaskMgr.Instance.AddTask(new TaskDiffManifest());
        TaskMgr.Instance.AddTask(new Next(() => isReady = true));
        TaskMgr.Instance.Run();

        var clock = Stopwatch.StartNew();
        for (var frame = 1; !isReady; frame++)
        {
            Gamer.Get<CompHttp>()!.OnUpdate(0);
            Gamer.Get<CompDownload>()!.OnUpdate(0);
            TaskMgr.Instance.Frame();
            while (clock.Elapsed.TotalSeconds < (double)frame / FramesPerSecond)
                Thread.Sleep(1);
        }

        if (!UtilFile.IsExistFile(UtilPath.GetLocalPath($"{Files - 1}", FolderType.PersistentDataPath)))
            throw new FileNotFoundException("Nothing was updated.");
        return clock.Elapsed.TotalSeconds;
    }

    sealed class Next(Action begins) : TaskBase
    {
        protected override void OnStart() => begins();
        protected override bool IsWait() => false;
    }

    sealed class Silence : ILog
    {
        public void Info(string parms) { }
        public void Normal(string parms) { }
        public void Warning(string parms) => Console.WriteLine(parms);
        public void Error(string parms) => Console.WriteLine(parms);
        public void LogException(Exception ex) => Console.WriteLine(ex);
    }
}
