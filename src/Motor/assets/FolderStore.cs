/*
 * Serves assets from a folder on disk, with no table of names: Locate asks the file system on each
 * call and returns a path relative to the folder, which Read joins to Place again. An empty folder
 * name finds nothing.
 */
namespace Motor;

/// <summary>Loose files. They are looked up anew each time, so files may come and go.</summary>
internal sealed class FolderStore(string folder) : AssetStore
{
    internal override string Place { get; } = folder.Replace('\\', '/').TrimEnd('/');

    internal override string? Locate(string name)
    {
        if (Place == "" || !AssetPath.IsInside(name))
            return null;
        if (Has(name) || File.Exists(FullPath(name)))
            return name;

        // The whole name is tried as a stem first, so "level.1" can find "level.1.json" before its
        // own ending is dropped.
        return WithStem(name) ?? WithStem(AssetPath.WithoutExtension(name));
    }

    internal override IEnumerable<string> Paths(string ending) =>
        Directory.Exists(Place)
            ? Directory.EnumerateFiles(Place, "*" + ending, SearchOption.AllDirectories).Select(file => Path.GetRelativePath(Place, file).Replace('\\', '/')).Order(StringComparer.Ordinal)
            : [];

    internal override byte[] Read(string path) => File.ReadAllBytes(FullPath(path));

    string FullPath(string path) => Place + "/" + path;

    string? WithStem(string stem)
    {
        var folder = Path.GetDirectoryName(FullPath(stem))!;
        if (!Directory.Exists(folder))
            return null;

        var name = AssetPath.LastElement(stem);
        // Directory order is not fixed, so the ordinally smallest name wins: ok.jpg before ok.png.
        var file = Directory.EnumerateFiles(folder).Select(file => Path.GetFileName(file))
            .Where(file => AssetPath.WithoutExtension(file) == name).Min(StringComparer.Ordinal);
        return file == null ? null : stem[..^name.Length] + file;
    }
}
