/*
 * Sorts the built files into bundles by the rules of BundleNames, zips each bundle and writes the
 * lists that describe them. The output folder is scanned when the object is made, so whatever
 * belongs in a bundle must be written before Make is called. From there the order is fixed. The
 * list of later bundles is read first, since it decides where each zip goes. Then come the
 * bundles, packed in parallel, then a manifest bundle for each platform, and last the list, which
 * reads the finished zips back for their digests and sizes.
 */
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

    // Names the bundles that do not come with the game, a line for each, and where they are put.
    const string LaterList = "Server/later.txt", LaterFolder = "Later/";

    // The same files give the same bundle, so nobody downloads it again.
    static readonly DateTimeOffset Always = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    static readonly string[] Platforms = ["Windows", "OSX"];
    static readonly string[] Packed = [".png", ".jpg", ".ogg"];

    /// <summary>
    /// Files without a bundle are left out, among them the zips below StreamingAssets/ and Later/,
    /// so no bundle is ever packed into another.
    /// </summary>
    readonly Dictionary<string, string> mBundles = Files.Below(new DirectoryInfo(output))
        .Select(file => Files.NameIn(output, file.FullName))
        .Where(file => BundleNames.Of(file) != null)
        .ToDictionary(file => file, file => BundleNames.Of(file)!);

    /// <summary>
    /// Filled before the first Pack and only read from then on, because the packing threads share
    /// it through PathOf.
    /// </summary>
    HashSet<string> mLater = [];

    public static void Make(string output, Output into) => new Bundles(output, into).Make();

    void Make()
    {
        var bundles = mBundles.GroupBy(file => file.Value, file => file.Key).ToList();
        mLater = ReadLater();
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

    HashSet<string> ReadLater()
    {
        var file = Path.Combine(output, LaterList);
        var names = File.Exists(file) ? File.ReadLines(file).Select(line => line.Trim()).Where(line => line != "").ToHashSet() : [];
        if (names.Contains(BundleNames.Scripts))
            into.Problem(LaterList, BundleNames.Scripts, "the game cannot start without it");
        // A wrong name does no harm below: WriteList goes by the bundles that were made and only
        // asks whether this set has them.
        foreach (var name in names.Where(name => name != BundleNames.Scripts && !mBundles.ContainsValue(name)))
            into.Remark($"{LaterList}: {name}: there is no such bundle");
        return names;
    }

    string PathOf(string bundle) => into.PathOf((mLater.Contains(bundle) ? LaterFolder : Folder) + bundle);

    // Tables are asked for with "txt" behind their name.
    static string EntryName(string file) => Path.GetExtension(file) == ".txt" ? file[..^4] + "txt.txt" : file;

    void Pack(string name, IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var zip = ZipFile.Open(PathOf(name), ZipArchiveMode.Create);
        foreach (var (file, bytes) in files)
        {
            var entry = zip.CreateEntry(file, Packed.Contains(Path.GetExtension(file)) ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
            // This has to come before Open, as the time of an entry is frozen once it is opened
            // for writing. Left unset, it would be the time of the build, and the same files would
            // get a new digest.
            entry.LastWriteTime = Always;
            using var stream = entry.Open();
            stream.Write(bytes);
        }
    }

    /// <summary>
    /// Turns the files that this bundle's files name into their bundles. A named file that is in no
    /// bundle gives null, which OfType drops. What the needed bundles need themselves is not
    /// followed here.
    /// </summary>
    string[] Needs(IGrouping<string, string> bundle) =>
        [.. bundle.Where(References.HasSome)
            .SelectMany(file => References.In(output, file))
            .Select(named => mBundles.GetValueOrDefault(named))
            .OfType<string>()
            .Where(needed => needed != bundle.Key)
            .Distinct().Order(StringComparer.Ordinal)];

    void WriteList(IEnumerable<string> bundles)
    {
        var names = bundles.Order(StringComparer.Ordinal).ToList();
        var rows = names.Select(name =>
        {
            var bytes = File.ReadAllBytes(PathOf(name));
            // The size counts in KiB, rounded up: 1024 bytes give 1, 1025 give 2. Rows are joined
            // by commas as well, so the list is one flat run of values, three for each bundle.
            return $"{name},{Md5(bytes)},{(bytes.Length + 1023) / 1024}";
        });
        using var packed = new MemoryStream();
        // The braces close the stream before ToArray is called: only closing it writes the last of
        // the compressed data.
        using (var zlib = new ZLibStream(packed, CompressionLevel.Optimal))
            zlib.Write(Encoding.UTF8.GetBytes(string.Join(',', rows)));

        File.WriteAllBytes(into.PathOf(Folder + "NewManifest.txt"), packed.ToArray());
        into.Write(Folder + "NewManifestMD5.txt", Md5(packed.ToArray()));

        // An empty list of kept bundles says that all of them come with the game.
        into.Write("deleteTxt/deleteGenPath.txt", string.Join(',', names.Where(mLater.Contains)));
        into.Write("deleteTxt/hasGenPath.txt", mLater.Count == 0 ? "" : string.Join(',', names.Where(name => !mLater.Contains(name))));
    }

    static string Md5(byte[] bytes) => BitConverter.ToString(MD5.HashData(bytes));
}
