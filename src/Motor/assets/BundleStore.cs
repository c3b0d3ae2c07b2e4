/*
 * Serves assets from one zip archive that stays open until CloseFiles. The constructor walks the
 * entries once and fills the lookup tables, which Locate and LocateExactly then use to turn a name
 * into an entry's full path. Read wants such a full path and unpacks the entry. Reading and
 * closing take the same lock.
 */
using System.IO.Compression;

namespace Motor;

/// <summary>A zip file whose entries keep the paths they have as loose files. Its names are flat too: the last element of a path is enough.</summary>
internal sealed class BundleStore : AssetStore
{
    const int LargestFile = 256 << 20;

    readonly ZipArchive zip;
    readonly Dictionary<string, ZipArchiveEntry> entries = [];
    readonly Dictionary<string, string> byStem = [], byLastElement = [], byLastStem = [];

    BundleStore(string file, ZipArchive zip)
    {
        Place = file;
        this.zip = zip;
        foreach (var entry in zip.Entries)
        {
            var path = entry.FullName;
            // An entry ending in '/' is a folder. TryAdd keeps the first comer, so with a/icon.png
            // ahead of b/icon.png the name "icon" finds a/icon.png.
            if (path.EndsWith('/') || !entries.TryAdd(path, entry))
                continue;

            byStem.TryAdd(AssetPath.WithoutExtension(path), path);
            byLastElement.TryAdd(AssetPath.LastElement(path), path);
            byLastStem.TryAdd(AssetPath.WithoutExtension(AssetPath.LastElement(path)), path);
        }
    }

    internal override string Place { get; }

    public static BundleStore? Open(string file)
    {
        try
        {
            return File.Exists(file) ? new BundleStore(file, new ZipArchive(File.OpenRead(file))) : null;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"{file} is no bundle and left out: {e.Message}");
            return null;
        }
    }

    internal override string? Locate(string name) =>
        LocateExactly(name) ?? Find(AssetPath.LastElement(name), byLastElement, byLastStem);

    internal override string? LocateExactly(string path) => entries.ContainsKey(path) ? path : Find(path, byStem, byStem);

    internal override IEnumerable<string> Paths(string ending) => entries.Keys.Where(path => path.EndsWith(ending, StringComparison.OrdinalIgnoreCase));

    internal override byte[] Read(string path)
    {
        var entry = entries[path];
        // The stated size is checked before the array is made, so an oversized entry costs no
        // memory.
        if (entry.Length > LargestFile)
            throw new InvalidDataException($"it has {entry.Length >> 20} MB");

        var bytes = new byte[entry.Length];
        // Entries of one ZipArchive share its stream, so threads must unpack one after the other.
        lock (zip)
        {
            using var stream = entry.Open();
            stream.ReadExactly(bytes);
        }

        return bytes;
    }

    protected override void CloseFiles()
    {
        lock (zip)
            zip.Dispose();
    }

    /// <summary>
    /// The last try drops the extension: "ui/ok.jpg" finds "ui/ok.png" when only that is there.
    /// </summary>
    static string? Find(string name, Dictionary<string, string> asWritten, Dictionary<string, string> byStem) =>
        asWritten.GetValueOrDefault(name) ?? byStem.GetValueOrDefault(name) ?? byStem.GetValueOrDefault(AssetPath.WithoutExtension(name));
}
