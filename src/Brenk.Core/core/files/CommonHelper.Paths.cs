namespace Brenk;

/// <summary>More about paths, folders and files, for tools and for what comes with the game.</summary>
public static partial class CommonHelper
{
    const string Assets = "Assets";

    public static string StandardizePath(string path) => path.Replace('\\', '/');

    public static string Contact(string str1, string str2) => str1 + str2;
    public static string ContactStr(params ReadOnlySpan<string> strs) => string.Concat(strs);
    public static string CombineTwoPath(string path1, string path2) => path1 + "/" + path2;
    public static string CombinePath(params ReadOnlySpan<string> paths) => string.Join("/", paths);

    /// <summary>Joins what is not empty by one "/" each. A part that is followed by empty ones only keeps its "/".</summary>
    public static string PathCombine(params ReadOnlySpan<string?> strs)
    {
        var path = "";
        for (var i = 0; i < strs.Length; i++)
        {
            if (string.IsNullOrEmpty(strs[i]))
                continue;

            path += strs[i];
            if (i < strs.Length - 1 && !path.EndsWith('/'))
                path += "/";
        }

        return path;
    }

    /// <summary>What follows the last "/".</summary>
    public static string GetFileName(string filePath, bool includeExt)
    {
        var name = StandardizePath(filePath);
        name = name[(name.LastIndexOf('/') + 1)..];
        var dot = name.LastIndexOf('.');
        if (includeExt || dot < 0)
            return name;

        return dot == name.Length - 1 ? "" : name[..dot];
    }

    /// <summary>The address of a local file. An address stays as it is.</summary>
    public static string GetLocalFileWWWURL(string localFullURL) => IsUrl(localFullURL) ? localFullURL : new Uri(Path.GetFullPath(localFullURL)).AbsoluteUri;

    /// <summary>The address with the time at its end, so that nobody answers from memory.</summary>
    public static string GetUrlWithTimestamp(string url) =>
        $"{url}{(url.Contains('?') ? '&' : '?')}{Math.Round((Host.Now().ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds)}";

    public static string GetAppABPath(bool considerPlatform = false) => StandardizePath(Host.StreamingAssets);
    public static string GetExternalABPath(bool considerPlatform = false) => PathCombine(Host.PersistentData, "StreamingAssets");
    public static string GetExternalDataPath() => Host.PersistentData;

    public static bool IsAssetPath(string path) => path.StartsWith(Assets, StringComparison.Ordinal);

    /// <summary>From a path that begins with "Assets" to where that lies.</summary>
    public static string AssetPathToAbsolutePath(string assetPath) => AppFolder + (IsAssetPath(assetPath) ? assetPath[Assets.Length..] : assetPath);

    /// <summary>The way back. What lies elsewhere stays as it is.</summary>
    public static string AbsolutePathToAssetPath(string absolutePath) =>
        IsAssetPath(absolutePath) || !absolutePath.StartsWith(AppFolder, StringComparison.Ordinal)
            ? absolutePath
            : Assets + StandardizePath(absolutePath[AppFolder.Length..]);

    public static bool IsImageExtension(string extension) =>
        extension.ToLowerInvariant() is ".png" or ".jpg" or ".jpf" or ".tga" or ".bmp" or ".psd" or ".tiff";

    static string AppFolder => StandardizePath(AppContext.BaseDirectory).TrimEnd('/');

    static bool IsUrl(string path) => path.Contains("://");
}
