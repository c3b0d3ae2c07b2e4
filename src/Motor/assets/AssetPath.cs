namespace Motor;

/// <summary>The names of assets: paths with "/" below a store's top, with "#part" behind them for a part of a file.</summary>
internal static class AssetPath
{
    public static (string File, string? Part) Split(string name)
    {
        var hash = name.LastIndexOf('#');
        return hash < 0 ? (name, null) : (name[..hash], name[(hash + 1)..]);
    }

    /// <summary>Whether it stays inside its store.</summary>
    public static bool IsInside(string path) =>
        path != "" && !Path.IsPathRooted(path) && !path.Contains('\0') && !path.Split('/', '\\').Contains("..");

    public static string WithoutExtension(string path)
    {
        var dot = path.LastIndexOf('.');
        return dot > path.LastIndexOf('/') ? path[..dot] : path;
    }

    public static string LastElement(string path) => path[(path.LastIndexOf('/') + 1)..];
}
