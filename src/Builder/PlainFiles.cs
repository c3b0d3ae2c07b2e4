namespace Builder;

/// <summary>Content that is played as it is written.</summary>
static class PlainFiles
{
    // Raw material of other steps.
    static readonly string[] Raw = ["Art", "Numbers"];

    public static IEnumerable<string> Folders(string content) =>
        Directory.EnumerateDirectories(content).Where(folder => !Raw.Contains(Path.GetFileName(folder))).Order(StringComparer.Ordinal);

    public static void Copy(string content, Output into)
    {
        foreach (var file in Folders(content).SelectMany(folder => Files.Below(new DirectoryInfo(folder))))
            into.Copy(file.FullName, Files.NameIn(content, file.FullName));
    }
}
