using System.Globalization;

namespace Brenk;

/// <summary>What paths tell about files, and where files lie.</summary>
public static class UtilPath
{
    /// <summary>What the files of bundles end with.</summary>
    public const string BundleExtension = ".motor3d";

    /// <summary>The bundle of all scripts and tables.</summary>
    public const string LuaAssetBundle = "lua" + BundleExtension;

    /// <summary>Where updates are downloaded from. The version record says so.</summary>
    public static string WebDownloadRoot { get; set; } = "";

    public static string StreamingAssetsPath => Folders.StreamingAssets;
    public static string PersistentDataPath => Folders.PersistentData;

    public static bool IsPrefab(string path) => path.Contains(ConstString.Template);
    public static bool IsLuaFile(string path) => path.Contains(".lua");
    public static bool IsTxt(string path) => path.Contains(".txt");
    public static bool IsAudio(string path) => path.Contains(".ogg") || path.Contains(".mp3");
    public static bool IsScene(string path) => path.EndsWith(".motor", StringComparison.Ordinal);
    public static bool IsLua(string path) => path.Contains("Lua") && (IsTxt(path) || IsLuaFile(path));
    public static bool IsConfigAndLuaBundle(string path) => IsTxt(path) || path.Contains("Config") && path.Contains(".asset");

    /// <summary>The bundle that holds a file. The name of a bundle stays as it is.</summary>
    public static string GetAssetBundleFile(string path)
    {
        if (IsConfigAndLuaBundle(path))
            return LuaAssetBundle;
        if (path.StartsWith("UI/", StringComparison.Ordinal))
            return $"ui/{path.Split('/')[1].ToLowerInvariant()}{BundleExtension}";

        // Sounds lie together by the hundred.
        if (path.StartsWith("Audio/", StringComparison.Ordinal) && int.TryParse(Path.GetFileNameWithoutExtension(path), CultureInfo.InvariantCulture, out var number) && number > 100)
            return $"audio/{number / 100 * 100}{BundleExtension}";
        if (path.Contains(BundleExtension))
            return path;

        var extension = Path.GetExtension(path);
        return (extension == "" ? path : path.Replace(extension, BundleExtension)).ToLowerInvariant();
    }

    /// <summary>A file's name within its bundle.</summary>
    public static string GetAssetBundleAssetName(string path) => path[(path.LastIndexOf('/') + 1)..].Replace(BundleExtension, "");

    /// <summary>The bundle that says which bundles need which.</summary>
    public static string GetMotorManifestName() => MotorFunction.RunPlatform() + BundleExtension;

    /// <summary>Where a bundle or another downloaded file lies.</summary>
    public static string GetLocalPath(string name, FolderType type) => type switch
    {
        FolderType.ABStreamingAsset => $"{StreamingAssetsPath}/{Inside(MotorFunction.CompressUnVersion())}/{MotorFunction.GetStreamAssetingPath(Inside(name))}",
        FolderType.PersistentDataPath => $"{PersistentDataPath}/{Inside(MotorFunction.CompressVersion())}/{MotorFunction.GetPlatform()}/{Inside(name)}",
        FolderType.PersistentDataPath_Temp => GetLocalPath(name, FolderType.PersistentDataPath) + "_temp",
        FolderType.PersistentDataPath_Video => $"{Inside(MotorFunction.CompressVersion())}/{MotorFunction.GetPlatform()}/{Inside(name)}",
        FolderType.Remote => $"{WebDownloadRoot}/{Inside(name)}",
        FolderType.WWWStreamingAsset => $"{MotorFunction.WWWStreamingAssetPath()}/{MotorFunction.GetStreamAssetingPath(Inside(name))}",
        _ => "",
    };

    /// <summary>Where the lists of all bundles lie.</summary>
    public static string GetManifestPath(FolderType type, string name) => type switch
    {
        FolderType.ABStreamingAsset => $"{StreamingAssetsPath}/{Inside(MotorFunction.CompressUnVersion())}/{Inside(name)}",
        FolderType.PersistentDataPath => $"{PersistentDataPath}/{Inside(MotorFunction.CompressVersion())}/{Inside(name)}",
        FolderType.Remote => $"{WebDownloadRoot}/{Inside(name)}",
        FolderType.WWWStreamingAsset => $"{MotorFunction.WWWStreamingAssetPath()}/{Inside(MotorFunction.CompressUnVersion())}/{Inside(name)}",
        _ => "",
    };

    /// <summary>Names come from servers and scripts. Whether this one stays inside the folder that it is joined to.</summary>
    public static bool IsInside(string name) =>
        !name.StartsWith('/') && !name.Any(c => c is '\\' or ':' || char.IsControl(c)) && !name.Split('/').Contains("..");

    static string Inside(string name) => IsInside(name) ? name : throw new ArgumentException($"\"{name}\" leads out of the game's folders.", nameof(name));
}
