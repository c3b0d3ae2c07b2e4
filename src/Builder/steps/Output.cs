namespace Builder;

/// <summary>Where a step puts its files. They replace the old ones only when the step has ended well.</summary>
public sealed class Output(string folder, Problems problems)
{
    public string Folder => folder;
    public bool Failed { get; private set; }

    /// <summary>The full path for a new file; its folder exists afterwards.</summary>
    public string PathOf(string file)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    public void Copy(string from, string file)
    {
        if (TextFile.IsOne(from) && TextFile.Fault(File.ReadAllBytes(from)) is { } fault)
            Problem($"{from}: {fault}");
        File.Copy(from, PathOf(file), overwrite: true);
    }

    public void Write(string file, string text) => File.WriteAllText(PathOf(file), text);

    public void Problem(string file, string entry, string what)
    {
        Failed = true;
        problems.Add(file, entry, what);
    }

    /// <summary>The same for a message that names its place itself.</summary>
    public void Problem(string line)
    {
        Failed = true;
        problems.Add(line);
    }

    public void Remark(string line) => problems.Remark(line);

    /// <summary>Names the first few of those whom it concerns, and says nothing when there are none.</summary>
    public void Remark(string line, IReadOnlyCollection<string> names)
    {
        const int Most = 8;

        if (names.Count > 0)
            Remark($"{line} {string.Join(", ", names.Take(Most))}{(names.Count > Most ? ", …" : "")}");
    }
}
