using System.Text.Json;

namespace Builder;

/// <summary>Looks whether everything exists that the built files name.</summary>
sealed class Check(string output, Output into)
{
    readonly HashSet<string> mFiles = [.. Files.Below(new DirectoryInfo(output)).Select(file => Files.NameIn(output, file.FullName))];
    readonly Dictionary<string, HashSet<string>> mParts = [];

    public static void All(string content, string output, Output into)
    {
        var check = new Check(output, into);
        check.NamedFiles();
        new TableCheck(content, output, into).All();
    }

    void NamedFiles()
    {
        foreach (var file in mFiles.Where(References.HasSome))
        {
            foreach (var (named, part) in References.In(Path.Combine(output, file)))
            {
                if (!mFiles.Contains(named))
                    into.Problem(file, named, "there is no such file");
                else if (part != null && !PartsOf(named).Contains(part))
                    into.Problem(file, $"{named}#{part}", "the file has no such part");
            }
        }
    }

    /// <summary>The sprites of a material, the clips of a model.</summary>
    HashSet<string> PartsOf(string file)
    {
        if (mParts.TryGetValue(file, out var parts))
            return parts;

        var bytes = File.ReadAllBytes(Path.Combine(output, file));
        var isModel = file.EndsWith(".glb");
        using var json = JsonDocument.Parse(isModel ? ModelText(bytes) : bytes);
        if (json.RootElement.TryGetProperty(isModel ? "animations" : "sprites", out var named))
            parts = isModel ? [.. named.EnumerateArray().Select(clip => clip.GetProperty("name").GetString()!)] : [.. named.EnumerateObject().Select(sprite => sprite.Name)];
        return mParts[file] = parts ?? [];
    }

    // A binary model begins with three numbers, then comes its description: length, kind, text.
    static ReadOnlyMemory<byte> ModelText(byte[] bytes) => bytes.AsMemory(20, BitConverter.ToInt32(bytes, 12));
}
