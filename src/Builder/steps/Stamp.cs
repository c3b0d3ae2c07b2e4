using System.Text;

namespace Builder;

/// <summary>What a step read, wrote and remarked last time. It is up to date while all that it read and wrote is unchanged.</summary>
sealed record Stamp(string Read, string[] Written, string[] Remarks)
{
    const string Divider = "--";

    // Another builder may make other files of the same content.
    static readonly string Version = $"{typeof(Stamp).Module.ModuleVersionId} {typeof(Motor.Maths.Color).Module.ModuleVersionId}";

    public static Stamp? Load(string file)
    {
        if (!File.Exists(file))
            return null;

        var parts = File.ReadAllText(file).Split($"\n{Divider}\n");
        return parts is [var read, var written, .. var remarks] ? new(read, written.Split('\n', StringSplitOptions.RemoveEmptyEntries), remarks) : null;
    }

    public void Save(string file) => File.WriteAllText(file, string.Join($"\n{Divider}\n", [Read, string.Join('\n', Written), .. Remarks]));

    /// <summary>All files that a step reads, with size and time.</summary>
    public static string Of(IEnumerable<string> reads)
    {
        var text = new StringBuilder(Version);
        foreach (var path in reads)
        {
            var folder = new DirectoryInfo(path);
            if (folder.Exists)
            {
                foreach (var file in Files.Below(folder))
                    Add(text, file);
            }
            else
            {
                Add(text, new FileInfo(path));
            }
        }

        return text.ToString();
    }

    static void Add(StringBuilder text, FileInfo file)
    {
        text.Append('\n').Append(file.FullName);
        if (file.Exists)
            text.Append(' ').Append(file.Length).Append(' ').Append(file.LastWriteTimeUtc.Ticks);
    }
}
