using System.Text;

namespace Brenk;

/// <summary>How lists of files are written: name, fingerprint, size in KB, name, fingerprint ... separated by commas and packed.</summary>
public static class ManifestFormat
{
    // The lists themselves, their fingerprints and signatures. Some tools write them into the list, too.
    const string Lists = "NewManifest";

    public static byte[] Write(IEnumerable<KeyValuePair<string, ManifestInfo>> files) =>
        UtilZip.compressBytes(Encoding.UTF8.GetBytes(string.Join(',', files.Select(file => $"{file.Key},{file.Value.md5},{file.Value.size}"))));

    /// <summary>Files that would lie outside the game's folders are left out. A list that breaks off is thrown away.</summary>
    public static Dictionary<string, ManifestInfo> Read(byte[] list)
    {
        var parts = Encoding.UTF8.GetString(UtilZip.deCompressBytes(list)).Split(',');
        if (parts.Length % 3 != 0)
            throw new InvalidDataException("fill error after " + parts[^1]);

        var files = new Dictionary<string, ManifestInfo>();
        for (var i = 0; i < parts.Length; i += 3)
        {
            if (parts[i] == "" || !UtilPath.IsInside(parts[i]))
                Logger.LogError($"\"{parts[i]}\" leads out of the game's folders and is left out of the update.");
            else if (!parts[i].Contains(Lists))
                files[parts[i]] = new ManifestInfo(parts[i + 1], UtilObject.ToInt(parts[i + 2]));
        }

        return files;
    }
}
