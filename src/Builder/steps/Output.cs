using System.Collections.Concurrent;

namespace Builder;

/// <summary>Where a step puts its files, and what it has to say. Files replace the old ones only when the step has ended well.</summary>
/// <param name="isCheck">What is wrong is heard then, and ends nothing.</param>
public sealed class Output(string folder, Problems problems, bool isCheck = false)
{
    readonly ConcurrentDictionary<string, byte> mRemarks = new();

    public string Folder => folder;
    public bool Failed { get; private set; }
    public IEnumerable<string> Remarks => mRemarks.Keys;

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
            Unreadable($"{from}: {fault}");
        File.Copy(from, PathOf(file), overwrite: true);
    }

    public void Write(string file, string text) => File.WriteAllText(PathOf(file), text);

    /// <summary>Something looks wrong. From a check it is a remark, from who makes files it ends the build.</summary>
    /// <param name="file">The file as its writer knows it, from the content folder.</param>
    /// <param name="entry">The row, picture or place in it; may be empty.</param>
    public void Problem(string file, string entry, string what) => Problem(Problems.At(file, entry, what));

    /// <summary>The same for a message that names its place itself.</summary>
    public void Problem(string line)
    {
        if (isCheck)
            Remark(line);
        else
            Unreadable(line);
    }

    /// <summary>Nobody can read it, neither builder nor game. That ends the build, whoever meets it.</summary>
    public void Unreadable(string line)
    {
        Failed = true;
        problems.Add(line);
    }

    /// <summary>Something is unfinished or looks wrong, but can be played.</summary>
    public void Remark(string line)
    {
        mRemarks[line] = 0;
        problems.Remark(line);
    }

    /// <summary>Names the first few of those whom it concerns, and says nothing when there are none.</summary>
    public void Remark(string line, IReadOnlyCollection<string> names)
    {
        const int Most = 8;

        if (names.Count > 0)
            Remark($"{line} {string.Join(", ", names.Take(Most))}{(names.Count > Most ? ", …" : "")}");
    }
}
