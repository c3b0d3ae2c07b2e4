using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Builder;

/// <summary>
/// Packs the built files into bundles, for games that update themselves: zip files, a list of which needs which,
/// and the list by which a game sees what has changed.
/// </summary>
sealed class Bundles(string output, Output into)
{
    const string Folder = "StreamingAssets/Compress/";

    // The same files give the same bundle, so nobody downloads it again.
    static readonly DateTimeOffset Always = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    static readonly string[] Platforms = ["Windows", "OSX"];
    static readonly string[] Packed = [".png", ".jpg", ".ogg"];

    readonly Dictionary<string, string> mBundles = Files.Below(new DirectoryInfo(output))
        .Select(file => Files.NameIn(output, file.FullName))
        .Where(file => BundleNames.Of(file) != null)
        .ToDictionary(file => file, file => BundleNames.Of(file)!);

    public static void Make(string output, Output into) => new Bundles(output, into).Make();

    void Make()
    {
        var bundles = mBundles.GroupBy(file => file.Value, file => file.Key).ToList();
        Parallel.ForEach(bundles, bundle => Pack(bundle.Key, bundle.Select(file => (EntryName(file), File.ReadAllBytes(Path.Combine(output, file))))));

        var manifest = JsonSerializer.SerializeToUtf8Bytes(new
        {
            type = "BundleManifest",
            bundles = bundles.OrderBy(bundle => bundle.Key, StringComparer.Ordinal).ToDictionary(bundle => bundle.Key, Needs),
        });
        foreach (var platform in Platforms)
            Pack(platform + BundleNames.Ending, [("manifest.asset", manifest)]);

        WriteList(bundles.Select(bundle => bundle.Key).Concat(Platforms.Select(platform => platform + BundleNames.Ending)));
    }

    // Tables are asked for with "txt" behind their name.
    static string EntryName(string file) => Path.GetExtension(file) == ".txt" ? file[..^4] + "txt.txt" : file;

    void Pack(string name, IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var zip = ZipFile.Open(into.PathOf(Folder + name), ZipArchiveMode.Create);
        foreach (var (file, bytes) in files)
        {
            var entry = zip.CreateEntry(file, Packed.Contains(Path.GetExtension(file)) ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
            entry.LastWriteTime = Always;
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }

    string[] Needs(IGrouping<string, string> bundle) =>
        [.. bundle.Where(References.HasSome)
            .SelectMany(file => References.In(output, file))
            .Select(named => mBundles.GetValueOrDefault(named.File))
            .OfType<string>()
            .Where(needed => needed != bundle.Key)
            .Distinct().Order(StringComparer.Ordinal)];

    void WriteList(IEnumerable<string> names)
    {
        var rows = names.Order(StringComparer.Ordinal).Select(name =>
        {
            var bytes = File.ReadAllBytes(into.PathOf(Folder + name));
            return $"{name},{Md5(bytes)},{(bytes.Length + 1023) / 1024}";
        });
        using var packed = new MemoryStream();
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
            zlib.Write(Encoding.UTF8.GetBytes(string.Join(',', rows)));

        File.WriteAllBytes(into.PathOf(Folder + "NewManifest.txt"), packed.ToArray());
        into.Write(Folder + "NewManifestMD5.txt", Md5(packed.ToArray()));

        // An empty list of kept bundles says that all of them come with the game.
        into.Write("deleteTxt/deleteGenPath.txt", "");
        into.Write("deleteTxt/hasGenPath.txt", "");
    }

    static string Md5(byte[] bytes) => BitConverter.ToString(MD5.HashData(bytes));
}
