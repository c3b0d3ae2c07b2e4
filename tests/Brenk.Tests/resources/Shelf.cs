/*
 * Gives a test its own folder, log and headless engine, and resets the settings and managers that
 * tests share. Files are put on the shelf with With, Pack or Write and asked for through Load or
 * the game's loader; nothing arrives until Step or RunUntil lets frames pass. The storage type
 * given to the constructor decides whether With writes a loose file or a bundle. Dispose must run,
 * as it stops the engine and deletes the folder.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Json;

namespace Brenk.Tests;

/// <summary>A running engine that loads the files of a test, loose or from bundles.</summary>
sealed class Shelf : IDisposable
{
    readonly string mFolder = CommonHelper.StandardizePath(Directory.CreateTempSubdirectory("brenk-").FullName);
    readonly LogLines mLog = new();
    readonly Headless mGame;

    public Shelf(ResourceStorageType storage = ResourceStorageType.PersistentDataPath_StreamingAsset, string? content = null)
    {
        mGame = new Headless(new EngineOptions(content ?? mFolder + "/content", mFolder + "/user", Components: [typeof(Setup).Assembly]));
        // Settings are static, so they are set anew here and do not keep what an earlier test
        // left.
        Settings.StorageType = storage;
        Settings.MaxAssetBundleLoadCount = 50;
        Settings.DeleteUnUseTime = 1000;
        Settings.ComObjectPoolsSize = 50;
        Settings.IsStarter = true;

        // New ones: nothing of other tests hangs on them.
        SceneRoot.Instance.Dispose();
        AssetMgr.Instance.Dispose();
        AssetMgr.Instance.Init();
        // The loader runs its routines on this object, so it is made after the old scene root is
        // gone.
        AssetMgr.Instance.ActionCoroutine = new SceneObject("starter").Add<Starter>().StartRoutine;
    }

    public static TheoryData<ResourceStorageType> Modes => [ResourceStorageType.Resources, ResourceStorageType.PersistentDataPath_StreamingAsset];

    /// <summary>
    /// Picks the error lines and cuts their prefix: "error: oops" becomes "oops".
    /// </summary>
    public string[] Errors => [.. mLog.Lines.Where(line => line.StartsWith("error")).Select(line => line["error: ".Length..])];

    public void Dispose()
    {
        mGame.Dispose();
        mLog.Dispose();
        Settings.IsStarter = false;
        // The folder goes last, when the engine that reads from it has been disposed.
        Directory.Delete(mFolder, recursive: true);
    }

    /// <summary>Puts a file on the shelf, loose or in its bundle.</summary>
    public Shelf With(string path, string text)
    {
        // In a bundle the names differ: Config/Tea.txt is stored as Config/Teatxt.txt. A .lua file
        // keeps its name inside, but its bundle is looked up as if it ended in .txt.
        if (Settings.StorageType == ResourceStorageType.Resources)
            Write(mFolder + "/content/" + path, text);
        else
            Pack(Shipped(UtilPath.GetAssetBundleFile(path.Replace(".lua", ".txt"))), path.Replace(".txt", "txt.txt"), text);
        return this;
    }

    /// <summary>Says which bundles need which, and loads that.</summary>
    public Shelf WithNeeds(params (string Bundle, string[] Needed)[] needs)
    {
        // Becomes JSON that maps a bundle to the list of those it needs.
        var manifest = new { type = "BundleManifest", bundles = needs.ToDictionary(need => need.Bundle, need => need.Needed) };
        Pack(Shipped(UtilPath.GetMotorManifestName()), "manifest.asset", JsonSerializer.Serialize(manifest));
        LoadNeeds();
        return this;
    }

    public void LoadNeeds()
    {
        var isLoaded = false;
        ManifestMgr.Instance.Load((_, _) => isLoaded = true);
        RunUntil(() => isLoaded);
    }

    public static string Shipped(string bundle) => UtilPath.GetLocalPath(bundle, FolderType.ABStreamingAsset);
    public static string Downloaded(string bundle) => UtilPath.GetLocalPath(bundle, FolderType.PersistentDataPath);

    public static void Write(string file, string text) => UtilFile.WriteFile(Encoding.UTF8.GetBytes(text), file);

    /// <summary>Adds a file to a bundle.</summary>
    public static void Pack(string bundle, string path, string text)
    {
        UtilFile.CheckDirExistsForFile(bundle, "/");
        // Update makes the zip or opens the one that is there, so files can share a bundle. A path
        // packed twice is not replaced but gets a second entry.
        using var zip = ZipFile.Open(bundle, ZipArchiveMode.Update);
        // The stream is closed before the archive, which writes the zip to disk when it is
        // disposed.
        using var stream = zip.CreateEntry(path).Open();
        stream.Write(Encoding.UTF8.GetBytes(text));
    }

    public void Step(int frames = 1) => mGame.Step(frames);
    public void RunUntil(Func<bool> condition) => mGame.RunUntil(condition);

    /// <summary>Loads something and waits for it. It comes with a count of the caller's own.</summary>
    public Resource Load(string path)
    {
        Resource? loaded = null;
        GameMgr.Loader.LoadAsyncAsset(path, (asset, _) =>
        {
            // Retained within the callback, because an asset that nobody holds is dropped after
            // its answers. The caller has to release it.
            asset.Retain();
            loaded = asset;
        });
        RunUntil(() => loaded != null);
        return loaded!;
    }

    sealed class Starter : Behaviour;
}
